import '../../src/main';
import '../time';
import { director, Node, nodeAt, type Vec } from '../../src/engine';
import { DOUBLE_TAP } from '../../src/net/OneByOne';
import { textOf } from '../../tools/monkey/eyes';

function* shown(node = director.scene): Generator<Node> {
  if (!node?.live || node.opacity === 0) return;
  yield node;
  for (const child of node.children) yield* shown(child);
}

/** Whether `upper` is drawn over the other node. */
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

function isInWindow(node: Node) {
  const { x, y } = node.toWorld();
  return x >= 0 && y >= 0 && x <= director.width && y <= director.height;
}

/** Whether a node is in the window, and under nothing that takes touches. */
function isInReach(node: Node) {
  const hit = nodeAt(node.toWorld());
  return isInWindow(node) && (!hit || !covers(hit, node));
}

/** Seconds of the game after which waiting fails. */
const PATIENCE = 100;
/** Milliseconds that a finger needs from one place to the next. */
const REACH = DOUBLE_TAP + 50;
/** Milliseconds until he has seen what lies there. */
const SEES = 300;
let lastFound = Number.NEGATIVE_INFINITY;

/** Lets the game go on until something is there. */
async function until<T>(find: () => T | null | undefined | false, what: string) {
  for (let left = PATIENCE * 20; left > 0; left--) {
    const found = find();
    if (found) return found;
    if (globalThis.passTime) await globalThis.passTime(50);
    else await new Promise(requestAnimationFrame);
  }
  throw new Error(`"${what}" does not come. There is: ${eyes.texts().join(' | ')}`);
}

const eyes = {
  /** All texts that the player can read now. */
  texts: () => [...shown()].filter((node) => textOf(node) && isInReach(node)).map(textOf),
  /**
   * The place of a text on the page, or of a node by its path, in which nodes between can be left out; null while it
   * cannot be touched. `turn` chooses one of several, from 0.
   */
  placeOf(wanted: string, turn = 0) {
    const path = wanted.split('.').reverse();
    const named = (node: Node) => {
      if (node.name !== path[0]) return false;
      let found = 0;
      for (let at: Node | null = node; at && found < path.length; at = at.parent) if (at.name === path[found]) found++;
      return found === path.length;
    };
    const found = [...shown()].filter((node) => (textOf(node) === wanted || named(node)) && isInReach(node))[turn];
    return found ? director.toScreen(found.toWorld()) : null;
  },
  /** The lower right corner of the screen, as the game counts. */
  corner: () => director.toScreen({ x: director.width, y: 0 }),
  /** Waits until a text contains these words. */
  async reads(words: string) {
    await until(() => eyes.texts().some((text) => text.includes(words)), words);
  },
  /** The same for texts in the scene, which the home screen covers. */
  async sees(words: string) {
    await until(() => [...shown()].some((node) => textOf(node).includes(words) && isInWindow(node)), words);
  },
  /** The place of a text or a node, as soon as it has come to rest and a finger can be there. */
  async finds(what: string, turn = 0) {
    let last: Vec | null = null;
    let moved = performance.now();
    const place = await until(() => {
      const now = eyes.placeOf(what, turn);
      // Pulsing buttons always move a little.
      const rests = now && last && Math.hypot(now.x - last.x, now.y - last.y) < 4;
      last = now;
      if (!rests) moved = performance.now();
      return performance.now() >= Math.max(lastFound + REACH, moved + SEES) && now;
    }, what);
    lastFound = performance.now();
    return place;
  },
};
export type Eyes = typeof eyes;

/** For `memory.ts`. */
Object.assign(globalThis, { eyes, memory: { Node } });
