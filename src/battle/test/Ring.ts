import { Node } from '../../engine';
import type { Charactar } from '../../hero/Charactar';
import { SpineCreator } from '../../hero/SpineCreator';
import type { HeroRecord } from '../../net/records';
import { CastleFight } from '../CastleFight';
import { Chance } from '../Chance';

/** Random numbers that a test decides: the next one of `draws`, or else the middle of the range. */
class Loaded extends Chance {
  readonly draws: number[] = [];
  override randomInt(a: number, b: number) {
    return this.draws.shift() ?? Math.floor((a + b) / 2);
  }
}

type Side = Partial<HeroRecord>;
const nobody = { na: '', ca: 1, ps: [], hd: 0, hul: '' };

/** A duel without a scene, which a test advances step by step. Neither hero chooses skills by itself. */
export class Ring extends CastleFight {
  readonly draws: number[];

  constructor(hero: Side = {}, other: Side = {}) {
    const chance = new Loaded(0);
    super(chance);
    this.draws = chance.draws;
    this.meet({ ...nobody, ho: other }, SpineCreator.share().createHeroByData(hero, new Node()), hero);
    this.other.setAutoCastSkill(false);
    this.start();
  }

  get hero() {
    return wrestleOf(this.mFighters[0]!);
  }
  get other() {
    return wrestleOf(this.mFighters[1]!);
  }

  /** Lets some seconds pass, or fewer if `until` comes true. */
  pass(seconds: number, until?: () => boolean) {
    for (let left = Math.round(seconds * 20); left > 0 && !until?.(); left--) {
      this.update(0, 50);
      for (const fighter of this.mFighters) {
        fighter.spine()!.update!(0.05);
        fighter.update(0.05);
      }
    }
  }

  /** Lets time pass until the fighter's next turn begins. */
  turnOf(fighter: Charactar) {
    this.pass(20, () => this.attackerBy() !== fighter);
    this.pass(20, () => this.attackerBy() === fighter);
  }
}

const wrestleOf = (fighter: Charactar) => fighter.componentByName('Wrestle')!;
