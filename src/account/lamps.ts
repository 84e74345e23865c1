import type { Node } from '../engine';
import type { ServerPart } from '../net/operations/account';

/** Lights one of three lamps: the zone is in maintenance, full, or smooth. */
export function lightLamp(lamps: Node, { st }: ServerPart) {
  for (const [index, lamp] of lamps.children.entries()) lamp.active = index === st - 1;
}
