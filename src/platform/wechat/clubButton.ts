import type { Button, TouchEvent } from '../../engine';

/** In front of everything else. */
const TOP = 10_000;
/** A finger that has moved no further than this taps. */
const TAP = 10;

/** The button of the game's club: the player can move it, and a tap opens the club. */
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
