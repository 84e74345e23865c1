import { Animation, Component, director, type Label, type Node, type TouchEvent, type TouchType } from '../engine';
import type { State } from './State';
import { BUTTON, type Neighbour, neighbours, type Spot, spotOf } from './spot';

const DARK: readonly State[] = ['talking', 'pointing', 'asking'];
const LIT: readonly State[] = ['pointing', 'asking', 'moving', 'astray'];
/** No shade keeps fingers off. */
const OPEN: readonly State[] = ['empty', 'astray'];

const TOUCHES: readonly TouchType[] = ['touchstart', 'touchmove', 'touchend', 'touchcancel'];

/** Around what is to be tapped, from there to the middle of the hand, and the hand itself. */
const EDGE = 14;
const AWAY = 84;
const HAND = { width: 130, height: 130 };
/** Where other buttons are close on all sides, the hand lies on what it means: so far below its middle. */
const ON = 50;
/** Else it points from below, from above, or from a side. */
const SIDES = [
  { x: 0, y: -1, turn: 0 },
  { x: 0, y: 1, turn: 180 },
  { x: 1, y: 0, turn: -90 },
  { x: -1, y: 0, turn: 90 },
] as const;
/** From what is to be tapped to the words, below or above: past the hand, beside it, or further away. */
const WORDS = [156, 20, 306].flatMap((away) => [-away, away]);
/** From the words to the edge of the window. */
const MARGIN = 8;
/** Letters of a line, and the card around them. */
const LINE = 13;
const CARD = { width: 160, height: 64 };
/** The bee looks over the card's edge. */
const BEE = 26;
/** What has moved so far gets its signs anew. */
const MOVED = 30;

const NOWHERE: Spot = { x: 0, y: 0, width: 0, height: 0 };

/** Lights up what is to be tapped, with a hand and some words. All else lies in a shade that keeps fingers off. */
export class Spotlight extends Component {
  /** Above, below, left and right of the spot. */
  shade!: Node[];
  ring!: { node: Node; corners: Node; edge: Node };
  hand!: Node;
  tip!: { node: Node; words: Label; bee: Node };

  /** A finger on the shade. */
  onTouch = (_type: TouchType, _event: TouchEvent) => {};
  private widget: Node | null = null;
  /** Where the widget stood when hand and words were put beside it. */
  private seenAt: Spot = NOWHERE;

  override onLoad() {
    for (const shade of this.shade) {
      for (const type of TOUCHES) shade.on(type, (event) => this.onTouch(type, event), this);
    }
  }

  /** Without a widget all lies in the shade. */
  aim(widget: Node | null, text: string) {
    this.widget = widget;
    this.seenAt = NOWHERE;
    const { node, words, bee } = this.tip;
    words.text = text.length > LINE ? text.replace('，', '，\n') : text;
    const longest = Math.max(...words.text.split('\n').map(({ length }) => length));
    words.node.width = words.fontSize * Math.min(LINE, longest);
    node.setSize(words.node.width + CARD.width, words.node.height + CARD.height);
    bee.x = BEE - node.width / 2;
  }

  /** Each frame, since what is to be tapped may move. */
  follow(state: State, staysDark: boolean) {
    const { widget, ring, hand, tip } = this;
    const isDark = staysDark || DARK.includes(state);
    const isLit = !!widget && LIT.includes(state);
    for (const shade of this.shade) {
      shade.active = !OPEN.includes(state);
      shade.opacity = isDark ? 255 : 0;
    }
    ring.node.active = !!widget && (isDark || isLit);
    ring.corners.active = isDark;
    ring.edge.active = isLit && state !== 'moving';
    // How to draw is for the hand alone to say.
    tip.node.active = isLit && !!tip.words.text && state !== 'moving';
    if (hand.active !== isLit) {
      hand.active = isLit;
      if (isLit) hand.getComponent(Animation)?.play(state === 'moving' ? 'pull' : 'point');
    }
    const spot = widget ? around(widget) : NOWHERE;
    this.shadeAround(state === 'moving' ? NOWHERE : spot);
    if (widget) this.put(ring.node, spot);
    for (const part of [ring.node, ring.corners, ring.edge]) part.setSize(spot.width, spot.height);
    if (!widget || !isLit || Math.hypot(spot.x - this.seenAt.x, spot.y - this.seenAt.y) < MOVED) return;
    this.seenAt = spot;
    this.pointAt(spot, state === 'moving' ? [] : neighbours(widget));
  }

