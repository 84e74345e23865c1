import { Animation, Component, director, type Label, type Node, type TouchEvent, type TouchType } from '../engine';
import type { State } from './State';
import { BUTTON, type Neighbour, neighbours, type Spot, spotOf } from './spot';

const DARK: readonly State[] = ['talking', 'pointing', 'asking'];
const LIT: readonly State[] = ['pointing', 'asking', 'moving', 'astray'];
/** States in which no shade catches touches. */
const OPEN: readonly State[] = ['empty', 'astray'];

const TOUCHES: readonly TouchType[] = ['touchstart', 'touchmove', 'touchend', 'touchcancel'];

/** The margin around the lit node, the distance from there to the middle of the hand, and the hand's size. */
const EDGE = 14;
const AWAY = 84;
const HAND = { width: 130, height: 130 };
/** With other buttons close on all sides, the hand lies on the node itself, so far below its middle. */
const ON = 50;
/** Otherwise the hand points from below, from above, or from a side. */
const SIDES = [
  { x: 0, y: -1, turn: 0 },
  { x: 0, y: 1, turn: 180 },
  { x: 1, y: 0, turn: -90 },
  { x: -1, y: 0, turn: 90 },
] as const;
/** Distances from the lit node to the text, below or above it: past the hand, beside it, or further away. */
const WORDS = [156, 20, 306].flatMap((away) => [-away, away]);
/** The least distance from the text to the edge of the window. */
const MARGIN = 8;
/** The letters in a line of the text, and the size of the card around it. */
const LINE = 13;
const CARD = { width: 160, height: 64 };
/** How far the bee looks over the card's edge. */
const BEE = 26;
/** The distance that the node can move before the hand and the text are placed anew. */
const MOVED = 30;

const NOWHERE: Spot = { x: 0, y: 0, width: 0, height: 0 };

/** Lights up a node to tap, with a hand and a text. A shade covers everything else and catches touches. */
export class Spotlight extends Component {
  /** The shades above, below, left and right of the lit node. */
  shade!: Node[];
  ring!: { node: Node; corners: Node; edge: Node };
  hand!: Node;
  tip!: { node: Node; words: Label; bee: Node };

  /** Called for touches on the shade. */
  onTouch = (_type: TouchType, _event: TouchEvent) => {};
  private widget: Node | null = null;
  /** The position of the node when the hand and the text were placed. */
  private seenAt: Spot = NOWHERE;

  override onLoad() {
    for (const shade of this.shade) {
      for (const type of TOUCHES) shade.on(type, (event) => this.onTouch(type, event), this);
    }
  }

  /** Lights up a node. With null the shade covers everything. */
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

  /** Updates the shades and the hand in each frame, since the node can move. */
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
    // For the slingshot there is no text; the hand shows the movement.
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

  /** Places the hand and the text where they cover the fewest other things. */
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

/** The area to light up. It ends at whole pixels of the device, or lines would show between the shades. */
function around(widget: Node): Spot {
  const step = 2 / (director.pixels || 1);
  const sharp = (length: number) => Math.round(length / step) * step;
  const { x, y, width, height } = spotOf(widget);
  return { x: sharp(x), y: sharp(y), width: sharp(width + 2 * EDGE), height: sharp(height + 2 * EDGE) };
}

const within = (at: number, room: number, all: number) => Math.max(room, Math.min(all - room, at));

/** The first of the places in the window, below the host's own buttons, that cover the fewest other things. */
function freest<S extends Spot>(spots: readonly S[], others: readonly Neighbour[]): S {
  const isInWindow = ({ x, y, width, height }: Spot) =>
    Math.abs(x - director.width / 2) <= (director.width - width) / 2 &&
    y - height / 2 >= MARGIN &&
    y + height / 2 <= director.height - director.top - MARGIN;
  const harmOf = (spot: Spot) => others.reduce((sum, other) => sum + (meets(spot, other) ? other.harm : 0), 0);
  const [best = spots[0]!] = spots.filter(isInWindow).sort((one, other) => harmOf(one) - harmOf(other));
  return best;
}
const meets = (one: Spot, other: Spot) =>
  Math.abs(one.x - other.x) < (one.width + other.width) / 2 &&
  Math.abs(one.y - other.y) < (one.height + other.height) / 2;

/** Lets a shade fill a rectangle of the window, given by two corners. */
function span(shade: Node, left: number, low: number, right: number, high: number) {
  shade.setSize(Math.max(0, right - left), Math.max(0, high - low));
  const { x, y } = shade.parent!.toLocal({ x: left, y: low });
  shade.setPosition(x, y);
}
