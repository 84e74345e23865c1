import { type Effect, EffectSystem } from '../battle/EffectSystem';
import type { Fight } from '../battle/Fight';
import { accountService } from '../core/service';
import { type GameEvent, game } from '../core/views/game';
import { loadResource, randomInt } from '../core/zorv';
import { Component, Node, Skeleton } from '../engine';
import type { CharactarComponent, CharactarComponentName, CharactarComponents, Fighting } from './CharactarComponent';
import type { CharactarProperties } from './CharactarProperties';
import { Charactars } from './Charactars';
import type { FigurePet, PetGift, StatusSkillVisitor, WrestleEventRecord } from './FigurePet';
import type { Animator, Timeline } from './Timeline';

/** The name of an animation, or a list of which one is picked each time. */
export type FigureAction = string | readonly string[];

/** An event or the end of a figure's animation. */
export type FigureAnimation =
  { type: 'event'; animation: string; eventData: string } | { type: 'complete'; animation: string };

export interface AnimationListener {
  onCharactarAnimation(event: FigureAnimation, character: Charactar): void;
}

/** The nodes for effects; each follows the bone of its name. */
const HANG_NODES = ['hudun', 'stun', 'shadow', 'zhimang'] as const;
export type HangNode = (typeof HANG_NODES)[number];

const DIE = 'die';
const RISE = 'revive';
const GROUND = 1;

const own = accountService((): { hero: Charactar | null } => ({ hero: null }));

/**
 * Every figure: the player's hero, other heroes, monsters, and the copies that screens show. It has the figure's
 * properties, components, effects and two pets; the rules are in the components.
 */
export class Charactar extends Component {
  /** The player's own hero on the home scene; null after a logout. */
  static get main() {
    return own().hero;
  }
  static set main(hero: Charactar | null) {
    own().hero = hero;
  }

  /** Set for the player's own hero, whose combat power is reported to the server. */
  hostHero = false;
  /** The archetype whose skeleton a hero wears; monsters have none. */
  HeroId?: number;

  private properties: Partial<CharactarProperties> = {};
  private readonly parts = new Map<string, CharactarComponent>();
  private readonly buffEffects = new Map<string, Effect>();
  private readonly spineEffects = new Map<string, Skeleton>();
  private readonly hangNodes = new Map<string, Node>();
  private listeners: readonly AnimationListener[] = [];
  private readonly pets: { ground: FigurePet | null; fly: FigurePet | null } = { ground: null, fly: null };
  private animator: Animator | null = null;
  private runningFight: Fight | null = null;
  private original: Charactar | null = null;
  private readonly likenesses = new Set<Charactar>();

  // Properties

  propertyByName<K extends keyof CharactarProperties>(key: K): CharactarProperties[K] | undefined {
    return this.properties[key];
  }
  setProperty<K extends keyof CharactarProperties>(key: K, value: CharactarProperties[K]) {
    this.properties[key] = value;
  }
  copyPropsTo(other: Charactar) {
    other.properties = { ...this.properties };
  }

  // Components

  componentByName<N extends CharactarComponentName>(name: N) {
    return this.parts.get(name) as CharactarComponents[N] | undefined;
  }

  /** Adds a component, or attaches the one that it has anew. */
  addComponent<N extends CharactarComponentName>(name: N, data?: Parameters<CharactarComponents[N]['attached']>[1]) {
    const component = this.parts.get(name) ?? this.node.addComponent<CharactarComponent>(name);
    this.parts.set(name, component);
    component.attached(this, data);
    return component as CharactarComponents[N];
  }

  /** From now on it wears whatever the original puts on. */
  resemble(original: Charactar | null) {
    this.original?.likenesses.delete(this);
    this.original = original;
    original?.likenesses.add(this);
  }