  private shadeAround({ x, y, width, height }: Spot) {
    const [above, below, left, right] = this.shade as [Node, Node, Node, Node];
    const [top, bottom] = [y + height / 2, y - height / 2];
    span(above, 0, top, director.width, director.height);
    span(below, 0, 0, director.width, bottom);
    span(left, 0, bottom, x - width / 2, top);
    span(right, x + width / 2, bottom, director.width, top);
  }

  private put(node: Node, { x, y }: Spot) {
    const place = this.node.toLocal({ x, y });
    node.setPosition(place.x, place.y);
  }

  /** Hand and words lie where they do the least harm. */
  private pointAt(spot: Spot, others: readonly Neighbour[]) {
    const { x, y, width, height } = spot;
    const hands = SIDES.map((side) => ({
      ...HAND,
      turn: side.turn,
      x: within(x + side.x * (width / 2 + AWAY), side.x ? 0 : HAND.width / 2, director.width),
      y: y + side.y * (height / 2 + AWAY),
    }));
    const on = { ...HAND, turn: 0, x, y: Math.max(y - ON, HAND.height / 2 + MARGIN) };
    const hand = freest([...hands, on], [...others, { ...spot, harm: BUTTON - 1 }]);
    this.put(this.hand, hand);
    this.hand.rotation = hand.turn;
    const card = this.tip.node;
    const cards = WORDS.map((away) => ({
      ...{ width: card.width, height: card.height },
      x: within(x, card.width / 2 + BEE + MARGIN, director.width),
      y: y + away + (Math.sign(away) * (height + card.height)) / 2,
    }));
    this.put(card, freest(cards, [...others, { ...hand, harm: 3 * BUTTON }]));
  }
}

/** What is to be tapped with some room, on pixels of the device: lines would show where two shades meet. */
function around(widget: Node): Spot {
  const step = 2 / (director.pixels || 1);
  const sharp = (length: number) => Math.round(length / step) * step;
  const { x, y, width, height } = spotOf(widget);
  return { x: sharp(x), y: sharp(y), width: sharp(width + 2 * EDGE), height: sharp(height + 2 * EDGE) };
}

const within = (at: number, room: number, all: number) => Math.max(room, Math.min(all - room, at));

/** The first of those that are in the window and do the least harm to others. */
function freest<S extends Spot>(spots: readonly S[], others: readonly Neighbour[]): S {
  const isInWindow = ({ x, y, width, height }: Spot) =>
    Math.abs(x - director.width / 2) <= (director.width - width) / 2 &&
    Math.abs(y - director.height / 2) <= (director.height - height) / 2 - MARGIN;
  const harmOf = (spot: Spot) => others.reduce((sum, other) => sum + (meets(spot, other) ? other.harm : 0), 0);
  const [best = spots[0]!] = spots.filter(isInWindow).sort((one, other) => harmOf(one) - harmOf(other));
  return best;
}
const meets = (one: Spot, other: Spot) =>
  Math.abs(one.x - other.x) < (one.width + other.width) / 2 &&
  Math.abs(one.y - other.y) < (one.height + other.height) / 2;

/** Fills what lies between two corners of the window. */
function span(shade: Node, left: number, low: number, right: number, high: number) {
  shade.setSize(Math.max(0, right - left), Math.max(0, high - low));
  const { x, y } = shade.parent!.toLocal({ x: left, y: low });
  shade.setPosition(x, y);
}
