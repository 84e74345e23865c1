import type { Button, TouchEvent } from '../../engine';

/** Above everything else that there is. */
const TOP = 10_000;
/** A finger that has gone no further taps. */
const TAP = 10;

/** Lets the player draw the button of the game's club out of his way; a tap opens the club. */
export function makeClubButton({ node }: Button, open: () => void) {
  let isDrawn = false;
  node.z = TOP;
  node.on('touchstart', () => {
    isDrawn = false;
  });
  node.on('touchmove', ({ start, location }: TouchEvent) => {
    Object.assign(node, node.parent?.toLocal(location));
    isDrawn ||= Math.hypot(location.x - start.x, location.y - start.y) > TAP;
  });
  node.on('touchend', () => {
    if (!isDrawn) open();
  });
}