  /** Takes over changes of the hero's record, then passes the event on to all components. */
  responseEvent(event: GameEvent) {
    if (event.type === game.evts.SYSNC_SERVER_DATA && event.data) {
      const { lv, exp, hid } = event.data;
      if (lv) this.setProperty('lv', lv);
      if (exp) this.setProperty('exp', exp);
      if (hid && Object.hasOwn(Charactars, hid) && hid !== this.propertyByName('id')) {
        this.setProperty('id', hid);
        event.data.hid_dirty = true;
      }
      for (const figure of this.likenesses) figure.responseEvent(event);
    }
    for (const component of this.parts.values()) component.responseEvent?.(event);
  }

  resolveProperties() {
    const resolver = this.parts.get('PropsResolver');
    if (!resolver) return;
    resolver.resolve?.();
    this.fighting?.loadProperties();
  }

  private get fighting() {
    return this.parts.get('Wrestle') as Fighting | undefined;
  }

  startFight(fight: Fight, autoCast: boolean) {
    this.runningFight = fight;
    this.fighting?.setAutoCastSkill(autoCast);
  }
  fight() {
    return this.runningFight;
  }

  // Animations

  /** The animator of the figure. */
  spine() {
    this.animator ??= this.node.getComponent(Skeleton);
    return this.animator;
  }

  /** Replaces the skeleton by a timeline, for figures that are not drawn. */
  keepTime(timeline: Timeline) {
    this.animator = timeline;
  }

  /** Has to be called once before effects and listeners are used. */
  updateSpine() {
    const animator = this.spine();
    if (!animator) return;
    animator.onEvent = (event, animation) => this.tell({ type: 'event', animation, eventData: event });
    animator.onComplete = (animation) => this.tell({ type: 'complete', animation });
    if (!(animator instanceof Skeleton)) return;
    for (const name of HANG_NODES) {
      if (!this.hangNodes.has(name)) this.hangNodes.set(name, this.node.addChild(new Node(name)));
    }
    animator.onPose = () => this.placeHangNodes(animator);
    this.placeHangNodes(animator);
  }

  private tell(event: FigureAnimation) {
    for (const listener of this.listeners) listener.onCharactarAnimation(event, this);
  }
  addAnimationListeners(listener: AnimationListener) {
    this.listeners = [...this.listeners, listener];
  }
  removeAnimationListener(listener: AnimationListener) {
    const index = this.listeners.indexOf(listener);
    this.listeners = this.listeners.filter((_, i) => i !== index);
  }

  nameByAction(action: FigureAction) {
    return typeof action === 'string' ? action : (action[randomInt(0, action.length)] ?? '');
  }

  /** Plays an animation at once. A dead figure plays only its death, and one that is getting up finishes that first. */
  doAnimate(action: FigureAction, loop = false, track = 0) {
    const name = this.nameByAction(action);
    if (this.isDead()) {
      if (name !== DIE) return console.log(`do animate fail, is dead:  ${action}`);
      this.clearTrack(1);
    } else if (this.fighting?.deadAction() && name !== RISE) return;
    this.spine()?.setAnimation(track, name, loop);
  }

  /** Plays an animation after the present one on the track. */
  doAnimateBy(action: FigureAction, loop = false, track = 0) {
    const name = this.nameByAction(action);
    if (!this.isDead() || name === DIE) this.spine()?.addAnimation(track, name, loop);
  }

  private isDead() {
    const health = this.propertyByName('cur_healt');
    return health !== undefined && health <= 0;
  }

  clearTrack(track: number) {
    this.spine()?.clearTrack(track);
  }

  position() {
    return this.node.position;
  }

  // Effects

  hangNodeByName(name: HangNode) {
    return this.hangNodes.get(name);
  }

  /** Lets the nodes for effects follow their bones, upright and in their own size. That of shields stays on the ground. */
  private placeHangNodes(skeleton: Skeleton) {
    const scale = 1 / this.node.scaleX;
    for (const [name, node] of this.hangNodes) {
      node.setScale(scale, Math.abs(scale));
      const bone = skeleton.bonePosition(name);
      if (bone) node.setPosition(name === 'hudun' ? bone.x : bone.x * scale, name === 'hudun' ? 0 : bone.y);
    }
  }

