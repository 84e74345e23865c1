import { Mesh, MeshGeometry, type Texture } from 'pixi.js';
import { drawnPart } from '../View';

/** The edge from which a picture fills; "clock" fills it clockwise from the top. */
export type FillFrom = 'left' | 'right' | 'bottom' | 'top' | 'clock';

/** Up to five triangles round the first corner. */
const CORNERS = 7;
const FAN = new Uint32Array([0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6]);

type Corner = readonly [x: number, y: number];

/** Where the hand of a clock meets the edge of the unit square, `turn` rounds after the top. */
function edgeAt(turn: number): Corner {
  const x = Math.sin(turn * 2 * Math.PI);
  const y = -Math.cos(turn * 2 * Math.PI);
  const reach = 2 * Math.max(Math.abs(x), Math.abs(y));
  return [0.5 + x / reach, 0.5 + y / reach];
}

/** The corners of the shown part in the unit square, from the upper left. */
function cornersOf(from: FillFrom, amount: number): Corner[] {
  const rest = 1 - amount;
  const box = (left: number, top: number, right: number, bottom: number): Corner[] => [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ];
  switch (from) {
    case 'left':
      return box(0, 0, amount, 1);
    case 'right':
      return box(rest, 0, 1, 1);
    case 'top':
      return box(0, 0, 1, amount);
    case 'bottom':
      return box(0, rest, 1, 1);
    case 'clock':
      return [[0.5, 0.5], ...[0, 1 / 8, 3 / 8, 5 / 8, 7 / 8, 1].map((turn) => edgeAt(Math.min(turn, amount)))];
  }
}

/** A part of a picture, cut off straight or like a slice of a cake. */
export class FilledPicture extends Mesh<MeshGeometry> {
  constructor() {
    const empty = () => new Float32Array(CORNERS * 2);
    super({ geometry: new MeshGeometry({ positions: empty(), uvs: empty(), indices: FAN }) });
  }

  show(texture: Texture, width: number, height: number, from: FillFrom, amount: number) {
    this.texture = texture;
    const corners = cornersOf(from, Math.min(1, Math.max(0, amount)));
    const { orig } = texture;
    const drawn = drawnPart(texture);
    const [left, top] = [drawn.x / orig.width, drawn.y / orig.height];
    const [right, bottom] = [left + drawn.width / orig.width, top + drawn.height / orig.height];
    const positions = new Float32Array(CORNERS * 2);
    const uvs = new Float32Array(CORNERS * 2);
    for (let i = 0; i < CORNERS; i++) {
      const [x, y] = corners[Math.min(i, corners.length - 1)]!;
      const u = Math.min(right, Math.max(left, x));
      const v = Math.min(bottom, Math.max(top, y));
      positions.set([u * width, v * height], i * 2);
      uvs.set([u, v], i * 2);
    }
    this.geometry.positions = positions;
    this.geometry.uvs = uvs;
  }
}
