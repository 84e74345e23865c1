import { insist } from '../core/loading/insist';
import { loadSpriteFrame } from '../core/zorv';
import { instantiate, type Node, type Prefab, Skeleton, Sprite, type TouchEvent } from '../engine';
import { entranceAt } from '../locks/entrances';
import { playerLevel } from '../net/UserSystem';
import { ActionRing } from './ActionRing';
import { goThrough, isOpen } from './enter';
import { PageSet } from './PageSet';

const LEVELS_PER_ROAD = 5;
const LAST_ROAD = 9;

/** The parts of a place: the figure, and the building behind it. */
const GROUPS = ['npc', 'building'] as const;
type Group = (typeof GROUPS)[number];

/** One place of the home wheel, with its building, its figure and the screens that they open. */
export class Page {
  mRoot: Node | null = null;
  private ring: ActionRing | null = null;
  private gone = false;
  /** Resolves when the page has been loaded. */
  readonly ready: Promise<void>;

  /** A page without a parent is added to the wheel later, when the wheel turns to it. */
  constructor(
    readonly mIndex: number,
    parent: Node | null,
  ) {
    this.ready = new Promise((done) => {
      // The wheel cannot turn until all pages are loaded, so loading is repeated until it succeeds.
      insist(`widget/${this.row.resName}`, 'prefab', (prefab) => {
        if (!this.gone) this.build(prefab, parent);
        done();
      });
    });
  }

  private build(prefab: Prefab, parent: Node | null) {
    const root = instantiate(prefab);
    root.name = `page${this.mIndex}`;
    this.mRoot = root;
    parent?.addChild(root);
    this.standUp();
    this.updateRoadGround();
  }

  private get row() {
    return PageSet[this.mIndex]!;
  }

  private skeleton(group: Group, name: string) {
    return this.mRoot?.at(`${group}.${name}`)?.getComponent(Skeleton) ?? null;
  }

  private standUp() {
    const { building, npc } = this.row;
    this.skeleton('building', building.name)?.node.setPosition(building.x, building.y);
    if (!npc) return;
    const figure = this.skeleton('npc', npc.name);
    figure?.node.setPosition(npc.x, npc.y);
    figure?.setAnimation(0, 'idle', true);
    if (npc.actionNode) this.ring = this.mRoot?.at('npc.ActionNode')?.getComponent(ActionRing) ?? null;
  }

  set shown(shown: boolean) {
    if (this.mRoot) this.mRoot.active = shown;
  }

  destroy() {
    this.gone = true;
    this.mRoot?.destroy();
    this.mRoot = null;
  }

  /** Plays the building's entrance when the page comes to the top. */
  playEnterAnimation() {
    const building = this.skeleton('building', this.row.building.name);
    building?.setMix('ruchang', 'idle', 0.01);
    building?.setAnimation(0, 'ruchang', false);
    building?.setAnimation(1, 'idle', true);
  }

  /** Shows a better road in front of the mine at higher levels of the player. */
  private updateRoadGround() {
    if (this.mIndex) return;
    const level = playerLevel();
    const band = Math.min(LAST_ROAD, Math.ceil(level / LEVELS_PER_ROAD));
    loadSpriteFrame(`texture/road${band <= 2 ? 1 : band}`, (frame) => {
      const road = this.mRoot?.child('road')?.getComponent(Sprite);
      if (road && frame) road.frame = frame;
    });
  }

  // Taps

  /**
   * Passes a tap to what lies in front of the heroes: the figure, and the smith's buttons. Returns true when it hit
   * one.
   */
  tapFront(touch: TouchEvent) {
    return !!this.ring?.click(touch) || (this.hits('npc', touch) && this.onClick(touch));
  }

  /** Passes a tap to the figure and the building. Returns true when it hit one. */
  onClick(touch: TouchEvent) {
    const group = GROUPS.find((place) => this.hits(place, touch));
    if (!group || !this.mRoot) return false;
    const way = entranceAt(`${this.mRoot.name}/${group}/hittest`);
    if (way) goThrough(way);
    else if (group === 'npc') this.ring?.toggle();
    else this.tellLock();
    return true;
  }

  /** Shows when the shop opens, if it is locked. Later only the merchant in front of the building reacts to taps. */
  private tellLock() {
    const seller = entranceAt(`${this.mRoot?.name}/npc/hittest`);
    if (seller) isOpen(seller);
  }

  /** Whether a tap hits a figure or a building. If there is a node "hittest" beside it, that one is used. */
  private hits(group: Group, { location }: TouchEvent) {
    const place = this.mRoot?.child(group);
    const name = this.row[group]?.name;
    return !!name && !!(place?.child('hittest') ?? place?.child(name))?.contains(location);
  }
}
