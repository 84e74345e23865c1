import type { Node } from '../../engine';
import { attempt } from '../attempt';
import type { EventData, EventName, GameEvent, game } from './game';
import { tell } from './ViewComponent';

export type GlobalEventHandler = {
  [E in EventName]: { type: (typeof game.evts)[E]; handler: (data: EventData<E>) => void };
}[EventName];

/** Hands game events to the open screens, and to handlers that belong to no screen. */
export class EventBus {
  private handlers: GlobalEventHandler[] = [];

  add(handler: GlobalEventHandler) {
    this.handlers.push(handler);
  }
  clear() {
    this.handlers = [];
  }

  /** All have heard of it when this returns. An event that a handler sends is heard by all before this one goes on. */
  send(event: GameEvent, screens: Iterable<Node>) {
    for (const screen of screens) tell(screen, (view) => view.responseEvent?.(event));
    for (const { type, handler } of this.handlers) {
      if (type === event.type) attempt('global handler', () => (handler as (data: unknown) => void)(event.data));
    }
  }
}
