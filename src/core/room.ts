import type { ComponentClass } from '../engine';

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
