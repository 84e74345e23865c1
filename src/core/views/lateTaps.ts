import { BlockInput, Node } from '../../engine';
import { host } from '../../host/host';
import { ZIndex } from './ZIndex';

/** Milliseconds from the closing of a screen on in which a tap may still be meant for its cross. */
const LATE = 500;
const CROSS = /^(quit|btnQuit)$/;

/** The cross of a screen, wherever it hangs. */
function crossOf(node: Node): Node | undefined {
  if (!node.live) return undefined;
  if (CROSS.test(node.name)) return node;
  return node.children.reduce<Node | undefined>((found, child) => found ?? crossOf(child), undefined);
}

/**
 * Catches taps where the cross of a closing screen is, before its clip moves that: later ones are not meant for what lies
 * below.
 */
export function catchLateTaps(screen: Node) {
  const cross = crossOf(screen);
  const layer = screen.parent;
  if (!cross || !layer) return;
  const shield = layer.addChild(new Node('lateTaps'), ZIndex.StoryzIndex);
  shield.setSize(cross.width, cross.height);
  const { x, y } = layer.toLocal(cross.toWorld());
  shield.setPosition(x, y);
  shield.addComponent(BlockInput);
  host.after(LATE, () => shield.valid && shield.destroy());
}
