import { Node, Sprite, type SpriteAtlas, type SpriteFrame } from '../engine';
import { crest, DENSITY, STRIP } from './Lands';

/** The visible width of a strip, and how far things reach over its edges. */
const BEYOND = 320;

/** The sizes and distances of things on a strip. */
export interface Row {
  /** The scale of the things. */
  size: number;
  /** The least free design units between two things. */
  apart: number;
  /** The scale of larger things. */
  larger?: Readonly<Record<string, number>>;
  /** The place of the first thing, which is then in sight from the start. */
  first?: number;
  /** Below the strip's upper edge. */
  foot: number;
  /** How far the ground rises and falls. */
  rise: number;
}

/** Evenly spread numbers below 1 that look random. */
export const scattered = (index: number, by: number) => (index * by) % 1;

/** The height of a mill's sails in its picture. */
const HUB = 262;

/** Things that shine, and so stay bright at night. */
const SHINING = new Set('flame flames volcano lamp lantern lanterns ember forge bolt vent gate'.split(' '));

/** Things come again after so much of the road. */
const ROUND = 2 * STRIP;

/** Things that move with the strip on which they stand. */
export class Procession {
  private things: { node: Node; at: number }[] = [];
  private readonly root = new Node('things');
  private readonly shining = new Node('shining');
  /** Sails of mills. */
  private wheels: Node[] = [];
  private last: number;
  private way: number;

  constructor(private readonly strip: Sprite) {
    this.last = this.way = strip.tileX;
    for (const root of [this.root, this.shining]) strip.node.addChild(root);
  }

  /** The colour of the daylight or moonlight. */
  set light(value: number) {
    this.root.light = value;
  }

  /** Puts as many things on the strip as have room, in their order. */
  fill(atlas: SpriteAtlas, words: string, row: Row, grass: number) {
    for (const root of [this.root, this.shining]) root.destroyAllChildren();
    this.wheels = [];
    const frames = words.split(' ').flatMap((name) => atlas.frame(name) ?? []);
    const widths: { frame: SpriteFrame; size: number; width: number }[] = [];
    let free = ROUND;
    for (let i = 0; frames.length; i++) {
      const frame = frames[i % frames.length]!;
      const size = row.size * (row.larger?.[frame.name] ?? 1) * (0.9 + 0.2 * scattered(i, 0.382));
      const width = (frame.width / DENSITY) * size + row.apart;
      if (free < width) break;
      free -= width;
      widths.push({ frame, size, width });
    }
    const spare = free / widths.length;
    let from = (row.first ?? 0) + ROUND - ((widths[0]?.width ?? 0) + spare) / 2;
    this.things = widths.map(({ frame, size, width }, i) => {
      const room = width + spare;
      const at = (from + room / 2 + (spare + row.apart) * 0.5 * scattered(i, 0.618)) % ROUND;
      from += room;
      const node = this.stand(frame, at, size, row);
      if (frame.name === 'grass') node.color = grass;
      if (frame.name === 'mill') this.turn(node, atlas.frame('sails'));
      return { node, at };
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
    return (SHINING.has(frame.name) ? this.shining : this.root).addChild(node);
  }

  private turn(mill: Node, frame: SpriteFrame | null) {
    const sails = new Node('sails');
    sails.y = HUB * DENSITY;
    sails.rotation = 24 * this.wheels.length;
    sails.addComponent(Sprite, { frame, ownSize: true });
    mill.addChild(sails);
    this.wheels.push(sails);
  }

  follow(dt: number) {
    for (const wheel of this.wheels) wheel.rotation = (wheel.rotation + 24 * dt) % 360;
    const { tileX } = this.strip;
    if (tileX === this.last) return;
    const moved = tileX - this.last;
    this.last = tileX;
    // `tileX` starts again after a whole picture.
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
