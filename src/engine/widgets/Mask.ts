import { AlphaMask, type Container, Mesh, MeshGeometry, Sprite as Picture, StencilMask, Texture } from 'pixi.js';
// Cutting along the edges of a picture is a filter.
import 'pixi.js/filters';
import type { SpriteFrame } from '../frames';
import { Look, looks } from './Look';

/** Shows the children only inside the node's box, or inside a picture. */
export class Mask extends Look {
  declare shape: 'box' | 'ellipse' | SpriteFrame;

  private cover: Container | null = null;
  private effect: StencilMask | AlphaMask | null = null;
  private covered: typeof this.shape | null = null;

  override draw() {
    const { node, shape } = this;
    if (shape !== this.covered) this.use(shape);
    const { width, height } = node;
    const cover = this.cover!;
    cover.position.set(-width * node.anchorX, -height * (1 - node.anchorY));
    // A picture has its own size; the other covers are one unit wide and high.
    const size = shape === 'box' || shape === 'ellipse' ? { width: 1, height: 1 } : shape;
    cover.scale.set(width / size.width, height / size.height);
  }

  private use(shape: typeof this.shape) {
    this.uncover();
    this.covered = shape;
    const cover = shape === 'ellipse' ? disc() : new Picture(shape === 'box' ? Texture.WHITE : shape.texture);
    const isPicture = shape !== 'box' && shape !== 'ellipse';
    // Cutting along a straight or round edge is far cheaper than by a picture's soft one.
    this.effect = isPicture ? new AlphaMask({ mask: cover }) : new StencilMask({ mask: cover });
    this.cover = this.node.addLook(cover);
    if (isPicture) this.node.view.setMask({ channel: 'alpha' });
    this.node.view.addEffect(this.effect);
  }

  private uncover() {
    if (this.effect) this.node.view.removeEffect(this.effect);
    this.cover?.destroy();
    this.effect = null;
    this.cover = null;
    this.covered = null;
  }

  override onEnable() {
    super.onEnable();
    this.node.clipsTouches = true;
  }

  override onDisable() {
    this.node.clipsTouches = false;
    if (!this.enabled) this.uncover();
  }

  override end() {
    super.end();
    this.uncover();
  }
}
looks(Mask, { shape: 'box' });

const CORNERS = 48;

/** A round plate in the unit square. */
function disc() {
  const positions = new Float32Array(CORNERS * 2);
  const indices: number[] = [];
  for (let i = 0; i < CORNERS; i++) {
    const angle = (i / CORNERS) * 2 * Math.PI;
    positions.set([0.5 + Math.cos(angle) / 2, 0.5 + Math.sin(angle) / 2], i * 2);
    if (i > 1) indices.push(0, i - 1, i);
  }
  const uvs = new Float32Array(CORNERS * 2);
  return new Mesh({ geometry: new MeshGeometry({ positions, uvs, indices: new Uint32Array(indices) }) });
}
