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
  // The curtain itself can take seconds to load.
  const shield = layer.addChild(new Node());
  shield.z = ZIndex.Secondary;
  shield.setSize(director.width, director.height);
  shield.addComponent(BlockInput);
  const without = () => {
    shield.destroy();
    change(opened);
  };
  SpineCreator.share().allocAsync(
    'zhandouguochang',
    layer,
    null,
    1,
    (node) => {
      shield.destroy();
      const curtain = node.getComponent(Skeleton)!;
      node.z = ZIndex.Secondary;
      node.setSize(director.width, director.height);
      node.addComponent(BlockInput);
      curtain.timeScale = 1.5;
      curtain.onComplete = (name) => {
        if (name === CLOSES) {
          change(() => curtain.setAnimation(0, OPENS, false));
        } else {
          node.destroy();
          opened();
        }
      };
      if (curtain.setAnimation(0, CLOSES, false)) return;
      node.destroy();
      without();
    },
    without,
  );
}
