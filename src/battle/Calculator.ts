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

/** Of what has no price. */
const UNPAYABLE = 999_999_999;

type Curve = 'range' | 'block' | 'blockScale' | 'dodge' | 'crit';

/** The numeric rules of fights, and the prices that several screens show. */
export class Calculator {
  static readonly share = service(() => new Calculator());

  // Fights. Chances are percentages: of the fighter's own value, the other's, and the level that scales the advantage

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
  /** The share of a blow that a block takes away, 0 to 0.9. */
  reduceByBlock(own: number, other: number, level: number) {
    return share('blockScale', own, other, level, Battle_Global.blockMaxScale);
  }
  hurtByCrit(damage: number) {
    return 2 * damage;
  }

  // Prices

  /** Gems for taking back all attribute points, talents or skills. */
  costByResetProps() {
    return resetPrice('attributes');
  }
  costByResetTalent() {
    return resetPrice(2);
  }
  costByResetSkill() {
    return resetPrice(1);
  }

  /** What raises an equipment slot, from 1, by the next star of a grade, from 0. */
  costItemByEqu(slot: number, grade: number, star: number) {
    return strengtheningCost(slot - 1, 6 * grade + star) ?? UNPAYABLE;
  }

  /** Gems and the gold they buy at the `count`-th purchase of the day. */
  costByExchangeGold(count: number, level: number): [gems: number, gold: number] {
    const step = Math.floor((count + 1) / 3);
    const byLevel = 18000 + 5000 * Math.floor(level / 4 + 1) + 400 * (level - 1);
    return [10 * step + 10, byLevel + 8700 * step + 200 * (count - 1)];
  }

  /** Stamina for one turn of the fruit machine. */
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
  /** Stamina for gems. */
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

  /** Gems in place of gold, and in place of milliseconds. */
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

  // Castles, by the level that they have, less one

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

  /** What an item adds to a stat, with what its refining has added. */
  equipmentProperty(item: number, property: number, experience = 0) {
    return pieceAdds(Refining.rows[item], property, experience);
  }
}

/** How much of its cap a chance reaches: only an advantage counts, and the higher the level the larger it has to be. */
function share(curve: Curve, own: number, other: number, level: number, cap: number) {
  const row = Battle_Prop[Math.min(Battle_Prop.length, Math.max(1, level)) - 1]!;
  const advantage = Math.max(0, own - other);
  return ((advantage + row[`${curve}1`]) / (advantage + row[`${curve}2`])) * cap;
}
