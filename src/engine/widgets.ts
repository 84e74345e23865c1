import { Component } from './component';
import type { BitmapFont } from './font';
import type { SpriteFrame } from './frames';
import type { Node, Vec } from './node';
import type { Prefab } from './prefab';

/** What a button, toggle, slider or edit box calls: a method of a named component, with its event and the data. */
export interface Handler {
  target: Node;
  component: string;
  handler: string;
  data?: unknown;
}

export declare class Sprite extends Component {
  frame: SpriteFrame | null;
  /** "sliced" stretches only the middle, by the borders that the atlas gives. */
  mode: 'simple' | 'sliced' | 'tiled' | 'filled';
  /** The node takes the size of each new picture. */
  ownSize: boolean;
  /** For "filled": which part shows, 0 to 1, and from where. */
  fill: number;
  fillFrom: 'left' | 'right' | 'bottom' | 'top' | 'clock';
  /** The look of what cannot be pressed. */
  gray: boolean;
}

export declare class Label extends Component {
  text: string;
  fontSize: number;
  lineHeight: number;
  bold: boolean;
  align: 'left' | 'center' | 'right';
  verticalAlign: 'top' | 'center' | 'bottom';
  /** "grow": the node takes the size of the text. "wrap": the width is given, the height follows. "shrink": the text gets smaller until it fits the box. "clamp": the box cuts it. */
  overflow: 'grow' | 'wrap' | 'shrink' | 'clamp';
  /** 0xRRGGBB and width in design units. */
  outline: { color: number; width: number } | null;
  /** Pictures in place of type. */
  font: BitmapFont | null;
  /** Sizes the node now and not before the next frame. */
  measure(): void;
}

/** Text with `<color=#rrggbb>`, `<size=n>`, `<b>` and line breaks; every other tag is shown as it is written. */
export declare class RichText extends Component {
  text: string;
  fontSize: number;
  lineHeight: number;
  align: 'left' | 'center' | 'right';
  /** 0: no wrapping. */
  maxWidth: number;
  measure(): void;
}

export declare class Button extends Component {
  interactable: boolean;
  clicks: Handler[];
  /** "scale": smaller under the finger. */
  feedback: 'scale' | 'none';
  /** Grey while not interactable. */
  grays: boolean;
  /** As if tapped. */
  click(): void;
}

export declare class Toggle extends Button {
  checked: boolean;
  checkMark: Node | null;
  group: ToggleGroup | null;
  /** Called with the toggle after every change by the player or by `check`. */
  checks: Handler[];
  check(): void;
}

export declare class ToggleGroup extends Component {
  allowNone: boolean;
  readonly toggles: readonly Toggle[];
}

export declare class Slider extends Component {
  /** 0 to 1. */
  progress: number;
  handle: Node | null;
  /** Grows with the progress. */
  bar: ProgressBar | null;
  slides: Handler[];
}

export declare class ProgressBar extends Component {
  /** 0 to 1; more shows as full. */
  progress: number;
  bar: Node | null;
  /** The bar's length when full. */
  length: number;
  vertical: boolean;
  reverse: boolean;
}

export declare class EditBox extends Component {
  text: string;
  placeholder: string;
  maxLength: number;
  password: boolean;
  fontSize: number;
  changes: Handler[];
  ends: Handler[];
  focus(): void;
}

export declare class ScrollView extends Component {
  content: Node | null;
  horizontal: boolean;
  vertical: boolean;
  inertia: boolean;
  elastic: boolean;
  scrolls: Handler[];
  /** From the content's upper left corner; x to the right, y downwards. */
  readonly offset: Vec;
  readonly maxOffset: Vec;
  scrollTo(offset: Vec, seconds?: number): void;
  scrollToTop(seconds?: number): void;
  scrollToBottom(seconds?: number): void;
  scrollToLeft(seconds?: number): void;
  scrollToRight(seconds?: number): void;
  stopScrolling(): void;
}

