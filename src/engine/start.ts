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
  if (!host.evaluates) await import('pixi.js/unsafe-eval');
  if (host.screen) await openScreen(host.screen);
}
