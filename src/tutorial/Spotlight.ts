import { Animation, Component, director, type Label, type Node } from '../engine';
import type { GuideStep } from './GuideStep';
import { buttonsAt, type Spot, spotOf } from './spot';

/** Around what is to be tapped, and from there to the hand and to its words. */
const EDGE = 14;
const HAND = 84;
const WORDS = 156;
/** Where hand and words can be, the best place first: below (-1) or above, and how much further away the words are. */
const PLACES = [
  { side: -1, further: 0 },
  { side: 1, further: 0 },
  { side: -1, further: 150 },
  { side: 1, further: 150 },
] as const;
type Place = (typeof PLACES)[number];
/** From the words to the edge of the window. */
const MARGIN = 8;
/** Letters of a line, and the card around them. */
const LINE = 13;
const CARD = { width: 160, height: 64 };
/** The bee looks over the card's edge. */
const BEE = 26;

const NOWHERE: Spot = { x: 0, y: 0, width: 0, height: 0 };

/** Lights up what is to be tapped, with a hand and some words. All else lies in a shade that keeps fingers off. */
export class Spotlight extends Component {
  /** Above, below, left and right of the spot. */
  shade!: Node[];
  ring!: { node: Node; corners: Node; edge: Node };
  hand!: Node;
  tip!: { node: Node; words: Label; bee: Node };

  /** A finger has met the shade. */
  onMiss = () => {};
  private widget: Node | null = null;
  private gesture = 'point';
  /** Where hand and words are, as was found out when the widget stood at this height. */
  private place: Place = PLACES[0];
  private seenAt = Number.NaN;

  override onLoad() {
    for (const shade of this.shade) shade.on('touchend', () => this.onMiss(), this);
  }

  /** Without anything to be tapped all lies in the shade. */
  show(widget: Node | null, { isShot }: GuideStep, words: string) {
    this.widget = widget;
    this.write(words);
    this.gesture = isShot ? 'pull' : 'point';
    this.ring.edge.active = !isShot;
  }
  /** The card is as large as what it says. */
  private write(text: string) {
    const { node, words, bee } = this.tip;
    words.text = text.length > LINE ? text.replace('，', '，\n') : text;
    const longest = Math.max(...words.text.split('\n').map(({ length }) => length));
    words.node.width = words.fontSize * Math.min(LINE, longest);
    node.setSize(words.node.width + CARD.width, words.node.height + CARD.height);
    bee.x = BEE - node.width / 2;
  }

  hide() {
    this.widget = null;
    this.light(false);
    this.cover(false);
  }

  private light(isLit: boolean) {
    if (this.hand.active === isLit) return;
    for (const sign of [this.ring.node, this.hand]) sign.active = isLit;
    this.tip.node.active = isLit && !!this.tip.words.text;
    this.seenAt = Number.NaN;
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

  private pointAt(spot: Spot) {
    const { ring, hand, tip } = this;
    const { x, y, width, height } = spot;
    for (const part of [ring.node, ring.corners, ring.edge]) part.setSize(width, height);
    if (y !== this.seenAt) this.place = this.freePlace(spot);
    this.seenAt = y;
    const { side } = this.place;
    const put = (node: Node, at: number, from: number) => {
      const { x: left, y: low } = this.node.toLocal({ x: at, y: from });
      node.setPosition(left, low);
    };
    put(ring.node, x, y);
    put(hand, Math.max(HAND, Math.min(director.width - HAND, x)), y + side * (height / 2 + HAND));
    hand.rotation = side < 0 ? 0 : 180;
    const card = this.cardAt(spot, this.place);
    put(tip.node, card.x, card.y);
  }

  private cardAt({ x, y, height }: Spot, { side, further }: Place): Spot {
    const { width: wide, height: high } = this.tip.node;
    const room = wide / 2 + BEE + MARGIN;
    return {
      x: Math.max(room, Math.min(director.width - room, x)),
      y: y + side * (height / 2 + WORDS + further + high / 2),
      width: wide,
      height: high,
    };
  }

  /** Where the words are in the window and cover as little as possible that can be tapped as well. */
  private freePlace(spot: Spot) {
    const [first] = PLACES.flatMap((place) => {
      const card = this.cardAt(spot, place);
      const isInWindow = Math.abs(card.y - director.height / 2) < (director.height - card.height) / 2 - MARGIN;
      return isInWindow ? { place, covers: buttonsAt(card) } : [];
    }).sort((one, other) => one.covers - other.covers);
    return first?.place ?? PLACES[0];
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
