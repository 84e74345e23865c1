import { AudioSystem } from '../core/device/AudioSystem';
import type { SoundName } from '../core/tables/SoundTable';
import { get } from '../core/texts/LocalizeService';
import { call, delay, Label, moveTo, Node, runAction, sequence, stopActions, type Vec } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { type Effect, EffectSystem } from './EffectSystem';
import { FightCamera } from './FightCamera';
import { stat } from './stat';

/** Effects, by their ids. */
const Sfx = { Crit: 26, Heal: 27, Hurt: 28, Word: 29, Miss: 30, Poison: 35, Suck: 37, Hit: 38, PetHurt: 40 } as const;
/** The motion of words. */
const RISES = 12;

/** Above the feet: where blows land, where numbers leap out, the names of skills, and what is said of blows. */
const CHEST = { x: 0, y: 160 };
const RAISED = 240;
const HEAD = 640;
const BLOCKED = 800;
const CRITICAL = 930;
const INWARDS = 190;
/** Size of the numbers before their motion makes them smaller. */
const DIGITS = 190;
/** When blows come fast each is a little smaller, so that a critical one has room below the last. So many fit. */
const FAST_DIGITS = 150;
const ROW = 112;
const ROWS = 7;
/** Pets stand so far out that large numbers would be cut off. */
const FROM_EDGE = 45;
const PET_DIGITS = 130;
/** The colour of someone who is struck. */
const STRUCK = 0xffb3a2;
export const WHITE = 0xffffff;

const SIDES = [1, 2] as const;
const PETS = [1, 2] as const;

/** Seconds until someone who leaps into the fight comes down. */
const LANDS = 0.3;
/** Seconds that a skill has for itself. */
const SPOTLIGHT = 0.7;

/** What is less clear than that can no longer be read. */
const READABLE = 130;
const isReadable = (shown: Effect | undefined) => (shown?.source?.node.opacity ?? 0) > READABLE;

/** Sizes of what is said. */
const SAID = 64;
const CALLED = 100;

/** A blow pushes back whoever takes it. */
const PUSH = 1;

/** Where a fight is seen and heard. Without a scene it is fought all the same. */
export abstract class FightScene {
  protected mScene: Node | null = null;
  /** What belongs to the scene itself. */
  private stands: ReadonlySet<Node> = new Set();
  /** By side: where the fighter stands, its ground pet, and its flying pet. */
  private mStandAts: Readonly<Record<number, readonly Vec[]>> = {};
  private camera: FightCamera | null = null;
  /** The last word of each kind, by side. */
  private readonly words = new Map<string, Effect>();
  /** The last number of each fighter and pet, and its place from above. */
  private readonly numbers = new Map<number, { shown: Effect; row: number }>();

  sceneBy() {
    return this.mScene;
  }

  /** What lies behind the fighters. */
  protected land(): readonly (Node | null | undefined)[] {
    return [this.mScene?.child('bg')];
  }

  /** Notes where all stand, and turns the enemy's side towards the player's. */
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

  /** Takes away what the fight has left on it. */
  protected clearScene() {
    this.camera?.end();
    for (const side of SIDES) for (const stand of this.petStands(side)) stand?.removeAllChildren();
    for (const left of [...(this.mScene?.children ?? [])]) if (!this.stands.has(left)) left.removeFromParent();
  }

  attachNodeByCharactarIndex(side: number, pet?: number) {
    return this.mScene?.child(pet ? `pet${side}${pet}` : `p${side}`) ?? null;
  }

  /** Where a fighter is put; somewhere, when nobody looks. */
  protected standOf(side: number) {
    return this.attachNodeByCharactarIndex(side) ?? new Node();
  }
  /** Where its pets are put: the one on the ground stands in front. */
  protected petStands(side: number): [ground: Node | null, fly: Node | null] {
    const [ground, fly] = PETS.map((pet) => this.attachNodeByCharactarIndex(side, pet));
    if (ground) ground.z = 100;
    return [ground ?? null, fly ?? null];
  }

  positionByCharactarIndex(side: number, pet = 0): Vec {
    return { x: 0, y: 0, ...this.mStandAts[side]?.[pet] };
  }

  /** Sounds, but only where there is something to see. */
  play(sound: SoundName) {
    if (this.mScene) AudioSystem.share().play(sound);
  }

  // What blows look like

  /** A blow lands; a critical one shakes the ground. */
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

  /** Who falls comes to lie further inwards, all in sight, and stands up again where it stood. */
  showFall(fighter: Charactar, lies: boolean) {
    if (!this.mScene) return;
    stopActions(fighter.node, PUSH);
    runAction(fighter.node, moveTo(0.5, lies ? INWARDS : 0, 0));
  }

  /** The ground feels who comes, and a boss is announced. */
  showEntrance(fighter: Charactar, isBoss: boolean) {
    const land = () => {
      this.camera?.shake(isBoss ? 24 : 8);
      if (isBoss) this.say('TID_FIGHT_BOSS_COMES', fighter, HEAD, 0xff7a5c);
    };
    if (this.mScene) runAction(fighter.node, sequence(delay(LANDS), call(land)));
  }

  /** Who uses a skill calls its name, and all eyes are on the fighters. */
  showSkill(fighter: Charactar, skill: number) {
    this.say(`TID_SKILL_${skill}`, fighter, HEAD, 0xffe27a, CALLED);
    this.camera?.spotlight(SPOTLIGHT);
  }

  showFeeding(fighter: Charactar) {
    EffectSystem.share().allocSfx(fighter.hangNodeByName('shadow'), { x: 0, y: 0 }, Sfx.Suck);
  }

  // What is said over the fighters

  /** Damage; below 0 when the blow has healed. */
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

  /** Leaps out of the fighter and rises; while the number before can still be read, not as far as that. */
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
