import type { Component, Node } from '../../engine';
import { attempt } from '../attempt';
import type { GameEvent } from './game';

/** What the component of a screen may offer; it is named like the screen and sits on its root. */
export interface ViewComponent<Data = never> {
  /** Once, right after the screen has been made. */
  init?(): void;
  /** At each opening that brings data, before the component loads. */
  setViewPreData?(data: Data): void;
  /** Every game event, while the screen is open. */
  responseEvent?(event: GameEvent): void;
  /** A great moment, as a victory or a new level: others wait until the player has closed it. */
  readonly isMoment?: boolean;
  /** Great moments wait for the end of this screen too, as of a fight that would go on beneath them. */
  readonly delaysMoments?: boolean;
}

/** The screen's own component, if it has one. */
const componentOf = (screen: Node) => screen.getComponent<Component & ViewComponent<unknown>>(screen.name);

export const isMoment = (screen: Node) => !!componentOf(screen)?.isMoment;
export const delaysMoments = (screen: Node) => isMoment(screen) || !!componentOf(screen)?.delaysMoments;

/** An error in one screen does not keep the others from hearing. */
export function tell(screen: Node, call: (view: ViewComponent<unknown>) => void) {
  const view = componentOf(screen);
  if (view) attempt(screen.name, () => call(view));
}
