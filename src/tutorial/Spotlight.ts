import { get } from '../core/texts/LocalizeService';
import { Animation, Component, director, type Label, type Node } from '../engine';
import type { GuideStep } from './GuideStep';
import { type Spot, spotOf } from './spot';

/** Around what is to be tapped, and from there to the hand and to its words. */
const EDGE = 14;
const HAND = 84;
const WORDS = 214;
/** What the words need from there to the edge of the window. */
const ROOM = 66;
/** Half of the words' width, with the bee. */
const HALF = 290;

const NOWHERE: Spot = { x: 0, y: 0, width: 0, height: 0 };

/** Lights up what is to be tapped, with a hand and some words. All else lies in a shade that keeps fingers off. */
export class Spotlight extends Component {
  /** Above, below, left and right of the spot. */
  shade!: Node[];
  ring!: { node: Node; corners: Node; edge: Node };
  hand!: Node;
  tip!: { node: Node; words: Label };

  /** A finger has met the shade. */
  onMiss = () => {};
  private widget: Node | null = null;
  private gesture = 'point';

  override onLoad() {
    for (const shade of this.shade) shade.on('touchend', () => this.onMiss(), this);
  }

  /** Without anything to be tapped all lies in the shade. */
  show(widget: Node | null, { word = '', isShot }: GuideStep) {
    this.widget = widget;
    this.tip.words.text = get(word);
    this.gesture = isShot ? 'pull' : 'point';
    this.ring.edge.active = !isShot;
  }
  hide() {
    this.widget = null;
    this.light(false);
    this.cover(false);
  }

  private light(isLit: boolean) {
    if (this.hand.active === isLit) return;
    for (const sign of [this.ring.node, this.hand, this.tip.node]) sign.active = isLit;
    if (isLit) this.point();
  }

  /** The hand shows once more what to do. */
  point() {
    this.hand.getComponent(Animation)?.play(this.gesture);
  }

  /** Keeps fingers off without a sign. */
  cover(covered: boolean) {
    this.shade.forEach((shade, index) => {
      shade.active = covered && !index;
      shade.opacity = 0;
    });
    if (covered) this.shadeAround(NOWHERE);
  }

  /** What is to be tapped may move. When open there is no shade; until it is lit, the shade is not seen. */
  follow(isOpen: boolean, isLit: boolean) {
    const { widget } = this;
    for (const shade of this.shade) {
      shade.active = !isOpen;
      shade.opacity = isLit ? 255 : 0;
    }
    this.ring.corners.active = !isOpen;
    this.light(isLit && !!widget);
    if (!widget) return this.shadeAround(NOWHERE);
    const { x, y, width, height } = spotOf(widget);
    const spot = { x: sharp(x), y: sharp(y), width: sharp(width + 2 * EDGE), height: sharp(height + 2 * EDGE) };
    this.shadeAround(spot);
    this.pointAt(spot);
  }

  private shadeAround({ x, y, width, height }: Spot) {
    const [above, below, left, right] = this.shade as [Node, Node, Node, Node];
    const [top, bottom] = [y + height / 2, y - height / 2];
    span(above, 0, top, director.width, director.height);
    span(below, 0, 0, director.width, bottom);
    span(left, 0, bottom, x - width / 2, top);
    span(right, x + width / 2, bottom, director.width, top);
  }

  /** From below, where little of interest is covered, or from above where there is no room. */
  private pointAt({ x, y, width, height }: Spot) {
    const { ring, hand, tip } = this;
    for (const part of [ring.node, ring.corners, ring.edge]) part.setSize(width, height);
    const side = y - height / 2 > WORDS + ROOM ? -1 : 1;
    const edge = y + (side * height) / 2;
    const put = (node: Node, at: number, from: number) => {
      const { x: left, y: low } = this.node.toLocal({ x: at, y: from });
      node.setPosition(left, low);
    };
    put(ring.node, x, y);
    put(hand, Math.max(HAND, Math.min(director.width - HAND, x)), edge + side * HAND);
    hand.rotation = side < 0 ? 0 : 180;
    put(tip.node, Math.max(HALF, Math.min(director.width - HALF, x)), edge + side * WORDS);
  }
}

/** On a pixel of the device, or lines would show where two shades meet. */
function sharp(length: number) {
  const step = 2 / (director.pixels || 1);
  return Math.round(length / step) * step;
}

/** Fills what lies between two corners of the window. */
function span(shade: Node, left: number, low: number, right: number, high: number) {
  shade.setSize(Math.max(0, right - left), Math.max(0, high - low));
  const { x, y } = shade.parent!.toLocal({ x: left, y: low });
  shade.setPosition(x, y);
}
