// The renderer's way without text that is run as a script: as fast, and many hosts and pages allow no other.
import 'pixi.js/unsafe-eval';
import { host } from '../host/host';
import { adaptRenderer } from './adapter';
import { registerComponents } from './component';
import { openScreen } from './renderer';
import { Skeleton } from './skeleton';
import { widgets } from './widgets';

/** Once, when the host is chosen: makes the engine's components known by name, and shows the game where it can. */
export async function startEngine() {
  registerComponents({ ...widgets, Skeleton });
  adaptRenderer();
  if (host.screen) await openScreen(host.screen);
}
