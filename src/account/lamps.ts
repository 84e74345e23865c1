import type { Node } from '../engine';
import type { ServerPart } from '../net/operations/account';

/** Lights the one of three lamps that tells how a zone is: in maintenance, full, or smooth. */
export function lightLamp(lamps: Node, { st }: ServerPart) {
  for (const [index, lamp] of lamps.children.entries()) lamp.active = index === st - 1;
}
