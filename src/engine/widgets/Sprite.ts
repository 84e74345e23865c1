import { NineSliceSprite, Sprite as Picture, Texture, TilingSprite } from 'pixi.js';
import type { SpriteFrame } from '../frames';
import { grayOf } from '../gray';
import { FilledPicture, type FillFrom } from './FilledPicture';
import { Look, looks } from './Look';

/** Shows a picture in the node's box. */
export class Sprite extends Look {
  declare frame: SpriteFrame | null;
  /**
   * "sliced" stretches only the middle, by the borders that the atlas gives; "cover" keeps the picture's shape and
   * lets it stand out where the node has another.
   */
  declare mode: 'simple' | 'cover' | 'sliced' | 'tiled' | 'filled';
  /** The node takes the size of each new picture. */
  declare ownSize: boolean;
  /** For "filled": which part shows, 0 to 1, and from where. */
  declare fill: number;
  declare fillFrom: FillFrom;
  /** For "tiled": how far the pattern has moved to the right and down, in whole pictures. */
  declare tileX: number;
  declare tileY: number;
  /** The look of what cannot be pressed. */
  declare gray: boolean;

  private picture: Picture | NineSliceSprite | TilingSprite | FilledPicture | null = null;
  private held: SpriteFrame | null = null;
  private release: (() => void) | null = null;
  private sized: SpriteFrame | null = null;

  override change() {
    super.change();
    const { frame } = this;
    if (!this.valid) return;
    if (frame !== this.held) this.hold(frame);
    if (!this.ownSize || !frame || frame === this.sized) return;
    this.sized = frame;
    this.node.setSize(frame.width, frame.height);
  }

  private hold(frame: SpriteFrame | null) {
    const last = this.release;
    this.held = frame;
    this.release = frame?.hold() ?? null;
    last?.();
  }

  override draw() {
    const { node, frame } = this;
    const picture = this.show(frame ? (this.gray ? grayOf(frame) : frame.texture) : Texture.EMPTY);
    picture.visible = !!frame;
    picture.tint = node.color;
    picture.position.set(-node.width * node.anchorX, -node.height * (1 - node.anchorY));
    if (this.mode !== 'cover') return;
    picture.x += (node.width - picture.width) / 2;
    picture.y += (node.height - picture.height) / 2;
  }

  private show(texture: Texture) {
    const { width, height } = this.node;
    switch (this.mode) {
      case 'filled': {
        const picture = this.use(FilledPicture, () => new FilledPicture());
        picture.show(texture, width, height, this.fillFrom, this.fill);
        return picture;
      }
      case 'tiled': {
        const picture = this.use(TilingSprite, () => new TilingSprite());
        picture.texture = texture;
        picture.setSize(width, height);
        picture.tilePosition.set(this.tileX * texture.width, this.tileY * texture.height);
        return picture;
      }
      case 'sliced': {
        const picture = this.use(NineSliceSprite, () => new NineSliceSprite(texture));
        const { left = 0, right = 0, top = 0, bottom = 0 } = texture.defaultBorders ?? {};
        Object.assign(picture, { texture, leftWidth: left, rightWidth: right, topHeight: top, bottomHeight: bottom });
        picture.setSize(width, height);
        return picture;
      }
      case 'cover':
      case 'simple': {
        const picture = this.use(Picture, () => new Picture());
        const scale = Math.max(width / texture.width, height / texture.height);
        picture.texture = texture;
        if (this.mode === 'simple') picture.setSize(width, height);
        else picture.setSize(texture.width * scale, texture.height * scale);
        return picture;
      }
    }
  }

  /** The drawn thing, made anew only when the mode asks for another kind. */
  private use<T extends NonNullable<typeof this.picture>>(
    kind: abstract new (...args: never[]) => T,
    make: () => T,
  ): T {
    if (this.picture instanceof kind) return this.picture;
    this.picture?.destroy();
    const picture = make();
    this.picture = picture;
    this.node.addLook(picture);
    return picture;
  }

  override onDisable() {
    if (this.picture && !this.enabled) this.picture.visible = false;
  }

  override onCleanup() {
    this.hold(null);
  }

  override end() {
    super.end();
    this.hold(null);
    this.picture?.destroy();
    this.picture = null;
  }
}
looks(Sprite, {
  frame: null,
  mode: 'simple',
  ownSize: false,
  fill: 1,
  fillFrom: 'left',
  tileX: 0,
  tileY: 0,
  gray: false,
});
