import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { BlockInput, director, Skeleton } from '../engine';
import { SpineCreator } from '../hero/SpineCreator';

/** Closes over the screen, and opens it again. */
const [CLOSES, OPENS] = ['guochang1', 'guochang2'];

/**
 * Draws a curtain over the whole screen, which no finger reaches meanwhile. `change` runs behind it and says when it may
 * open; `opened` follows once it has gone. Where there is no curtain there is nothing to wait for.
 */
export function drawCurtain(change: (open: () => void) => void, opened: () => void) {
  const layer = ViewMan.share().layer();
  const without = () => change(opened);
  if (!layer) return without();
  SpineCreator.share().allocAsync(
    'zhandouguochang',
    layer,
    null,
    1,
    (node) => {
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
