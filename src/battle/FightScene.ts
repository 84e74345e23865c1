import { AudioSystem } from '../core/device/AudioSystem';
import type { SoundName } from '../core/tables/SoundTable';
import { get } from '../core/texts/LocalizeService';
import { call, delay, Label, moveTo, Node, runAction, sequence, stopActions, type Vec } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { type Effect, EffectSystem } from './EffectSystem';
import { FightCamera } from './FightCamera';
import { stat } from './stat';

/** The ids of the effects. */
const Sfx = { Crit: 26, Heal: 27, Hurt: 28, Word: 29, Miss: 30, Poison: 35, Suck: 37, Hit: 38, PetHurt: 40 } as const;
/** The id of the motion of words. */
const RISES = 12;

/** Heights above the feet: of blows, numbers, the names of skills, and words about blows. */
const CHEST = { x: 0, y: 160 };
const RAISED = 240;
const HEAD = 640;
const BLOCKED = 800;
const CRITICAL = 930;
const INWARDS = 190;
/** The font size of numbers, before their motion scales them down. */
const DIGITS = 190;
/** Numbers that follow each other fast are smaller, and stand in rows, so that a critical one has room too. */
const FAST_DIGITS = 150;
const ROW = 112;
const ROWS = 7;
/** Numbers over pets are smaller and further from the edge, where large ones would be cut off. */
const FROM_EDGE = 45;
const PET_DIGITS = 130;
/** The colour of a fighter that is hit. */
const STRUCK = 0xffb3a2;
export const WHITE = 0xffffff;

const SIDES = [1, 2] as const;
const PETS = [1, 2] as const;

/** Seconds until a fighter lands that jumps into the fight. */
const LANDS = 0.3;
/** Seconds for which the land is dark when a skill is used. */
const SPOTLIGHT = 0.7;

/** The lowest opacity at which a text can still be read. */
const READABLE = 130;
const isReadable = (shown: Effect | undefined) => (shown?.source?.node.opacity ?? 0) > READABLE;

/** The font sizes of words, and of the names of skills. */
const SAID = 64;
const CALLED = 100;

/** The tag of the motion by which a blow pushes a fighter back. */
const PUSH = 1;

/** The scene, the sounds and the effects of a fight. A fight can also run without a scene. */
export abstract class FightScene {
  protected mScene: Node | null = null;
  /** The nodes that belong to the scene itself. */
  private stands: ReadonlySet<Node> = new Set();
  /** By side, the positions of the fighter, its ground pet and its flying pet. */
  private mStandAts: Readonly<Record<number, readonly Vec[]>> = {};
  private camera: FightCamera | null = null;
  /** The last word of each kind and side. */
  private readonly words = new Map<string, Effect>();
  /** The last number of each fighter and pet, and its row, counted from above. */
  private readonly numbers = new Map<number, { shown: Effect; row: number }>();

  sceneBy() {
    return this.mScene;
  }

  /** The nodes behind the fighters, which the camera darkens. */
  protected land(): readonly (Node | null | undefined)[] {
    return [this.mScene?.child('bg')];
  }

  /** Stores the positions of all fighters, and turns the enemy's side towards the player's. */
  loadPositions() {
    if (this.mScene)
      this.camera = new FightCamera(
        this.mScene,
        this.land().filter((node) => !!node),
      );
    this.stands = new Set(this.mScene?.children);
    const at = (side: number, pet?: number) => this.attachNodeByCharactarIndex(side, pet)?.position ?? { x: 0, y: 0 };
    this.mStandAts = Object.fromEntries(SIDES.map((side) => [side, [at(side), ...PETS.map((pet) => at(side, pet))]]));
    for (const stand of [this.standOf(2), ...this.petStands(2)]) if (stand) stand.scaleX = -Math.abs(stand.scaleX);
  }

  /** Removes everything that the fight has added to the scene. */
  protected clearScene() {
    this.camera?.end();
    for (const side of SIDES) for (const stand of this.petStands(side)) stand?.removeAllChildren();
    for (const left of [...(this.mScene?.children ?? [])]) if (!this.stands.has(left)) left.removeFromParent();
  }

  attachNodeByCharactarIndex(side: number, pet?: number) {
    return this.mScene?.child(pet ? `pet${side}${pet}` : `p${side}`) ?? null;
  }

  /** The node for the fighter of a side. Without a scene it is a loose one. */
  protected standOf(side: number) {
    return this.attachNodeByCharactarIndex(side) ?? new Node();
  }
  /** The nodes for the pets of a side. The ground pet stands in front. */
  protected petStands(side: number): [ground: Node | null, fly: Node | null] {
    const [ground, fly] = PETS.map((pet) => this.attachNodeByCharactarIndex(side, pet));
    if (ground) ground.z = 100;
    return [ground ?? null, fly ?? null];
  }

  positionByCharactarIndex(side: number, pet = 0): Vec {
    return { x: 0, y: 0, ...this.mStandAts[side]?.[pet] };
  }

  /** Plays a sound, unless the fight has no scene. */
  play(sound: SoundName) {
    if (this.mScene) AudioSystem.share().play(sound);
  }

  // Blows

