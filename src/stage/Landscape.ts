import { awaitPicture, loadSpriteFrame } from '../core/zorv';
import { Component, loadAsset, Node, Sprite, type SpriteAtlas, type SpriteFrame } from '../engine';
import { darkness } from '../home/Nightfall';
import { host } from '../host/host';
import { chapterOf } from './Chapters';
import { crest, DENSITY, HILLS, type Land, landAt, STRIP } from './Lands';
import type { StageRow } from './Stages';

/** What is seen of a strip, and how far things reach over its edges. */
const BEYOND = 320;

/** How things stand on a strip. */
interface Row {
  /** As large as they were drawn, or how much of that. */
  size: number;
  /** Design units that are at least free from one to the next. */
  apart: number;
  /** Below the strip's upper edge. */
  foot: number;
  /** How far the ground rises and falls. */
  rise: number;
}

const MEADOW = { foot: HILLS.top + 6, rise: HILLS.rise };
const HORIZON: Row = { ...MEADOW, size: 0.5, apart: 150 };
const SIGHTS: Row = { ...MEADOW, size: 1, apart: 20 };
const VERGE: Row = { size: 0.62, apart: 90, foot: 22, rise: 0 };
const NEAR: Row = { size: 0.9, apart: 130, foot: 118, rise: 0 };

/** These stand far behind all else, and are larger. */
const FAR: Readonly<Record<string, number>> = {
  ...{ mountain: 2.1, crag: 1.9, keep: 1.3, pyramid: 1.5, mesa: 1.5, redMesa: 1.5, arch: 1.3, dune: 1.6, redDune: 1.6 },
  ...{ peak: 2, volcano: 1.8, ashPeak: 2, temple: 1.3, palace: 1.3, city: 1.4, gate: 1.3 },
};

/** Spreads numbers evenly, and looks as if by chance. */
const scattered = (index: number, by: number) => (index * by) % 1;

/** Things come by anew after so much of the road. */
const ROUND = 2 * STRIP;

/** Things that go by with the strip that they stand on. */
class Procession {
  private things: { node: Node; at: number }[] = [];
  private readonly root = new Node('things');
  private last: number;
  private way: number;

  constructor(private readonly strip: Sprite) {
    this.last = this.way = strip.tileX;
    strip.node.addChild(this.root);
  }

  /** As many as have room, in their order. */
  fill(atlas: SpriteAtlas, words: string, row: Row) {
    this.root.destroyAllChildren();
    const frames = words.split(' ').map((name) => atlas.frame(name)!);
    const widths: { frame: SpriteFrame; size: number; width: number }[] = [];
    let free = ROUND;
    for (let i = 0; ; i++) {
      const frame = frames[i % frames.length]!;
      const far = row === HORIZON ? (FAR[frame.name] ?? 1) : 1;
      const size = row.size * far * (0.9 + 0.2 * scattered(i, 0.382));
      const width = (frame.width / DENSITY) * size + row.apart;
      if (free < width) break;
      free -= width;
      widths.push({ frame, size, width });
    }
    let from = 0;
    this.things = widths.map(({ frame, size, width }, i) => {
      const room = width + free / widths.length;
      const at = from + room / 2 + (room - width + row.apart) * 0.5 * (scattered(i, 0.618) - 0.5);
      from += room;
      return { node: this.stand(frame, at, size, row), at };
    });
    this.place();
  }

  private stand(frame: SpriteFrame, at: number, size: number, { foot, rise }: Row) {
    const node = new Node(frame.name);
    node.setAnchor(0.5, 0);
    // The strip shows its picture, and all that stands there, at twice its size.
    node.scale = size / DENSITY / 2;
    node.y = (rise * crest((at / STRIP) % 1) - foot) / 2;
    node.addComponent(Sprite, { frame, ownSize: true });
    return this.root.addChild(node);
  }

  follow() {
    const { tileX } = this.strip;
    if (tileX === this.last) return;
    const moved = tileX - this.last;
    this.last = tileX;
    // After a whole picture it begins anew.
    this.way += moved - Math.round(moved);
    this.place();
  }

  private place() {
    const edge = this.strip.node.width / 2;
    for (const { node, at } of this.things) {
      const passed = (((at + this.way * STRIP + BEYOND) % ROUND) + ROUND) % ROUND;
      node.x = (passed - BEYOND) / 2 - edge;
    }
  }
}

/** What the night leaves of the colours of the land, and of the sky. */
const NIGHT = { land: 0xa6b0ea, sky: 0x5064b0 };

/** White, or as much of a colour. */
function blend(colour: number, share: number) {
  const part = (shift: number) => Math.round(255 - (255 - ((colour >> shift) & 255)) * share) << shift;
  return part(16) | part(8) | part(0);
}

/** Shows the land through which a stage leads. */
export class Landscape extends Component {
  /** The sky. */
  bg!: Node;
  background!: Sprite;
  scenery!: Sprite;
  road!: Sprite;
  foreground!: Sprite;

  private processions: Procession[] = [];

  override onLoad() {
    this.processions = this.strips.map((strip) => new Procession(strip));
    this.schedule(() => this.shine(), 60);
  }
  override onEnable() {
    this.shine();
  }
  override update() {
    for (const procession of this.processions) procession.follow();
  }

  private get strips() {
    return [this.background, this.scenery, this.road, this.foreground];
  }

  show({ id, images }: Pick<StageRow, 'id' | 'images'>) {
    const land = landAt(id);
    loadSpriteFrame(`texture/${images[0]!.replace('.png', '')}`, awaitPicture(this.bg));
    const colours = [land.far, land.beside, land.road, land.beside];
    for (const [i, strip] of this.strips.entries()) strip.node.color = colours[i]!;
    loadAsset('atlas', `texture/land_${chapterOf(id)}`, (_, atlas) => {
      if (atlas && this.valid) this.fill(atlas, land);
    });
  }

  private fill(atlas: SpriteAtlas, { horizon, sights, verge }: Land) {
    const rows = [
      [horizon, HORIZON],
      [sights, SIGHTS],
      [verge, VERGE],
      [verge, NEAR],
    ] as const;
    for (const [i, procession] of this.processions.entries()) procession.fill(atlas, ...rows[i]!);
  }

  /** It gets dark where the player is. */
  private shine() {
    const now = new Date(host.now());
    const dark = darkness(now.getHours() + now.getMinutes() / 60);
    this.bg.color = blend(NIGHT.sky, dark);
    for (const strip of this.strips) strip.node.light = blend(NIGHT.land, dark);
  }
}
