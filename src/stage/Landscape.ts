/*
 * Dresses the scene of a stage: sky, four strips of land with things on them, particles in the
 * air, and light that follows the time of day. Showing a stage picks its land and starts the
 * loads; once the chapter's atlas arrives, the strips are filled and the light is set again. The
 * light is also renewed at intervals and on enabling, so it has to cope with a land or an atlas
 * that is not there yet. Strips, processions, rows and colours are matched by index and must keep
 * one order.
 */
import { awaitPicture, loadResource, loadSpriteFrame } from '../core/zorv';
import {
  Component,
  loadAsset,
  type Node,
  type Particles,
  type Skeleton,
  type Sprite,
  type SpriteAtlas,
} from '../engine';
import { blend, darkNow, starlight } from '../home/Nightfall';
import { airs } from './airs';
import { Castles } from './Castles';
import { CastlesNew } from './CastlesNew';
import { chapterOf } from './Chapters';
import { HILLS, type Land, Lands } from './Lands';
import { NIGHT, seen, strew } from './night';
import { Procession, type Row } from './Procession';
import type { StageRow } from './Stages';

/** The scale of things on the horizon that are larger than others. */
const FAR: Readonly<Record<string, number>> = {
  ...{ mountain: 2.1, crag: 1.9, keep: 1.3, pyramid: 1.5, mesa: 1.5, redMesa: 1.5, arch: 1.3, dune: 1.6, redDune: 1.6 },
  ...{ peak: 2, volcano: 1.8, ashPeak: 2, temple: 1.3, palace: 1.3, city: 1.4, gate: 1.3 },
};

/**
 * Taken from the picture of the meadow, so that things follow its hills: the foot is 62 + 6 = 68,
 * the rise 44.
 */
const MEADOW = { foot: HILLS.top + 6, rise: HILLS.rise };
const HORIZON: Row = { ...MEADOW, size: 0.5, apart: 150, larger: FAR, first: 640 };
const SIGHTS: Row = { ...MEADOW, size: 1, apart: 20, first: 390 };
const VERGE: Row = { size: 0.62, apart: 90, foot: 22, rise: 0 };
const NEAR: Row = { size: 0.9, apart: 130, foot: 118, rise: 0 };

/** The colour of the sun in each sky; other skies have none. */
const SUNS: Readonly<Record<string, number>> = {
  'pve_bg1.png': 0xffe27a,
  'pve_bg2.png': 0xfff0b8,
  'pve_bg3.png': 0xfbfdf0,
  'pve_bg4.png': 0xffd08a,
  'pve_bg5.png': 0xffedb0,
  'pve_bg6.png': 0xfff3d6,
  'pve_bg10.png': 0xffe9a0,
};

/** Shows the land of a stage. */
export class Landscape extends Component {
  /** The sky. */
  bg!: Node;
  /** The sun, or the moon at night. */
  sun!: Sprite;
  /**
   * Stays empty until the first time stars are visible.
   */
  stars!: Node;
  background!: Sprite;
  scenery!: Sprite;
  road!: Sprite;
  foreground!: Sprite;
  air!: Particles;
  /** Only in fights against the lord of a castle: that castle. */
  stronghold!: Skeleton | null;

  /** Set when buttons lie over the lower edge, so that no things are put there. */
  clear = false;

  /**
   * One for each strip, in the same order.
   */
  private processions: Procession[] = [];
  /**
   * Null until the first atlas has arrived; until then sun and stars are left alone.
   */
  private atlas: SpriteAtlas | null = null;
  /**
   * The land asked for last. Its atlas may still be loading.
   */
  private land: Land | null = null;
  /** The sun's colour, where it can be seen. */
  private light: number | undefined;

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

  /**
   * From far to near. The rows in fill and the colours in shine rely on this order.
   */
  private get strips() {
    return [this.background, this.scenery, this.road, this.foreground];
  }

