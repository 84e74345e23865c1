import { ThirdWrapper } from '../../src/core/ThirdWrapper';
import { wrappers } from '../../src/core/zorvPlatform';

// The phone of the tests has no accounts and no payments of its own.
Object.defineProperty(wrappers, 'NativeWrapper', { get: () => ThirdWrapper, set() {} });