  /** Shows a blow that lands. A critical one shakes the ground. */
  showHit(fighter: Charactar, how: { crit: boolean; blocked: boolean }) {
    if (!this.mScene) return;
    EffectSystem.share().allocSfx(fighter.hangNodeByName('shadow'), CHEST, Sfx.Hit);
    const tint = (color: number) => call((node) => Object.assign(node, { color }));
    runAction(fighter.node, sequence(tint(STRUCK), delay(0.09), tint(WHITE)));
    if (how.blocked) this.say('TID_FIGHT_BLOCK', fighter, BLOCKED, 0x8fd0ff);
    else if (how.crit) this.say('TID_FIGHT_CRIT', fighter, CRITICAL, 0xffb03a);
    const force = how.crit ? 1 : how.blocked ? 0.2 : 0.45;
    stopActions(fighter.node, PUSH);
    runAction(fighter.node, sequence(moveTo(0.05, -80 * force, 0), moveTo(0.22, 0, 0)), PUSH);
    if (!how.crit) return;
    this.camera?.shake(26);
    this.camera?.punch(1.1);
  }

  /** Moves a falling fighter inwards, so that all of it can be seen, and back when it gets up. */
  showFall(fighter: Charactar, lies: boolean) {
    if (!this.mScene) return;
    stopActions(fighter.node, PUSH);
    runAction(fighter.node, moveTo(0.5, lies ? INWARDS : 0, 0));
  }

  /** Shakes the ground when a fighter lands, and announces a boss. */
  showEntrance(fighter: Charactar, isBoss: boolean) {
    const land = () => {
      this.camera?.shake(isBoss ? 24 : 8);
      if (isBoss) this.say('TID_FIGHT_BOSS_COMES', fighter, HEAD, 0xff7a5c);
    };
    if (this.mScene) runAction(fighter.node, sequence(delay(LANDS), call(land)));
  }

  /** Shows the name of a skill over the fighter that uses it, and darkens the land. */
  showSkill(fighter: Charactar, skill: number) {
    this.say(`TID_SKILL_${skill}`, fighter, HEAD, 0xffe27a, CALLED);
    this.camera?.spotlight(SPOTLIGHT);
  }

  showFeeding(fighter: Charactar) {
    EffectSystem.share().allocSfx(fighter.hangNodeByName('shadow'), { x: 0, y: 0 }, Sfx.Suck);
  }

  // Numbers and words over the fighters

  /** Shows damage as a number; below 0 when the blow has healed. */
  textByHurt(amount: number, fighter: Charactar, crit = false, pet?: number) {
    this.textByWrestle(pet ? Sfx.PetHurt : crit ? Sfx.Crit : Sfx.Hurt, fighter, String(amount), { pet, crit });
  }
  textByBenefit(amount: number, fighter: Charactar) {
    this.textByWrestle(Sfx.Heal, fighter, `+${amount}`);
  }
  textByPoison(amount: number, fighter: Charactar) {
    this.textByWrestle(Sfx.Poison, fighter, String(amount));
  }
  notifyDodged(fighter: Charactar) {
    this.textByWrestle(Sfx.Miss, fighter);
  }

  private say(key: string, fighter: Charactar, height: number, color: number, fontSize = SAID) {
    const side = stat(fighter, 'fight_index');
    if (isReadable(this.words.get(side + key))) return;
    const { x, y } = this.positionByCharactarIndex(side);
    const effect = EffectSystem.share().allocSfx(this.mScene, { x, y: y + height }, Sfx.Word, RISES);
    this.words.set(side + key, effect);
    const node = effect.source?.node;
    const label = node?.getComponent(Label);
    if (!node || !label) return;
    node.scale = 0.5;
    node.color = color;
    Object.assign(label, { text: get(key), fontSize });
  }

  /** Shows a number that rises over a fighter. While the last one can still be read, it stays below that. */
  private textByWrestle(
    effect: number,
    fighter: Charactar,
    text?: string,
    { pet, crit = false }: { pet?: number | undefined; crit?: boolean } = {},
  ) {
    if (!this.mScene) return;
    const side = stat(fighter, 'fight_index');
    const at = this.positionByCharactarIndex(side, pet);
    const away = side === 2 ? 1 : -1;
    const motion = (crit ? 10 : 8) + (side === 2 ? 0 : 1);
    const whose = 10 * side + (pet ?? 0);
    const last = this.numbers.get(whose);
    const row = last && isReadable(last.shown) ? (last.row + 1) % ROWS : 0;
    const way = { time: 0.3, p: { x: 10 * away, y: (pet ? 10 : 300) - ROW * row } };
    const from = { x: pet ? at.x - FROM_EDGE * away : at.x, y: at.y + RAISED };
    const shown = EffectSystem.share().allocSfx(this.mScene, from, effect, motion, way);
    this.numbers.set(whose, { shown, row });
    const node = shown.source?.node;
    if (!node) return;
    node.scale = 0.3;
    const label = node.getComponent(Label);
    if (label && text !== undefined)
      Object.assign(label, { text, fontSize: pet ? PET_DIGITS : row ? FAST_DIGITS : DIGITS });
  }
}
