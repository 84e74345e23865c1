import { host } from '../../host/host';
import { AnimationClip } from './AnimationClip';
import { audioManager } from './audioManager';
import { Button } from './Button';
import { Circle } from './Circle';
import { EventManger, type TouchPoint } from './EventManger';
import { Font } from './Font';
import { ListView } from './ListView';
import { ListViewItem } from './ListViewItem';
import { Loader } from './Loader';
import { Node, type NodeOptions, type TouchEvent } from './Node';
import { React } from './React';
import { ScrollView } from './ScrollView';
import { Sprite } from './Sprite';

/** Radii of the upper left, upper right, lower right and lower left corner. */
export type Corners = readonly [number, number, number, number];

interface StageOptions extends NodeOptions {
  /** By default the stage makes its own. */
  canvas?: HTMLCanvasElement;
  /** Pixels for each of the stage's units. */
  scale?: number;
  /** The stage's units for each pixel of the host's screen. */
  scaleRatio?: number;
  /** Draws every frame; without it the stage is drawn when asked to, and `update` follows. */
  autoRefresh?: boolean;
  update?(): void;
  /** In a web page the canvas gets all pixels of the device. */
  retina?: boolean;
}

/** A canvas with its nodes. It also has the classes of all nodes. */
export class Stage extends Node {
  readonly Node = Node;
  readonly React = React;
  readonly Circle = Circle;
  readonly Sprite = Sprite;
  readonly Font = Font;
  readonly Button = Button;
  readonly ListView = ListView;
  readonly ListViewItem = ListViewItem;
  readonly ScrollView = ScrollView;
  readonly AnimationClip = AnimationClip;
  readonly Loader = Loader;
  readonly loader = new Loader({ list: [] });
  readonly audioManager = audioManager;
  readonly EventManger = EventManger.share();

  readonly canvas: HTMLCanvasElement;
  readonly context: CanvasRenderingContext2D;
  readonly scale: number;
  readonly scaleRatio: number;
  /** The view that the present touch scrolls, also when the finger leaves it. */
  held: ScrollView | null = null;

  private isPaused = false;

  constructor(private readonly options: StageOptions) {
    super(options);
    this.canvas = options.canvas ?? host.createCanvas(this.width, this.height);
    this.context = this.canvas.getContext('2d')!;
    this.scale = options.scale ?? 1;
    this.scaleRatio = options.scaleRatio ?? 1;
    this.checkRetinaScreen();
    this.EventManger.add(this);
  }

  override get stage() {
    return this;
  }

  checkRetinaScreen() {
    const isFine = this.options.retina && host.facts.platform === 'browser';
    const ratio = (isFine && host.screen?.size().ratio) || 1;
    Object.assign(this.canvas, { width: this.width * ratio, height: this.height * ratio });
  }

  /** For callers that set a mode; there is only one. */
  setMode() {}

  setPause(isPaused: boolean) {
    this.isPaused = isPaused;
  }

  /** Called at each frame of the device. */
  frame() {
    if (this.options.autoRefresh !== false && !this.isPaused) this.draw();
  }

  /** Draws a hidden stage too; hiding only stops its touches. */
  override draw() {
    const { context, canvas, scale } = this;
    context.clearRect(0, 0, canvas.width, canvas.height);
    context.save();
    context.scale(scale, scale);
    this.drawChildren(context);
    context.restore();
    if (this.options.autoRefresh === false && !this.isPaused) this.options.update?.();
  }

  /** The upper edge of a box of this height that stands in the middle. */
  getStageCenterPosition(height: number) {
    return (this.height - height * this.scale) / 2 / this.scale;
  }

  /** Clips all further drawing to a rectangle with round corners. */
  setRoundClipPath(x: number, y: number, width: number, height: number, radii: Corners) {
    const { context } = this;
    const [right, bottom] = [x + width, y + height];
    context.beginPath();
    context.moveTo(x + radii[0], y);
    context.arcTo(right, y, right, bottom, radii[1]);
    context.arcTo(right, bottom, x, bottom, radii[2]);
    context.arcTo(x, bottom, x, y, radii[3]);
    context.arcTo(x, y, right, y, radii[0]);
    context.clip();
  }

  /**
   * Visits the visible nodes below a node, or of the whole stage. When `visit` returns false, the children are left
   * out.
   */
  traverse(node: Node | null, visit: (node: Node) => unknown) {
    for (const child of (node ?? this).childNodes) {
      if (child.visible && visit(child) !== false) this.traverse(child, visit);
    }
  }

  override emit(event: TouchEvent, point: TouchPoint) {
    this.held?.follow(event, point);
    super.emit(event, point);
  }
}