  /** Adds an effect under a key, or returns the one that runs already. */
  addBuffEffect(key: string, hangNode: HangNode, id: number) {
    const effect =
      this.buffEffects.get(key) ?? EffectSystem.share().allocSfx(this.hangNodeByName(hangNode), this.position(), id);
    this.buffEffects.set(key, effect);
    return effect;
  }
  removeBuffEffect(key: string) {
    EffectSystem.share().freeSfx(this.buffEffects.get(key));
    this.buffEffects.delete(key);
  }

  /** Plays the skeleton "spines/name" on the figure; a second call plays it anew. Null for figures that are not drawn. */
  addSpineEffect(name: string, hangNode: HangNode, loop: boolean, scale?: number) {
    const parent = this.hangNodeByName(hangNode);
    if (!parent) return null;
    let skeleton = this.spineEffects.get(name);
    if (skeleton?.source) skeleton.setAnimation(0, name, loop);
    if (!skeleton) {
      skeleton = parent.addChild(new Node(name)).addComponent(Skeleton);
      this.spineEffects.set(name, skeleton);
      loadResource(`spines/${name}`, 'skeleton', 1, (source) => {
        if (!skeleton?.valid) return;
        skeleton.source = source;
        skeleton.setAnimation(0, name, loop);
      });
    }
    if (scale) skeleton.node.scale = scale;
    return skeleton.node;
  }
  removeSpineEffect(name: string) {
    this.spineEffects.get(name)?.node.destroy();
    this.spineEffects.delete(name);
  }

  private removeEffects() {
    for (const key of this.buffEffects.keys()) this.removeBuffEffect(key);
    for (const name of this.spineEffects.keys()) this.removeSpineEffect(name);
  }

  // Pets

  attachPet(type: number, pet: FigurePet) {
    this.pets[type === GROUND ? 'ground' : 'fly'] = pet;
  }
  /** Detaches the pet of a type, or both. */
  detachPet(type?: number | null) {
    for (const slot of ['ground', 'fly'] as const) {
      const pet = this.pets[slot];
      if (!pet || (type && (type === GROUND) !== (slot === 'ground'))) continue;
      pet.free();
      this.pets[slot] = null;
    }
  }
  petBy(type: number) {
    return this.pets[type === GROUND ? 'ground' : 'fly'];
  }
  private visitPets(visitor: (pet: FigurePet) => void) {
    const { fly, ground } = this.pets;
    if (fly) visitor(fly);
    if (ground) visitor(ground);
  }

  override update(dt: number) {
    this.visitPets((pet) => pet.update(dt));
  }
  sendWrestleEventToPets(event: WrestleEventRecord) {
    this.visitPets((pet) => pet.responseWrestleEvent(event));
  }
  sendDeadToPets() {
    this.visitPets((pet) => pet.notifyHeroDead());
  }
  valueByPetsToHero(gift: PetGift) {
    let sum = 0;
    this.visitPets((pet) => {
      sum += pet.propertyToHero(gift);
    });
    return sum;
  }
  visitPetBuffSkill(visitor: StatusSkillVisitor) {
    this.visitPets((pet) => pet.visitStatusSkill(visitor));
  }
  showPets(visible: boolean) {
    this.visitPets((pet) => pet.show(visible));
  }

  // The end

  /** Resets the figure for its next use. Keeps its skeleton, its components and its nodes for effects. */
  clearOnFree() {
    this.resemble(null);
    for (const component of this.parts.values()) component.detach?.();
    this.detachPet();
    this.removeEffects();
    for (const node of this.hangNodes.values()) node.removeAllChildren();
    if (this.animator instanceof Skeleton) this.animator.onPose = null;
    this.properties = {};
    this.runningFight = null;
    this.node.removeFromParent();
  }

  override onDestroy() {
    this.resemble(null);
    this.detachPet();
    this.removeEffects();
    this.listeners = [];
    for (const component of this.parts.values()) component.detach?.();
    this.parts.clear();
  }
}