export declare class PageView extends ScrollView {
  /** Changes at the call of `scrollToPage`, not when the page has arrived. */
  readonly page: number;
  readonly pages: readonly Node[];
  turns: Handler[];
  addPage(page: Node): void;
  scrollToPage(index: number, seconds?: number): void;
}

/** Shows the children only inside the node's box, or inside a picture. */
export declare class Mask extends Component {
  shape: 'box' | 'ellipse' | SpriteFrame;
}

/** Lines the children up. */
export declare class Layout extends Component {
  direction: 'horizontal' | 'vertical' | 'grid';
  spacingX: number;
  spacingY: number;
  padding: number | { left: number; right: number; top: number; bottom: number };
  /** The node takes the size of its row. */
  fits: boolean;
  /** Right to left, or bottom to top. */
  reverse: boolean;
  /** Now and not before the next frame. */
  apply(): void;
}

/** Keeps distances to the edges of the parent (or the window), whatever its size. */
export declare class Align extends Component {
  left: number | null;
  right: number | null;
  top: number | null;
  bottom: number | null;
  centerX: number | null;
  centerY: number | null;
  /** Measured from the window and not from the parent. */
  toWindow: boolean;
  apply(): void;
}

/** Lets no touch through to what lies behind. */
export declare class BlockInput extends Component {}

/** One property of one node over time. */
export interface Track {
  /** Dotted path from the animation's node; empty is the node itself. */
  node?: string;
  property:
    | 'x'
    | 'y'
    | 'scale'
    | 'scaleX'
    | 'scaleY'
    | 'rotation'
    | 'opacity'
    | 'width'
    | 'height'
    | 'active'
    | 'frame';
  /** [seconds, value, how it goes on from there]. */
  keys: readonly (readonly [
    number,
    number | boolean | SpriteFrame,
    ('linear' | 'in' | 'out' | 'inOut' | 'back' | 'step')?,
  ])[];
}

export interface Clip {
  seconds: number;
  tracks: readonly Track[];
  /** Methods of the components on the node, called on the way: [seconds, method, argument]. */
  calls?: readonly (readonly [number, string, unknown?])[];
  loop?: boolean;
  speed?: number;
}

export interface Play {
  repeat?: number;
  speed?: number;
  /** Once per play: true when it came to its end, false when it was stopped or replaced. */
  onEnd?: (finished: boolean) => void;
}

/** Plays clips by name on the node and those below it. */
export declare class Animation extends Component {
  clips: Record<string, Clip>;
  /** Played when the node first wakes. */
  first: string;
  /** Replaces what plays; false without such a clip (then `onEnd` is called at once). */
  play(name: string, options?: Play): boolean;
  /** Beside what plays. */
  playOver(name: string, options?: Play): boolean;
  stop(name?: string): void;
  pause(): void;
  resume(): void;
  isPlaying(name?: string): boolean;
}

/** A burst or stream of small pictures. */
export declare class Particles extends Component {
  frame: SpriteFrame | null;
  /** Per second. */
  rate: number;
  /** Seconds of a stream; 0 goes on. */
  duration: number;
  life: readonly [number, number];
  speed: readonly [number, number];
  /** Degrees, counter to the clock from the right. */
  direction: readonly [number, number];
  gravity: number;
  size: readonly [number, number];
  restart(): void;
  stop(): void;
}

/** Makes a node from a template that layouts hold as a prefab. */
export type Template = Prefab | Node;

declare module './prefab' {
  interface ComponentTypes {
    Sprite: Sprite;
    Label: Label;
    RichText: RichText;
    Button: Button;
    Toggle: Toggle;
    ToggleGroup: ToggleGroup;
    Slider: Slider;
    ProgressBar: ProgressBar;
    EditBox: EditBox;
    ScrollView: ScrollView;
    PageView: PageView;
    Mask: Mask;
    Layout: Layout;
    Align: Align;
    BlockInput: BlockInput;
    Animation: Animation;
    Particles: Particles;
    Skeleton: import('./skeleton').Skeleton;
  }
}
