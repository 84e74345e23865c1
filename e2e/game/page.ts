import '../../src/main';
import { director, Label, type Node, nodeAt, RichText } from '../../src/engine';

function* shown(node = director.scene): Generator<Node> {
  if (!node?.live || node.opacity === 0) return;
  yield node;
  for (const child of node.children) yield* shown(child);
}

const textOf = (node: Node) => (node.getComponent(Label) ?? node.getComponent(RichText))?.text ?? '';

/** Is the upper node drawn over the other one? */
function covers(upper: Node, node: Node) {
  const above: Node[] = [];
  for (let at: Node | null = upper; at; at = at.parent) above.push(at);
  for (let at = node; at.parent; at = at.parent) {
    const order = at.parent.drawOrder();
    const other = above.find(({ parent }) => parent === at.parent);
    if (other) return order.indexOf(other) > order.indexOf(at);
  }
  return false;
}

/** In the window, and under nothing that takes the finger. */
function isInReach(node: Node) {
  const place = node.toWorld();
  if (place.x < 0 || place.y < 0 || place.x > director.width || place.y > director.height) return false;
  const hit = nodeAt(place);
  return !hit || !covers(hit, node);
}

const eyes = {
  /** All texts that the player can read now. */
  texts: () => [...shown()].filter((node) => textOf(node) && isInReach(node)).map(textOf),
  /** Where on the page a text stands, or a node by its path below "Canvas"; null while no finger reaches it. */
  placeOf(wanted: string) {
    const path = wanted.split('.').reverse();
    const named = (node: Node) => {
      let at: Node | null = node;
      for (const name of path) {
        if (at?.name !== name) return false;
        at = at.parent;
      }
      return at?.name === 'Canvas';
    };
    const found = [...shown()].find((node) => (textOf(node) === wanted || named(node)) && isInReach(node));
    return found ? director.toScreen(found.toWorld()) : null;
  },
};
export type Eyes = typeof eyes;

Object.assign(window, { eyes });
