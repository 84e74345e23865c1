import { service } from '../core/service';
import { CharacterType } from '../core/tables/Enum';
import { User_base } from '../core/tables/User_base';
import { loadResource } from '../core/zorv';
import { loadedAsset, Node, Skeleton, type SkeletonSource, type Vec } from '../engine';
import type { HeroRecord, OtherUserHero } from '../net/records';
import type { User } from '../net/User';
import { Charactar } from './Charactar';
import type { CharactarComponent } from './CharactarComponent';
import { Charactars } from './Charactars';
import { powers } from './PowersVector';
import { type SpineRow, Spines } from './Spines';
import { type FigureFile, Timeline, timingsOf } from './Timeline';

/** The components in the order in which they are added, since each needs those before. */
const GROWN = ['EquComponent', 'PropertyPoints', 'SkillComponent', 'TalentComponent'] as const;
const TAP_BOX = { width: 600, height: 800, x: 10, y: 350 };

/** The archetype of a record: a woman for 2, and a man for anything else. */
const archetypeOf = (record: Partial<HeroRecord>) => (record.hid === 2 ? 2 : 1);

const pathOf = (spine: string) => `spines/${spine}`;

/**
 * Makes the figures of heroes and monsters, and reuses those that are given back. When only the file of a skeleton is
 * loaded, not the skeleton itself, the figure has a timeline and is not drawn.
 */
export class SpineCreator {
  static readonly share = service(() => new SpineCreator());

  mFreeHeros: Charactar[] = [];
  mFreeMonsters: Charactar[] = [];

  /** Ends the pooled figures; those in use are left alone. */
  destroy() {
    for (const figure of [...this.mFreeMonsters, ...this.mFreeHeros]) figure.node.destroy();
    this.mFreeMonsters = [];
    this.mFreeHeros = [];
  }

  // Plain skeletons

  findSpineData(name: string): SpineRow | null {
    return Object.hasOwn(Spines, name) ? Spines[name]! : null;
  }

  getSpineNode() {
    const node = new Node();
    node.addComponent(Skeleton);
    return node;
  }

  /** The skeleton must be loaded. */
  alloc(name: string, parent: Node, position?: Vec | null, factor = 1) {
    const node = this.getSpineNode();
    const row = this.findSpineData(name);
    const skeleton = node.getComponent(Skeleton)!;
    skeleton.source = loadedAsset('skeleton', pathOf(name));
    node.name = name;
    node.tag = row?.spineId ?? 0;
    node.scale = (row?.scale ?? 1) * factor;
    if (position) node.setPosition(position.x, position.y);
    if (row?.ani) skeleton.setAnimation(0, row.ani, true);
    return parent.addChild(node);
  }

  /** Neither callback runs when the parent has gone meanwhile. */
  allocAsync(
    name: string,
    parent: Node,
    position?: Vec | null,
    factor?: number,
    done?: (node: Node) => void,
    failed?: () => void,
  ) {
    loadResource(pathOf(name), 'skeleton', 10, (source) => {
      if (!parent.valid) return;
      if (!source) return failed?.();
      const node = this.alloc(name, parent, position, factor);
      done?.(node);
    });
  }

  /** A skeleton that can be dressed without touching any other figure; null while the archetype's is not loaded. */
  createHeroSpine(archetype: number): SkeletonSource | null {
    const spine = Charactars[archetype]?.spine;
    return (spine && loadedAsset('skeleton', pathOf(spine))?.copy()) || null;
  }

  // Figures

  /** A figure at rest, from the pool if it has one that fits. */
  allocCharacter(
    parent: Node,
    archetype: number,
    isHero: boolean,
    pool: Charactar[] = [],
    callback?: ((figure: Charactar, spine: string) => void) | null,
    displayOnly = false,
  ) {
    const row = Charactars[archetype];
    if (!row) throw new Error(`no archetype ${archetype}`);
    const place = isHero ? pool.findIndex(({ HeroId }) => HeroId === archetype) : pool.length - 1;
    const figure = (place >= 0 && pool.splice(place, 1)[0]) || this.getSpineNode().addComponent(Charactar);
    const { node } = figure;
    parent.addChild(node);
    this.embody(figure, archetype, isHero);
    const { scale, spineId } = Spines[row.spine]!;
    Object.assign(node, { name: row.spine, tag: spineId, scale });
    node.setPosition(0, 0);
    if (!displayOnly) for (const { key } of powers) figure.setProperty(`base_${key}`, row[key]);
    callback?.(figure, row.spine);
    return figure;
  }

