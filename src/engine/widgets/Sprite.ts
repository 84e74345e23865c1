import { NineSliceSprite, Sprite as Picture, Texture, TilingSprite } from 'pixi.js';
import type { SpriteFrame } from '../frames';
import { grayOf } from '../gray';
import type { Size } from '../place';
import { FilledPicture, type FillFrom } from './FilledPicture';
import { Look, looks } from './Look';

type Drawn = Picture | NineSliceSprite | TilingSprite | FilledPicture;

const KINDS = {
  simple: Picture,
  cover: Picture,
  sliced: NineSliceSprite,
  tiled: TilingSprite,
  filled: FilledPicture,
} as const;

/** Shows a picture in the node's box. */
export class Sprite extends Look {
  declare frame: SpriteFrame | null;
  /**
   * "sliced" stretches only the middle, by the borders that the atlas gives; "cover" keeps the picture's shape and
   * covers the whole box, so it can reach out of it.
   */
  declare mode: keyof typeof KINDS;
  /** The node takes the size of each new picture. */
  declare ownSize: boolean;
  /** For "filled": which part shows, 0 to 1, and from where. */
  declare fill: number;
  declare fillFrom: FillFrom;
  /** For "tiled": how far the pattern has moved to the right and down, in whole pictures. */
  declare tileX: number;
  declare tileY: number;
  /** Shown without colour, as on a button that cannot be pressed. */
  declare gray: boolean;

  private picture: Drawn | null = null;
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
    const { node, frame, mode } = this;
    const texture = frame ? (this.gray ? grayOf(frame) : frame.texture) : Texture.EMPTY;
    const box = mode === 'cover' ? coverOf(texture, node) : node;
    const x = (node.width - box.width) / 2 - node.width * node.anchorX;
    const y = (node.height - box.height) / 2 - node.height * (1 - node.anchorY);
    const isPlain = mode === 'simple' || mode === 'cover';
    // The node's own view can draw it. With a colour it cannot, since that would tint the children too.
    if (frame && isPlain && node.color === 0xffffff) {
      this.drop();
      node.view.show(texture, x, y, box.width, box.height);
      return;
    }
    node.view.hide();
    if (!frame) return this.drop();
    const picture = this.show(texture, box);
    picture.tint = node.color;
    picture.position.set(x, y);
  }

  private show(texture: Texture, { width, height }: Size): Drawn {
    const picture = this.use(KINDS[this.mode]);
    if (picture instanceof FilledPicture) {
      picture.show(texture, width, height, this.fillFrom, this.fill);
      return picture;
    }
    picture.texture = texture;
    picture.setSize(width, height);
    if (picture instanceof NineSliceSprite) {
      const { left = 0, right = 0, top = 0, bottom = 0 } = texture.defaultBorders ?? {};
      Object.assign(picture, { leftWidth: left, rightWidth: right, topHeight: top, bottomHeight: bottom });
    }
    if (picture instanceof TilingSprite) {
      picture.tilePosition.set(this.tileX * texture.width, this.tileY * texture.height);
    }
    return picture;
  }

  /** What is drawn, made anew only when the mode asks for another kind. */
  private use(kind: new (options: { texture: Texture }) => Drawn): Drawn {
    if (this.picture instanceof kind) return this.picture;
    this.drop();
    this.picture = this.node.addLook(new kind({ texture: Texture.EMPTY }));
    return this.picture;
  }

  private drop() {
    this.picture?.destroy();
    this.picture = null;
  }

  override onDisable() {
    if (this.enabled) return;
    this.node.view.hide();
    this.drop();
  }

  override onCleanup() {
    this.hold(null);
  }

  override end() {
    super.end();
    this.hold(null);
    this.drop();
  }
}

/** The size in which a picture of its own shape covers a box. */
function coverOf({ width, height }: Texture, box: Size): Size {
  const scale = Math.max(box.width / width, box.height / height);
  return { width: width * scale, height: height * scale };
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
