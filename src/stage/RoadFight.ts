import { Actions } from '../battle/Actions';
import { skillIdToActions } from '../battle/FunctionByItem';
import { PetActions } from '../companion/PetActions';
import { game } from '../core/views/game';
import { loadResource } from '../core/zorv';
import { Component, cloneNode, Node, ProgressBar, Skeleton } from '../engine';
import { type AnimationListener, Charactar, type FigureAnimation } from '../hero/Charactar';
import { Charactars } from '../hero/Charactars';
import { SpineCreator } from '../hero/SpineCreator';
import { loadDisplay } from '../pets/figure';
import { ScrollMapEffect } from './ScrollMapEffect';
import { ScrollMapMan } from './ScrollMapMan';
import type { UVAnimate } from './UVAnimate';

const HERO_SCALE = 0.28;
const MONSTER_SCALE = 0.525;
/** Seconds from one monster to the next. */
const RUN = 3;
/** From a monster's head up to its blood bar. */
const ABOVE_HEAD = 24;

/** The animations of the hero after which the monster strikes. */
const HERO_ATTACKS = new Set([
  ...['attack1', 'attack2', 'ranged', 'ranged_bom', 'ranged_bow', 'ranged_jav'],
  ...['skillDouble', 'skillPoison', 'skillStun'],
]);

/** The hero runs along the road and beats one monster after the other. This is only for show. */
export class RoadFight extends Component implements AnimationListener {
  scene!: {
    /** The strips that move while the hero runs. */
    background: UVAnimate;
    scenery: UVAnimate;
    road: UVAnimate;
    foreground: UVAnimate;
    /** The places of the hero, the monster and the pets. */
    hero: Node;
    monster: Node;
    flyPetAt: Node;
    roundPetAt: Node;
    /** Gathers the drops. */
    cart: Skeleton;
    /** The blood bar, which is copied for each monster. */
    blood: ProgressBar;
  };

  private hero: Charactar | null = null;
  private pets: readonly Skeleton[] = [];
  private monster: Charactar | null = null;
  private readonly monsters = new Map<number, Charactar>();
  private heroIsNext = true;

  override onEnable() {
    this.refreshHero();
    this.refreshPets();
    this.refreshMonster();
  }

  override onDisable() {
    this.hero?.removeAnimationListener(this);
    SpineCreator.share().freeHero(this.hero);
    this.hero = null;
  }

  /** Replaces the hero's figure, and begins the fight anew, since the old figure's blow never ends. */
  changeHero() {
    this.unscheduleAll();
    this.onDisable();
    this.onEnable();
  }

  private refreshHero() {
    if (!Charactar.main) return;
    const hero = SpineCreator.share().createClonedHero(this.scene.hero, Charactar.main, true);
    hero.node.scale = HERO_SCALE;
    hero.addAnimationListeners(this);
    this.hero = hero;
  }

  /** Shows the hero's pets. */
  private refreshPets() {
    this.pets = [];
    for (const [type, at] of [
      [2, this.scene.flyPetAt],
      [1, this.scene.roundPetAt],
    ] as const) {
      at.destroyAllChildren();
      const id = Charactar.main?.petBy(type)?.id() ?? 0;
      loadDisplay(
        id,
        at,
        1,
        () => this.awake,
        (pet) => {
          if (type === 2) pet.emptySlot('ground');
          this.pets = [...this.pets, pet];
          pet.setAnimation(0, this.scene.road.playing ? PetActions.walk : PetActions.idle, true);
        },
      );
    }
  }

  private run(running: boolean) {
    const { background, scenery, road, foreground, cart } = this.scene;
    for (const layer of [background, scenery, road, foreground]) layer.playing = running;
    this.hero?.doAnimate(running ? 'run' : 'idle', true);
    for (const pet of this.pets) pet.setAnimation(0, running ? PetActions.walk : PetActions.idle, true);
    cart.setAnimation(0, running ? 'run' : 'idle_close', true);
  }

