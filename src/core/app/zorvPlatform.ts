import { joinedRooms } from '../room';
import { Channel, type WrapperName } from './Channel';
import { ThirdWrapper } from './ThirdWrapper';

type Wrapper = new () => ThirdWrapper;
export type Platforms = { readonly [Name in WrapperName]?: () => Promise<Wrapper> };

/** The adapters by the names of the channel table. */
export const wrappers: { [Name in WrapperName]?: Wrapper } = { ThirdWrapper };

/** The adapter of this build's channel. */
const needed = () => Channel.lists[Channel.channel].wrapper;
export const isPlatformHere = () => !!wrappers[needed()];
/** Fetches it from the room that has it. */
export async function loadPlatform() {
  for (const { platforms } of joinedRooms()) wrappers[needed()] ??= await platforms?.[needed()]?.();
}

/** The one adapter to the platform, from the start to the end of the run. */
export let zorvPlatform: ThirdWrapper;

export function createPlatform(name: WrapperName) {
  const Wrapper = wrappers[name];
  if (!Wrapper) throw new Error(`this build has no platform adapter "${name}"`);
  zorvPlatform = new Wrapper();
  zorvPlatform.init();
}
