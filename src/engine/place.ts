import { type Container, ViewContainer } from 'pixi.js';
import { View } from './View';

export interface Vec {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/**
 * Where something stands in the scene, how large it is and how it is tinted. y points up, a position counts from the
 * parent's anchor, rotation is in degrees and clockwise.
 */
export abstract class Place {
  abstract parent: Place | null;
  /** What the renderer draws. Only the engine touches it. */
  readonly view = new View();

  private sizer: { measure(): void } | null = null;
  private box = { width: 0, height: 0, anchorX: 0.5, anchorY: 0.5 };
  private stretch = { x: 1, y: 1 };
  private give = 1;
  private angle = 0;
  private tint = 0xffffff;
  private alpha = 255;
  private lit = 0xffffff;

  /** The size, anchor or colour has changed. */
  protected abstract changed(): void;
  /** A child has come, gone, been shown or hidden, or has another size. */
  abstract childrenChanged(): void;

  get x() {
    return this.view.x;
  }
  set x(value: number) {
    this.view.x = value;
  }
  get y() {
    return 0 - this.view.y;
  }
  set y(value: number) {
    this.view.y = 0 - value;
  }
  setPosition(x: number, y: number) {
    this.view.position.set(x, 0 - y);
  }
  get position(): Vec {
    return { x: this.x, y: this.y };
  }

  get width() {
    this.settleSize();
    return this.box.width;
  }
  set width(value: number) {
    this.setSize(value, this.box.height);
  }
  get height() {
    this.settleSize();
    return this.box.height;
  }
  set height(value: number) {
    this.setSize(this.box.width, value);
  }
  setSize(width: number, height: number) {
    if (width === this.box.width && height === this.box.height) return;
    this.box.width = width;
    this.box.height = height;
    this.changed();
  }

  /** Marks the size as out of date. `sizer` is called whenever the size is read, and sets it when necessary. */
  sizeLater(sizer: { measure(): void }) {
    this.sizer = sizer;
    this.parent?.childrenChanged();
  }

  private settleSize() {
    this.sizer?.measure();
  }

  /** 0 to 1 from the lower left corner. */
  get anchorX() {
    return this.box.anchorX;
  }
  get anchorY() {
    return this.box.anchorY;
  }
  setAnchor(x: number, y: number) {
    this.box.anchorX = x;
    this.box.anchorY = y;
    this.changed();
  }

  get scaleX() {
    return this.stretch.x;
  }
  set scaleX(value: number) {
    this.setScale(value, this.stretch.y);
  }
  get scaleY() {
    return this.stretch.y;
  }
  set scaleY(value: number) {
    this.setScale(this.stretch.x, value);
  }
  get scale() {
    return this.stretch.x;
  }
  set scale(value: number) {
    this.setScale(value, value);
  }
  setScale(x: number, y: number) {
    if (x === this.stretch.x && y === this.stretch.y) return;
    this.stretch.x = x;
    this.stretch.y = y;
    this.view.scale.set(x * this.give, y * this.give);
  }

  /** The scale of a pressed button. It shrinks what is drawn, but not the area that can be touched. */
  get squeeze() {
    return this.give;
  }
  set squeeze(value: number) {
    this.give = value;
    this.view.scale.set(this.stretch.x * value, this.stretch.y * value);
  }

  get rotation() {
    return this.angle;
  }
  set rotation(degrees: number) {
    this.angle = degrees;
    this.view.angle = degrees;
  }

  /** 0 to 255; children fade with their parent. */
  get opacity() {
    return this.alpha;
  }
  set opacity(value: number) {
    this.alpha = value;
    this.view.alpha = Math.min(1, Math.max(0, value / 255));
  }

  /** 0xRRGGBB; colours this node's own picture or text, not its children. */
  get color() {
    return this.tint;
  }
  set color(value: number) {
    this.tint = value;
    this.changed();
  }

  /** 0xRRGGBB; colours all that is drawn here, the children too. */
  get light() {
    return this.lit;
  }
  set light(value: number) {
    this.lit = value;
    this.view.tint = value;
  }

  /** Puts the look of a component behind the children. */
  addLook<T extends Container>(look: T): T {
    look.zIndex = Number.MIN_SAFE_INTEGER;
    this.view.addChild(look);
    return look;
  }

  /** Without this the renderer would keep all that it has ever drawn in memory, with the whole screen around it. */
  protected leaveRenderer() {
    for (const look of this.view.children) if (look instanceof ViewContainer) look.unload();
  }

  // Geometry

  /** From this node's space into its parent's. */
  toParent({ x, y }: Vec): Vec {
    const radians = (this.angle * Math.PI) / 180;
    const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
    const [sx, sy] = [x * this.scaleX, y * this.scaleY];
    return { x: this.x + sx * cos + sy * sin, y: this.y - sx * sin + sy * cos };
  }

  /** From the parent's space into this node's. */
  fromParent({ x, y }: Vec): Vec {
    const radians = (this.angle * Math.PI) / 180;
    const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
    const [dx, dy] = [x - this.x, y - this.y];
    return { x: (dx * cos - dy * sin) / this.scaleX, y: (dx * sin + dy * cos) / this.scaleY };
  }

  /** A point given from this node's anchor, in the scene's space. */
  toWorld(point: Vec = { x: 0, y: 0 }): Vec {
    let result = point;
    for (let place: Place | null = this; place; place = place.parent) result = place.toParent(result);
    return result;
  }

  /** A point of the scene's space, counted from this node's anchor. */
  toLocal(point: Vec): Vec {
    return this.fromParent(this.parent ? this.parent.toLocal(point) : point);
  }

  /** The unrotated box in the parent's space, from its lower left corner. */
  get boundingBox() {
    const [width, height] = [this.width * Math.abs(this.scaleX), this.height * Math.abs(this.scaleY)];
    return { x: this.x - width * this.anchorX, y: this.y - height * this.anchorY, width, height };
  }

  /** Does a point, counted from the anchor, lie in this node's box? */
  holds({ x, y }: Vec) {
    const left = -this.width * this.anchorX;
    const bottom = -this.height * this.anchorY;
    return x >= left && y >= bottom && x < left + this.width && y < bottom + this.height;
  }

  /** Does a point of the scene lie in this node's box? */
  contains(world: Vec) {
    return this.holds(this.toLocal(world));
  }
}
