import { host } from '../host/host';
import { registerComponents } from './component';
import { openScreen } from './renderer';
import { Skeleton } from './skeleton';
import { widgets } from './widgets';

/** Once, when the host is chosen: makes the engine's components known by name, and shows the game where it can. */
export async function startEngine() {
  registerComponents({ ...widgets, Skeleton });
  if (host.screen) await openScreen(host.screen);
}
