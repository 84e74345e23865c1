import { beforeAll, describe, expect, test, vi } from 'vitest';
import { SkillType } from '../core/tables/Enum';
import type { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { Actions } from './Actions';
import { FunctionByItem } from './FunctionByItem';
import { Skill } from './Skill';
import { stat } from './stat';
import { TalentType } from './talents';
import { Ring } from './test/Ring';
import { prepareFights } from './test/simulate';

beforeAll(prepareFights);

/** A hero that has learnt all skills. */
const learned = { ss: [1, 2, 3, 4, 5].map((id) => ({ id, va: 1 })) };
/** A hero with such a high chance of a shot that each turn can begin with one. */
const marksman = { ...learned, prn: 500 };

describe('one number decides about the dodge and the critical hit', () => {
  // At equal values the blow is dodged up to 10, and critical up to 25.2.
  test.each([
    ['is dodged up to the dodge chance', {}, 10, 'dodge'],
    ['is critical just above it', {}, 11, 'crit'],
    ['is critical up to the end of that range', {}, 25, 'crit'],
    ['is plain above that', {}, 26, 'plain'],
    ['is never dodged by a stunned target, and can be critical', { stunned: true }, 0, 'crit'],
    ['is plain against a stunned target above the critical chance', { stunned: true }, 15, 'plain'],
    ['misses when the attacker is blind', { blind: true }, 100, 'dodge'],
    ['misses even a stunned target when the attacker is blind', { blind: true, stunned: true }, 0, 'dodge'],
  ])('a blow %s', (_, { stunned, blind }: { stunned?: boolean; blind?: boolean }, drawn, expected) => {
    const ring = new Ring();
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    other.setProperty('status_stunned', !!stunned);
    hero.setProperty('status_blind', !!blind);
    ring.draws.push(drawn);
    const dodged = ring.other.randomDodge(hero);
    const crit = ring.hero.randomCrit(other);
    expect(dodged ? 'dodge' : crit ? 'crit' : 'plain').toBe(expected);
  });
});

describe('a blow of a thousand', () => {
  const strike = (how: { crit?: boolean; stunned?: boolean; blind?: boolean }, draws: number[], record = {}) => {
    const ring = new Ring(record);
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    for (const fighter of [hero, other]) fighter.setProperty('cur_healt', 5000);
    hero.setProperty('healt', 9000);
    hero.setProperty('status_blind', !!how.blind);
    other.setProperty('status_stunned', !!how.stunned);
    Object.assign(ring.hero, { handleSkillHit: () => 1000, mCrited: !!how.crit });
    ring.draws.push(...draws);
    ring.other.takeHit(hero);
    return [5000 - stat(other, 'cur_healt'), stat(hero, 'cur_healt') - 5000];
  };

  // The first number decides about the block, which takes 45% between equals. The next one varies the damage.
  test.each([
    ['does all of its damage', {}, [100, 0], 1000],
    ['can do a little less damage', {}, [100, -5], 950],
    ['can do a little more damage', {}, [100, 5], 1050],
    ['can be blocked', {}, [0, 0], 550],
    ['does double damage when it is critical', { crit: true }, [100, 0], 2000],
    ['can be blocked even when it is critical', { crit: true }, [0, 0], 1100],
    ['is not blocked by a stunned target', { stunned: true }, [0], 1000],
    ['is not blocked when the attacker is blind', { blind: true }, [0], 1000],
  ])('%s', (_, how, draws, hurt) => {
    expect(strike(how, draws)).toEqual([hurt, 0]);
  });

  test('heals an attacker with the vampire talent, when chance allows', () => {
    const vampire = { ts: [{ id: TalentType.Vampire, va: 6 }] };
    expect(strike({}, [100, 0, 10], vampire)).toEqual([1000, 100]);
    expect(strike({}, [100, 0, 11], vampire)).toEqual([1000, 0]);
  });
});

test('a critical blow stops the fight for a moment', () => {
  const ring = new Ring({}, { blk: 500 });
  const [hero, other] = ring.mFighters as [Charactar, Charactar];
  const pace = () => ring.mFighters.map((fighter) => fighter.spine()!.timeScale);
  const usual = pace();
  // The first number prevents a shot, and the second one makes the blow critical.
  ring.draws.push(100, 20);
  ring.pass(5, () => pace().includes(0));
  expect(pace()).toEqual([0, 0]);
  expect(ring.attackerBy()).toBe(hero);
  ring.pass(0.2);
  expect(pace()).toEqual(usual);
  ring.turnOf(other);
  expect(ring.attackerBy()).toBe(other);
});

describe('skills', () => {
  test.each([
    [SkillType.Double, 0, 24],
    [SkillType.Double, 10, 26],
    [SkillType.Poison, 0, 73],
    [SkillType.Stun, 0, 102],
    [SkillType.Normal, 10, 100],
  ])('skill %i with a bonus of %i percent by pets turns a power of 100 into a blow of %i', (skill, raised, blow) => {
    const ring = new Ring(learned);
    const [attacker, target] = ring.mFighters as [Charactar, Charactar];
    for (const power of ['cur_close_power', 'cur_ranged_power'] as const) attacker.setProperty(power, 100);
    attacker.valueByPetsToHero = () => raised;
    const row = Skill[skill - 1]!;
    expect(FunctionByItem[skill]!.init({ fight: ring, row, attacker, wrestle: ring.hero, target })()).toBe(blow);
  });

  test('each strike of a skill is decided by itself', () => {
    const ring = new Ring(learned);
    const [attacker, target] = ring.mFighters as [Charactar, Charactar];
    const strike = FunctionByItem[SkillType.Double]!.init({
      ...{ fight: ring, row: Skill[0]!, attacker, wrestle: ring.hero, target },
    });
    ring.draws.push(0, 100, 0);
    const dodged = [1, 2, 3].map(() => {
      strike();
      return ring.other.mDodged;
    });
    expect(dodged).toEqual([true, false, true]);
  });

  test('the thinking talent can make a skill ready sooner', () => {
    const ring = new Ring({ ...learned, ts: [{ id: TalentType.Thinking, va: 30 }] }, { blk: 500 });
    ring.hero.useSkill(SkillType.Double);
    ring.turnOf(ring.mFighters[1]!);
    expect(ring.hero.coolTimeBySkillId(SkillType.Double)).toBe(3);
    ring.draws.push(0, 0);
    ring.hero.handleRound();
    expect(ring.hero.useSkill(SkillType.Double)).toBe(true);
  });

  test.each([
    [0.69, SkillType.Health],
    [0.7, SkillType.Stun],
  ])('a hero that fights by itself with %d of its health chooses skill %i', (health, skill) => {
    const ring = new Ring(learned);
    const [hero] = ring.mFighters as [Charactar];
    hero.setProperty('healt', 1000);
    hero.setProperty('cur_healt', 1000 * health);
    ring.hero.setAutoCastSkill(true, true);
    const chosen = vi.spyOn(ring, 'notifyPrepareUseSkill');
    ring.pass(2.1);
    expect(chosen.mock.calls).toEqual([[skill]]);
  });

  test('a skill with a cooldown of three turns is ready in the third own turn after it', () => {
    const ring = new Ring(learned, { blk: 500 });
    const [hero] = ring.mFighters as [Charactar];
    expect(ring.hero.useSkill(SkillType.Double)).toBe(true);
    const free: boolean[] = [];
    for (let turn = 0; turn < 3; turn++) {
      ring.turnOf(hero);
      free.push(!ring.hero.coolTimeBySkillId(SkillType.Double));
    }
    expect(free).toEqual([false, false, true]);
    expect(ring.hero.useSkill(SkillType.Double)).toBe(true);
  });

  test('a turn that begins during a pause does not count for cooldowns', () => {
    const ring = new Ring(learned, { blk: 500 });
    const [hero] = ring.mFighters as [Charactar];
    ring.hero.useSkill(SkillType.Double);
    ring.turnOf(hero);
    ring.pass(20, () => ring.attackerBy() !== hero);
    ring.pass(0.5);
    ring.pause();
    ring.pass(20, () => ring.attackerBy() === hero);
    expect(ring.hero.coolTimeBySkillId(SkillType.Double)).toBe(2);
  });

  test('a shot is followed by the chosen skill in the same turn', () => {
    const ring = new Ring(marksman, { blk: 500 });
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    const played = vi.spyOn(hero, 'doAnimate');
    ring.hero.useSkill(SkillType.Double);
    ring.draws.push(0);
    ring.pass(20, () => ring.attackerBy() === other);
    expect(played.mock.calls.map(([action]) => action)).toEqual(['ranged', 'skillDouble']);
  });

  test('healing takes effect at once, and never exceeds full health', () => {
    const ring = new Ring(learned);
    const [hero] = ring.mFighters as [Charactar];
    hero.setProperty('cur_healt', stat(hero, 'healt') - 10);
    ring.hero.useSkill(SkillType.Health);
    ring.pass(2.1);
    expect(stat(hero, 'cur_healt')).toBe(stat(hero, 'healt'));
  });
});

describe('buffs', () => {
  // A round ends before the player's turn, so a stun by the enemy is a round shorter.
  test.each([
    ['the enemy', 1, [1], 1],
    ['the enemy', 1, [1, 1], 2],
    ['the player', 0, [1], 0],
    ['the player', 0, [2], 1],
  ])('stuns of %s (side %i) for %j rounds cost %i turns', (_, side, rounds, lost) => {
    const ring = new Ring({ blk: 500 }, { blk: 500 });
    const [stunned, from] = [ring.mFighters[side]!, ring.mFighters[1 - side]!];
    ring.turnOf(from);
    const wrestle = stunned.componentByName('Wrestle')!;
    for (const time of rounds) wrestle.buffTaker()!.createStun(from, stunned, time);
    const attack = vi.spyOn(wrestle, 'attack');
    ring.pass(30, () => attack.mock.results.some(({ value }) => value));
    expect(attack.mock.results.filter(({ value }) => value === false)).toHaveLength(lost);
  });

  test('a poison does no damage in a round in which it is dodged', () => {
    const ring = new Ring(learned, learned);
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    const health = stat(other, 'cur_healt');
    ring.other.buffTaker()!.createPoison(hero, other);
    ring.draws.push(0);
    ring.other.buffTaker()!.update();
    expect(stat(other, 'cur_healt')).toBe(health);
    ring.other.buffTaker()!.update();
    expect(stat(other, 'cur_healt')).toBeLessThan(health);
  });

  test('a shield absorbs damage until it is used up, and then its buff ends', () => {
    const ring = new Ring(learned);
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    const health = stat(hero, 'cur_healt');
    ring.hero.buffTaker()!.createShield(hero);
    hero.setProperty('shield_value', 30.5);
    ring.hero.hurtBy(other, 20);
    expect(stat(hero, 'cur_healt')).toBe(health);
    expect(ring.hero.buffTaker()!.createStun(other, hero, 1)).toBeNull();
    ring.hero.hurtBy(other, 20);
    expect(stat(hero, 'cur_healt')).toBe(health - 9);
    expect(hero.propertyByName('status_shielded')).toBe(false);
    expect(ring.hero.buffTaker()!.buffByName('status_shielded')).toBeNull();
  });

  test('two poisons hurt at once and end one by one, also when one of them breaks the shield', () => {
    const ring = new Ring(learned, learned);
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    const taker = ring.other.buffTaker()!;
    const hurt = vi.spyOn(ring, 'textByPoison');
    taker.createShield(other);
    other.setProperty('shield_value', 1);
    taker.createPoison(hero, other);
    taker.update();
    taker.createPoison(hero, other);
    expect(taker.buffByName('status_poison')!.count()).toBe(2);
    const hits = [1, 2, 3].map(() => {
      hurt.mockClear();
      taker.update();
      return hurt.mock.calls.length;
    });
    expect(hits).toEqual([2, 1, 0]);
    expect(other.propertyByName('status_poison')).toBe(false);
  });

  test('a fighter that is stunned during its attack does not hold the turn', () => {
    const ring = new Ring();
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    ring.pass(2.1);
    expect(ring.attackerBy()).toBe(hero);
    ring.hero.buffTaker()!.createStun(other, hero, 2);
    expect(ring.attackerBy()).toBe(other);
  });

  test('the turn ends after a shot that no attack can follow', () => {
    const ring = new Ring(marksman);
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    ring.draws.push(0);
    ring.pass(2.1);
    hero.setProperty('status_stunned', true);
    ring.pass(2, () => ring.attackerBy() === other);
    expect(ring.attackerBy()).toBe(other);
  });
});

describe('death', () => {
  test('the faith talent revives a fighter with a share of its health, and its turn is lost', () => {
    const ring = new Ring({ ts: [{ id: 3, va: 10 }] });
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    ring.draws.push(0);
    ring.hero.hurtBy(other, 1e9);
    ring.pass(1.5);
    expect(stat(hero, 'cur_healt')).toBe(Math.floor(stat(hero, 'healt') * 0.23));
    ring.pass(5, () => ring.attackerBy() === other);
    expect(ring.hero.deadAction()).toBe(false);
    expect(ring.mOvered).toBe(false);
  });

  test('a fighter that is back in the pool ignores all calls', () => {
    const ring = new Ring();
    const fighter = ring.hero;
    SpineCreator.share().freeHero(ring.mFighters[0]);
    fighter.loadProperties();
    expect(fighter.hurtBy(null, 10)).toBe(false);
    expect(fighter.attack(ring.mFighters[1]!)).toBe(false);
  });
});

test('a fighter that is getting up does so, whatever happens meanwhile', () => {
  const ring = new Ring({ ts: [{ id: TalentType.Faith, va: 30 }] });
  const [hero, other] = ring.mFighters as [Charactar, Charactar];
  ring.hero.hurtBy(other, 1e9);
  ring.draws.push(0);
  ring.pass(2, () => hero.spine()!.playing(0) === 'revive');
  const health = stat(hero, 'cur_healt');
  // The blow is blocked.
  ring.draws.push(0);
  ring.other.handleSkillHit = () => 20;
  ring.hero.takeHit(other);
  ring.hero.buffTaker()!.createStun(other, hero, 1);
  // It has won in the meantime, and would cheer.
  hero.doAnimate(Actions.win);
  ring.pass(2, () => !ring.hero.deadAction());
  expect([stat(hero, 'cur_healt') < health, ring.hero.deadAction()]).toEqual([true, false]);
  expect(hero.spine()!.playing(0)).toBe('stun');
});
