import { BlockInput, director, Node, type Size, type Vec } from '../../engine';
import { host } from '../../host/host';
import { ZIndex } from './ZIndex';

/** Milliseconds from the closing of a screen on in which a tap may still be meant for its cross. */
const LATE = 500;
/** Milliseconds in which a player who taps a button again and again sees that something has run out. */
const REACTION = 800;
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
  shield(layer, cross.toWorld(), cross, LATE);
}

/** Catches taps while a screen opens by itself, because something has run out: they are meant for the button below. */
export function catchHastyTaps(screen: Node) {
  const { width, height } = director;
  if (screen.parent) shield(screen.parent, { x: width / 2, y: height / 2 }, { width, height }, REACTION);
}

function shield(layer: Node, world: Vec, { width, height }: Size, milliseconds: number) {
  const node = layer.addChild(new Node('lateTaps'), ZIndex.StoryzIndex);
  node.setSize(width, height);
  const { x, y } = layer.toLocal(world);
  node.setPosition(x, y);
  node.addComponent(BlockInput);
  host.after(milliseconds, () => node.valid && node.destroy());
}
