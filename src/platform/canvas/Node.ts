import { host } from '../../host/host';
import type { AnimationClip } from './AnimationClip';
import type { TouchPoint } from './EventManger';
import type { Stage } from './Stage';

export type TouchEvent = 'touchstart' | 'touchmove' | 'touchend' | 'tap';
type Handler = (point: TouchPoint) => void;

export interface NodeOptions {
  /** Counted from the parent. */
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  name?: string;
  visible?: boolean;
  through?: boolean;
  zIndex?: number;
}

/** Something that is drawn on a stage. Its children move and hide with it. */
export class Node {
  private static added = 0;

  /** On the stage, in its units. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** A number for nodes without a name. */
  readonly _name: string | number;
  visible: boolean;
  /** Whether touches also reach the nodes beneath. */
  through: boolean;
  /** The order of touches only; nodes are drawn in the order in which they were added. */
  zIndex: number;
  /** Counts the nodes as they are added. */
  NODE_ID = -1;
  parentNode: Node | null = null;
  childNodes: readonly Node[] = [];
  readonly animationClip: Record<string, AnimationClip> = {};
  /** Free for the user of the node. */
  readonly dataset: Record<string, unknown> = {};
  /** Whether its children can be seen and touched only inside of its edges. */
  readonly clips: boolean = false;

  private readonly handlers = new Map<TouchEvent, Handler>();

  constructor(options: NodeOptions = {}) {
    const { x = 0, y = 0, width = 0, height = 0, name = -1, visible = true, through = false, zIndex = -1 } = options;
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
    this._name = name;
    this.visible = visible;
    this.through = through;
    this.zIndex = zIndex;
  }

  /** The stage that the node stands on. */
  get stage(): Stage | null {
    return this.parentNode?.stage ?? null;
  }

  // The family

  addChild(child: Node) {
    if (child.NODE_ID < 0) child.NODE_ID = Node.added++;
    child.parentNode = this;
    child.setPosition(child.x + this.x, child.y + this.y);
    this.childNodes = [...this.childNodes, child];
  }

  removeChildByName(name: string) {
    const child = this.getChildByName(name);
    if (!child) return;
    this.childNodes = this.childNodes.filter((other) => other !== child);
    child.parentNode = null;
    child.setPosition(child.x - this.x, child.y - this.y);
  }

  /** Nodes without a name cannot be found by their number. */
  getChildByName(name: string) {
    return this.childNodes.find(({ _name }) => typeof _name === 'string' && _name === name);
  }

  setVisible(visible: boolean, onlySelf = false) {
    this.visible = visible;
    if (!onlySelf) for (const child of this.childNodes) child.setVisible(visible);
  }

  setThrough(through: boolean, onlySelf = false) {
    this.through = through;
    if (!onlySelf) for (const child of this.childNodes) child.setThrough(through);
  }

  /** Moves the node with its children. */
  setPosition(x = this.x, y = this.y) {
    const [right, down] = [x - this.x, y - this.y];
    this.x = x;
    this.y = y;
    for (const child of this.childNodes) child.setPosition(child.x + right, child.y + down);
  }

  // The picture

  /** Called before each drawing. */
  update() {}

  draw() {
    const context = this.stage?.context;
    if (!context || !this.visible) return;
    this.paint(context);
    this.drawChildren(context);
  }

  /** Draws the node itself, beneath its children. */
  protected paint(_context: CanvasRenderingContext2D) {}

  protected drawChildren(context: CanvasRenderingContext2D) {
    context.save();
    if (this.clips) {
      context.beginPath();
      context.rect(this.x, this.y, this.width, this.height);
      context.clip();
    }
    for (const child of this.childNodes) {
      for (const clip of Object.values(child.animationClip)) clip.update(host.now());
      if (child.visible) child.update();
      child.draw();
    }
    context.restore();
  }

  // Touches: one handler for each kind

  on(event: TouchEvent, handler: Handler) {
    this.handlers.set(event, handler);
  }
  once(event: TouchEvent, handler: Handler) {
    this.on(event, (point) => {
      this.off(event);
      handler(point);
    });
  }
  off(event: TouchEvent) {
    this.handlers.delete(event);
  }
  emit(event: TouchEvent, point: TouchPoint) {
    this.handlers.get(event)?.(point);
  }

  // Animations

  addAnimationClip(name: string, clip: AnimationClip, play = false) {
    clip.attach(this);
    this.animationClip[name] = clip;
    if (play) clip.start();
  }
  removeAnimationClip(name: string) {
    this.animationClip[name]?.stop();
    delete this.animationClip[name];
  }
  playAnimationClip(name: string) {
    this.animationClip[name]?.start();
  }
  getAnimationClip(name: string): AnimationClip | undefined {
    return this.animationClip[name];
  }

  /** The stage gets no more frames and touches. */
  destroy(stage = this.stage) {
    stage?.EventManger.remove(stage);
  }
}