  /** Gives a figure its skeleton. Heroes get one of their own, since their pictures are replaced. */
  private embody(figure: Charactar, archetype: number, isHero: boolean) {
    const path = pathOf(Charactars[archetype]!.spine);
    const skeleton = figure.node.getComponent(Skeleton)!;
    const file = loadedAsset('json', path) as FigureFile | null;
    if (!isHero) skeleton.source = loadedAsset('skeleton', path);
    else if (!skeleton.source || figure.HeroId !== archetype) skeleton.source = this.createHeroSpine(archetype);
    if (isHero) figure.HeroId = archetype;
    if (!skeleton.source && file) figure.keepTime(new Timeline(timingsOf(file)));
    const animator = figure.spine()!;
    animator.reset();
    animator.timeScale = 1;
    animator.setAnimation(0, 'idle', true);
  }

  /** A hero of the home scene or of a list. `user` is the player to whom it belongs. */
  createHero(record: Partial<HeroRecord>, parent: Node, user?: Pick<User, 'contentBy'> | null, noHitTest = false) {
    const figure = this.allocCharacter(parent, archetypeOf(record), true, this.mFreeHeros);
    describe(figure, record);
    figure.setProperty('combat_power', record.ft ?? 0);
    if (user) {
      figure.setProperty('castle_level', user.contentBy(User_base.castle_level));
      figure.setProperty('castle_component', user.contentBy(User_base.castle_component));
    }
    figure.updateSpine();
    for (const name of GROWN) figure.addComponent(name, record);
    for (const name of ['PropsResolver', 'Avatar', 'Behavior'] as const) figure.addComponent(name);
    if (!noHitTest && !figure.node.child('hittest')) {
      const box = figure.node.addChild(new Node('hittest'));
      box.setSize(TAP_BOX.width, TAP_BOX.height);
      box.setPosition(TAP_BOX.x, TAP_BOX.y);
    }
    return figure;
  }

  /** A copy of a hero, by default of the player's own, for display or for a fight. */
  createClonedHero(parent: Node, source: Charactar | null = Charactar.main, displayOnly = false) {
    const archetype = source?.propertyByName('id') ?? 1;
    const figure = this.allocCharacter(parent, archetype, true, this.mFreeHeros);
    source?.copyPropsTo(figure);
    figure.setProperty('character_type', CharacterType.Hero);
    figure.updateSpine();
    const names = displayOnly
      ? (['EquComponent', 'Avatar'] as const)
      : ([...GROWN, 'PropsResolver', 'Avatar', 'Wrestle'] as const);
    for (const name of names) {
      const copy: CharactarComponent = figure.addComponent(name);
      const original: CharactarComponent | undefined = source?.componentByName(name);
      original?.copyPropsTo?.(copy);
    }
    if (displayOnly) figure.resemble(source);
    return figure;
  }

  /** Another player's hero, for display or for a fight. */
  createHeroByData(
    record: Partial<HeroRecord>,
    parent: Node,
    owner?: Pick<OtherUserHero, 'ca' | 'ps'> | null,
    displayOnly = false,
  ) {
    const figure = this.allocCharacter(parent, archetypeOf(record), true, this.mFreeHeros, null, displayOnly);
    if (displayOnly) {
      figure.setProperty('id', archetypeOf(record));
      figure.setProperty('character_type', CharacterType.Hero);
    } else {
      describe(figure, record);
      if (owner) {
        figure.setProperty('castle_level', owner.ca);
        figure.setProperty('castle_component', owner.ps);
      }
    }
    figure.updateSpine();
    for (const name of GROWN) figure.addComponent(name, record);
    for (const name of ['PropsResolver', 'Avatar'] as const) figure.addComponent(name);
    if (!displayOnly) figure.addComponent('Wrestle');
    return figure;
  }

  createWrestleMonster({ hid }: { hid: number }, parent: Node, onSpine?: (spine: string) => void) {
    const figure = this.allocCharacter(parent, hid, false, this.mFreeMonsters, (_, spine) => onSpine?.(spine));
    figure.setProperty('id', hid);
    figure.setProperty('name', `TID_MONSTER_${hid}`);
    figure.setProperty('character_type', CharacterType.Monster);
    figure.updateSpine();
    figure.addComponent('PropsResolver');
    figure.addComponent('Wrestle');
    return figure;
  }

  freeHero(figure: Charactar | null | undefined) {
    free(figure, this.mFreeHeros);
  }
  freeMonster(figure: Charactar | null | undefined) {
    free(figure, this.mFreeMonsters);
  }
}

/** Puts a figure back into its pool, unless it was destroyed or is there already. */
function free(figure: Charactar | null | undefined, pool: Charactar[]) {
  if (!figure?.valid || pool.includes(figure)) return;
  figure.clearOnFree();
  pool.push(figure);
}

function describe(figure: Charactar, record: Partial<HeroRecord>) {
  figure.setProperty('id', archetypeOf(record));
  figure.setProperty('character_type', CharacterType.Hero);
  figure.setProperty('lv', record.lv ?? 0);
  figure.setProperty('exp', record.exp ?? 0);
  if (record.na) figure.setProperty('name', record.na);
}