  /**
   * Castle numbers start at 1, so cid 17 takes Lands[16], the first land of the second chapter.
   * There must be a land for the number.
   */
  show({ id, images, cid }: Pick<StageRow, 'id' | 'images' | 'cid'>) {
    const land = Lands[cid - 1]!;
    this.light = SUNS[images[0]!];
    if (CastlesNew[cid]?.sid === id) this.raise(Castles[cid - 1]!.spine);
    loadSpriteFrame(`texture/${images[0]!.replace('.png', '')}`, awaitPicture(this.bg));
    // Stages on the way to one castle share a land, so its strips and things stay as they are.
    if (land === this.land) return;
    this.land = land;
    // Tints the strips at once, without waiting for the atlas.
    this.shine();
    loadSpriteFrame(`texture/${land.lake ? 'water' : 'hills'}`, awaitPicture(this.background.node));
    loadSpriteFrame(`texture/${land.bare ? 'mounds' : 'blades'}`, awaitPicture(this.foreground.node));
    loadAsset('atlas', `texture/land_${chapterOf(id)}`, (_, atlas) => {
      // A late atlas is dropped if this component is gone or another land has been asked for
      // meanwhile.
      if (atlas && this.valid && land === this.land) this.fill(atlas, land);
    });
  }

  private raise(castle: string) {
    const { stronghold } = this;
    if (!stronghold) return;
    loadResource(`spines/${castle}`, 'skeleton', 1, (source) => {
      // The skeleton may have been destroyed during the load.
      if (!source || !stronghold.valid) return;
      stronghold.source = source;
      stronghold.setAnimation(0, 'idle', true);
    });
  }

  private fill(atlas: SpriteAtlas, { horizon, sights, verge, beside, lake, air }: Land) {
    // A lake is flat, so things on the horizon get no rise there. The clear flag is read here, so
    // it must be set before the atlas arrives.
    const rows = [
      [horizon, lake ? { ...HORIZON, rise: 0 } : HORIZON],
      [sights, SIGHTS],
      [verge, VERGE],
      [this.clear ? '' : verge, NEAR],
    ] satisfies [string, Row][];
    const grass = seen(beside, 0xcccccc);
    for (const [i, procession] of this.processions.entries()) procession.fill(atlas, ...rows[i]!, grass);
    // Off first, so that a land without particles does not keep those of the land before.
    this.air.node.active = false;
    if (air) {
      // Picture and colour need their own handling; the other settings are copied onto the
      // particles as they are.
      const { picture, color, ...drift } = airs[air];
      Object.assign(this.air, drift, { frame: atlas.frame(picture) });
      this.air.node.color = color;
      this.air.node.active = true;
    }
    this.atlas = atlas;
    this.shine();
  }

  /** Sets colours, sun and stars by the time of day. */
  private shine() {
    const dark = darkNow();
    this.bg.color = blend(NIGHT.sky, dark);
    const { atlas, land, sun, stars, stronghold } = this;
    const light = blend(NIGHT.land, dark);
    for (const procession of this.processions) procession.light = light;
    if (stronghold) stronghold.node.light = light;
    // Enabling can come before the first stage is shown; sky and castle are lit even then.
    if (!land) return;
    const colours = [land.far, land.beside, land.road, land.beside];
    for (const [i, strip] of this.strips.entries()) strip.node.color = seen(colours[i]!, light);
    if (!atlas) return;
    // The picture changes at 0.5, where the opacity below is 0. At 0.25 it is 255 * 0.5 = 127.5.
    // The moon is white and also shows in skies that have no sun.
    const isNight = dark > 0.5;
    const colour = isNight ? 0xffffff : this.light;
    sun.frame = atlas.frame(isNight ? 'moon' : 'sun');
    sun.node.color = colour ?? 0;
    // Sun and moon share one node, so it fades out and in between them.
    sun.node.opacity = colour ? 255 * Math.abs(2 * dark - 1) : 0;
    stars.opacity = 255 * starlight(dark);
    stars.active = stars.opacity > 0;
    // Strewn once, then kept for later nights.
    if (stars.active && !stars.children.length) strew(stars, atlas.frame('star'));
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    Landscape: Landscape;
  }
}
