import { ThirdWrapper } from '../../src/core/app/ThirdWrapper';
import { wrappers } from '../../src/core/app/zorvPlatform';

// The phone of the tests has no accounts and no payments of its own.
Object.defineProperty(wrappers, 'NativeWrapper', { get: () => ThirdWrapper, set() {} });
