import type { WrapperName } from './Channel';
import { ThirdWrapper } from './ThirdWrapper';

/** The adapters by the names of the channel table. Those of the platforms are entered when their feature joins. */
export const wrappers: { [Name in WrapperName]?: new () => ThirdWrapper } = { ThirdWrapper };

/** The one adapter to the platform, from the start to the end of the run. */
export let zorvPlatform: ThirdWrapper;

export function createPlatform(name: WrapperName) {
  const Wrapper = wrappers[name];
  if (!Wrapper) throw new Error(`this build has no platform adapter "${name}"`);
  zorvPlatform = new Wrapper();
  zorvPlatform.init();
}