  /** Lets the hero run to the next monster. */
  private refreshMonster() {
    this.heroIsNext = true;
    this.run(true);
    this.scheduleOnce(() => {
      this.run(false);
      this.monster?.node.removeFromParent(false);
      this.monster = null;
      const { id } = ScrollMapMan.share().nextEnemy();
      const known = this.monsters.get(id);
      if (known) this.enter(known);
      else this.produceMonster(id);
      game.audio?.play('monsterEnter');
    }, RUN);
  }

  /** Shows a monster. One whose skeleton does not load is left out. */
  private produceMonster(id: number) {
    loadResource(`spines/${Charactars[id]?.spine}`, 'skeleton', 1, (source) => {
      if (!this.awake) return;
      if (!source) return this.refreshMonster();
      const node = new Node();
      node.scale = MONSTER_SCALE;
      node.addComponent(Skeleton).source = source;
      const monster = node.addComponent(Charactar);
      monster.setProperty('character_type', game.CharacterType.Monster);
      monster.addAnimationListeners(this);
      monster.updateSpine();
      this.monsters.set(id, monster);
      this.enter(monster);
    });
  }

  private enter(monster: Charactar) {
    this.monster = monster;
    this.scene.monster.addChild(monster.node);
    monster.doAnimate(Actions.enter);
    monster.doAnimateBy(Actions.idle, true);
  }

  // Blow by blow

  private nextAttack() {
    const { scene, heroIsNext } = this;
    scene.hero.z = heroIsNext ? 11 : 10;
    scene.monster.z = heroIsNext ? 10 : 11;
    const attacker = heroIsNext ? this.hero : this.monster;
    const skill = skillIdToActions[ScrollMapMan.share().heroRandomSkill()] ?? Actions.attack;
    this.heroIsNext = !heroIsNext;
    attacker?.doAnimate(heroIsNext ? skill : Actions.attack);
    attacker?.doAnimateBy(Actions.idle, true);
  }

  onCharactarAnimation(event: FigureAnimation, figure: Charactar) {
    if (figure === this.hero) this.onHeroAnimation(event);
    else if (figure === this.monster) this.onMonsterAnimation(event, figure);
  }

  private onHeroAnimation(event: FigureAnimation) {
    const man = ScrollMapMan.share();
    if (event.type === 'event' && event.eventData === game.AnimationEvts.hit && this.monster) {
      man.monsterAttacked();
      this.monster.doAnimate(Actions.hit);
      this.showBlood();
    }
    if (event.type === 'complete' && HERO_ATTACKS.has(event.animation) && man.currentMonster?.blood) this.nextAttack();
  }

  private onMonsterAnimation(event: FigureAnimation, monster: Charactar) {
    if (event.type === 'event') {
      if (event.eventData !== game.AnimationEvts.hit) return;
      this.hero?.doAnimate(Actions.hit);
      this.hero?.doAnimateBy(Actions.idle, true);
      return;
    }
    const { animation } = event;
    if (animation === Actions.enter) {
      this.addBloodBar(monster.node);
      this.nextAttack();
    } else if (animation === Actions.attack[0] || animation === Actions.attack[1]) this.nextAttack();
    else if (animation === Actions.hit && !ScrollMapMan.share().currentMonster?.blood) {
      monster.node.child('bar')?.destroy();
      monster.doAnimate(Actions.die);
    } else if (animation === Actions.die) this.getComponent(ScrollMapEffect)?.startEffect();
  }

  private addBloodBar(monster: Node) {
    const bar = monster.addChild(cloneNode(this.scene.blood.node));
    bar.name = 'bar';
    bar.active = true;
    // Above the node for the stars of stunned figures, which is at the head.
    bar.y = (monster.child('stun')?.y ?? 0) + ABOVE_HEAD;
  }
  private showBlood() {
    const bar = this.monster?.node.child('bar')?.getComponent(ProgressBar);
    const monster = ScrollMapMan.share().currentMonster;
    if (bar && monster) bar.progress = monster.blood / monster.maxBlood;
  }

  // The cart

  openBox() {
    this.scene.cart.setAnimation(0, 'idle_open', true);
  }
  closeBox() {
    this.scene.cart.setAnimation(0, 'idle_close', false);
    this.scheduleOnce(() => this.refreshMonster(), 0.3);
  }
}
