import { awaitPicture, loadSpriteFrame } from '../core/zorv';
import { Component, loadAsset, Node, type Particles, Sprite, type SpriteAtlas, type SpriteFrame } from '../engine';
import { blend, darkNow } from '../home/Nightfall';
import { airs } from './airs';
import { chapterOf } from './Chapters';
import { HILLS, type Land, landAt, SUNS } from './Lands';
import { Procession, type Row } from './Procession';
import type { StageRow } from './Stages';

/** These stand far behind all else, and are larger. */
const FAR: Readonly<Record<string, number>> = {
  ...{ mountain: 2.1, crag: 1.9, keep: 1.3, pyramid: 1.5, mesa: 1.5, redMesa: 1.5, arch: 1.3, dune: 1.6, redDune: 1.6 },
  ...{ peak: 2, volcano: 1.8, ashPeak: 2, temple: 1.3, palace: 1.3, city: 1.4, gate: 1.3 },
};

const MEADOW = { foot: HILLS.top + 6, rise: HILLS.rise };
const HORIZON: Row = { ...MEADOW, size: 0.5, apart: 150, larger: FAR };
const SIGHTS: Row = { ...MEADOW, size: 1, apart: 20 };
const VERGE: Row = { size: 0.62, apart: 90, foot: 22, rise: 0 };
const NEAR: Row = { size: 0.9, apart: 130, foot: 118, rise: 0 };

/** What the night leaves of the colours of the land, and of the sky. */
const NIGHT = { land: 0xb6c2ff, sky: 0x5064b0 };
/** As much of the night has come when the stars begin to shine. */
const STARS = 0.4;

/** Of a colour, as much as there is of each part of another one. */
const lit = (colour: number, by: number) =>
  [16, 8, 0].reduce((sum, at) => sum | (Math.round((((colour >> at) & 255) * ((by >> at) & 255)) / 255) << at), 0);

/** Shows the land through which a stage leads. */
export class Landscape extends Component {
  /** The sky. */
  bg!: Node;
  /** At night it is the moon. */
  sun!: Sprite;
  stars!: Node;
  background!: Sprite;
  scenery!: Sprite;
  road!: Sprite;
  foreground!: Sprite;
  air!: Particles;

  /** Buttons lie over its lower edge: nothing stands there. */
  clear = false;

  private processions: Procession[] = [];
  private atlas: SpriteAtlas | null = null;
  private land: Land | null = null;

  override onLoad() {
    this.processions = this.strips.map((strip) => new Procession(strip));
    this.schedule(() => this.shine(), 60);
  }
  override onEnable() {
    this.shine();
  }
  override update(dt: number) {
    for (const procession of this.processions) procession.follow(dt);
  }

  private get strips() {
    return [this.background, this.scenery, this.road, this.foreground];
  }

  show({ id, images }: Pick<StageRow, 'id' | 'images'>) {
    const land = landAt(id);
    loadSpriteFrame(`texture/${images[0]!.replace('.png', '')}`, awaitPicture(this.bg));
    if (land === this.land) return;
    this.land = land;
    const colours = [land.far, land.beside, land.road, land.beside];
    for (const [i, strip] of this.strips.entries()) strip.node.color = colours[i]!;
    loadSpriteFrame(`texture/${land.bare ? 'mounds' : 'blades'}`, awaitPicture(this.foreground.node));
    loadAsset('atlas', `texture/land_${chapterOf(id)}`, (_, atlas) => {
      if (atlas && this.valid && land === this.land) this.fill(atlas, land);
    });
  }

  private fill(atlas: SpriteAtlas, { horizon, sights, verge, beside, air }: Land) {
    const rows = [
      [horizon, HORIZON],
      [sights, SIGHTS],
      [verge, VERGE],
      [this.clear ? '' : verge, NEAR],
    ] satisfies [string, Row][];
    const grass = lit(beside, 0xcccccc);
    for (const [i, procession] of this.processions.entries()) procession.fill(atlas, ...rows[i]!, grass);
    this.air.node.active = false;
    if (air) {
      const { picture, color, ...drift } = airs[air];
      Object.assign(this.air, drift, { frame: atlas.frame(picture) });
      this.air.node.color = color;
      this.air.node.active = true;
    }
    this.atlas = atlas;
    this.shine();
  }

  /** It gets dark where the player is. */
  private shine() {
    const dark = darkNow();
    this.bg.color = blend(NIGHT.sky, dark);
    for (const strip of this.strips) strip.node.light = blend(NIGHT.land, dark);
    const { atlas, land, sun, stars } = this;
    if (!atlas || !land) return;
    const isNight = dark > 0.5;
    const colour = isNight ? 0xffffff : SUNS[land.sky];
    sun.frame = atlas.frame(isNight ? 'moon' : 'sun');
    sun.node.color = colour ?? 0;
    // One goes before the other comes.
    sun.node.opacity = colour ? 255 * Math.abs(2 * dark - 1) : 0;
    stars.active = dark > STARS;
    stars.opacity = (255 * (dark - STARS)) / (1 - STARS);
    if (stars.active && !stars.children.length) strew(stars, atlas.frame('star'));
  }
}

/** Stars all over a node, larger and smaller ones. */
function strew(sky: Node, frame: SpriteFrame | null) {
  for (let i = 1; i <= 40; i++) {
    const star = new Node('star');
    star.setPosition(((i * 0.618) % 1) * sky.width - sky.width / 2, ((i * 0.414) % 1) * sky.height);
    star.scale = 0.7 + ((i * 0.732) % 1) * 1.4;
    star.addComponent(Sprite, { frame, ownSize: true });
    sky.addChild(star);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    Landscape: Landscape;
  }
}
