import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { BlockInput, director, Node, Skeleton } from '../engine';
import { SpineCreator } from '../hero/SpineCreator';

/** The animations that close the curtain and open it. */
const [CLOSES, OPENS] = ['guochang1', 'guochang2'];

/**
 * Closes a curtain over the whole screen, which ignores touches meanwhile. `change` then runs behind it, and calls
 * `open` when it is done. `opened` is called when the curtain is gone. If there is no curtain, nothing waits for it.
 */
export function drawCurtain(change: (open: () => void) => void, opened: () => void) {
  const layer = ViewMan.share().layer();
  if (!layer) return change(opened);
  // It is there from the first moment, since the curtain in it can take seconds to load.
  const shield = layer.addChild(new Node(), ZIndex.Secondary);
  shield.setSize(director.width, director.height);
  shield.addComponent(BlockInput);
  const without = () => {
    shield.destroy();
    change(opened);
  };
  SpineCreator.share().allocAsync(
    'zhandouguochang',
    shield,
    null,
    1,
    (node) => {
      const curtain = node.getComponent(Skeleton)!;
      curtain.timeScale = 1.5;
      curtain.onComplete = (name) => {
        if (name === CLOSES) {
          change(() => curtain.setAnimation(0, OPENS, false));
        } else {
          shield.destroy();
          opened();
        }
      };
      if (!curtain.setAnimation(0, CLOSES, false)) without();
    },
    without,
  );
}
