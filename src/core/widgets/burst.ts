import { Animation, backOut, type Node, runAction, scaleTo, sequence, stopActions } from '../../engine';

/** Sets off the light and the stars that a layout keeps behind something. */
export function burst(light: Node | null) {
  if (!light) return;
  light.active = false;
  light.active = true;
  light.getComponent(Animation)?.play('burst', {
    onEnd: (finished) => {
      if (finished) light.active = false;
    },
  });
}

const JUMP = 112;

/** Something that has got better gives a jump for joy. */
export function cheer(node: Node | null) {
  if (!node) return;
  stopActions(node, JUMP);
  const jump = sequence(scaleTo(0.09, 1.14, 0.82), scaleTo(0.14, 0.9, 1.2), scaleTo(0.3, 1, 1, backOut));
  runAction(node, jump, JUMP);
}
