import { type ComponentClass, registerComponents } from '../engine';
import { attempt } from './attempt';

/**
 * What a feature brings to the client. The list in `rooms.ts` is the only place that knows them all: the framework
 * never imports a feature.
 */
export interface Room {
  /** By name. A screen is imported when it first opens: `LoginView: () => import('./LoginView').then((m) => m.LoginView)`. */
  components: Record<string, ComponentClass | (() => Promise<ComponentClass>)>;
  /** Joins the framework at start-up: listeners to the reply sync, login steps, badges. */
  join?(): void;
  /** Logout: what belongs to the account ends here. */
  reset?(): void;
}

let joined: readonly Room[] = [];

/** Once, at start-up. */
export function joinRooms(rooms: readonly Room[]) {
  joined = rooms;
  for (const room of rooms) registerComponents(room.components);
  for (const room of rooms) room.join?.();
}

/** Leaves nothing of the account to the next player, even when one feature fails over it. */
export function resetRooms() {
  for (const room of joined) attempt('letting go of the account', () => room.reset?.());
}
