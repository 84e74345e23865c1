import { service } from '../core/service';
import { BasicConfig } from '../core/tables/BasicConfig';
import { MINUTE, SECOND } from '../core/time';
import { Refining } from '../equipment/Refining';
import { strengtheningCost } from '../equipment/rules';
import { pieceAdds, refiningOf } from '../equipment/stats';
import { resetPrice } from '../hero/rules';
import { Castles } from '../stage/Castles';
import { Battle_Global } from './Battle_Global';
import { Battle_Prop } from './Battle_Prop';

/** The price of something that cannot be bought. */
const UNPAYABLE = 999_999_999;

type Curve = 'range' | 'block' | 'blockScale' | 'dodge' | 'crit';

/** The numeric rules of fights, and the prices that several screens show. */
export class Calculator {
  static readonly share = service(() => new Calculator());

  // Fights. Chances are percentages. They follow from the fighter's value, the other's, and the level that scales both

  chanceByRanged(own: number, other: number, level: number) {
    return 100 * share('range', own, other, level, Battle_Global.rangeMax);
  }
  chanceByBlock(own: number, other: number, level: number) {
    return 100 * share('block', own, other, level, Battle_Global.blockMax);
  }
  chanceByDodge(own: number, other: number, level: number) {
    return 100 * share('dodge', own, other, level, Battle_Global.dodgeMax);
  }
  chanceByCrit(own: number, other: number, level: number) {
    return 100 * share('crit', own, other, level, Battle_Global.critMax);
  }
  /** The share of the damage that a block takes away, from 0 to 0.9. */
  reduceByBlock(own: number, other: number, level: number) {
    return share('blockScale', own, other, level, Battle_Global.blockMaxScale);
  }
  hurtByCrit(damage: number) {
    return 2 * damage;
  }

  // Prices

  /** The gems for resetting all attribute points, talents or skills. */
  costByResetProps() {
    return resetPrice('attributes');
  }
  costByResetTalent() {
    return resetPrice(2);
  }
  costByResetSkill() {
    return resetPrice(1);
  }

  /** The items that give an equipment slot its next star. Slots count from 1, grades and stars from 0. */
  costItemByEqu(slot: number, grade: number, star: number) {
    return strengtheningCost(slot - 1, 6 * grade + star) ?? UNPAYABLE;
  }

  /** The gems for the `count`-th purchase of gold on a day, and the gold that they buy. */
  costByExchangeGold(count: number, level: number): [gems: number, gold: number] {
    const step = Math.floor((count + 1) / 3);
    const byLevel = 18000 + 5000 * Math.floor(level / 4 + 1) + 400 * (level - 1);
    return [10 * step + 10, byLevel + 8700 * step + 200 * (count - 1)];
  }

  /** The stamina for one turn of the fruit machine. */
  costVitByTurntable(rate = 1) {
    const config = BasicConfig.share();
    return (config.contentBy(config.getData().cost_of_vit) ?? 1) * Math.max(1, rate);
  }

  costVitByCastleFight() {
    return 10;
  }
  costByBuyStageTimes(count: number) {
    return { 2: 20, 3: 30 }[count] ?? 10;
  }
  /** The prices and amounts of stamina that is bought with gems. */
  costByExchangeVit() {
    const { healt } = BasicConfig.share().getData();
    return [5, 4, 3, 0].map((index) => healt?.[index]);
  }

  costByModifyName() {
    return this.renaming(0);
  }
  costByModifyFigure() {
    return this.renaming(1);
  }
  private renaming(index: number) {
    const config = BasicConfig.share();
    const price = config.contentBy(config.getData().cost_of_modify_name)?.[index] ?? -1;
    return price < 0 ? 20 : price;
  }

  // Gems that replace missing gold, or a wait in milliseconds
  gemNumByGold(gold: number) {
    return Math.ceil(gold / 200);
  }
  gemNumCoolDown(time: number) {
    const seconds = Math.ceil(time / SECOND);
    return seconds <= 30 ? 0 : Math.floor((((seconds - 30) / 30) * 1.93) ** 0.7627) + 1;
  }
  costGemByTime(time: number) {
    return time && Math.floor((2 * Math.max(1, time / MINUTE)) ** 0.83);
  }

  // Castles, by their present level less one

  maxByCastle() {
    return Castles.length;
  }
  costGoldByBaseUpgrade(index: number) {
    return Castles[index]?.upgradegold ?? UNPAYABLE;
  }
  timeByBaseUpgrade(index: number) {
    const seconds = Castles[index]?.upgradetime;
    return seconds === undefined ? UNPAYABLE : seconds * SECOND;
  }
  costGoldByCastleRepair(index: number, repair: number) {
    return Castles[index]?.repairgold?.[repair] || UNPAYABLE;
  }

  // Refined equipment

  refiningLevel(item: number, experience = 0) {
    return refiningOf(Refining.rows[item], experience)[0];
  }

  /** The amount that an item adds to a stat, refining included. */
  equipmentProperty(item: number, property: number, experience = 0) {
    return pieceAdds(Refining.rows[item], property, experience);
  }
}

/** A chance as a share of its cap. It rises with the advantage over the other fighter, more slowly at high levels. */
function share(curve: Curve, own: number, other: number, level: number, cap: number) {
  const row = Battle_Prop[Math.min(Battle_Prop.length, Math.max(1, level)) - 1]!;
  const advantage = Math.max(0, own - other);
  return ((advantage + row[`${curve}1`]) / (advantage + row[`${curve}2`])) * cap;
}
