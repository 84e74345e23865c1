import { beforeAll, describe, expect, test, vi } from 'vitest';
import { SkillType } from '../core/tables/Enum';
import type { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { Actions } from './Actions';
import { prepareFights } from './simulate';
import { stat } from './stat';
import { TalentType } from './talents';
import { Ring } from './test/Ring';

beforeAll(prepareFights);

/** Who has learnt all skills. */
const learned = { ss: [1, 2, 3, 4, 5].map((id) => ({ id, va: 1 })) };
/** So good a shot that each turn begins with one, when chance allows. */
const marksman = { ...learned, prn: 500 };

describe('one number decides over the dodge and the critical hit', () => {
  // At equal values: a dodge up to 10, and critical hits 15.2 further on.
  test.each([
    ['is dodged by who is quick', {}, 10, 'dodge'],
    ['strikes hard just above', {}, 11, 'crit'],
    ['strikes hard up to the end of that band', {}, 25, 'crit'],
    ['is plain above', {}, 26, 'plain'],
    ['strikes the stunned hard', { stunned: true }, 0, 'crit'],
    ['strikes the stunned hard less far up', { stunned: true }, 15, 'plain'],
    ['misses when the attacker is blind', { blind: true }, 100, 'dodge'],
    ['misses even the stunned then', { blind: true, stunned: true }, 0, 'dodge'],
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

test('a critical blow stops the time for a moment, and then the fight goes on', () => {
  const ring = new Ring({}, { blk: 500 });
  const [hero, other] = ring.mFighters as [Charactar, Charactar];
  const pace = () => ring.mFighters.map((fighter) => fighter.spine()!.timeScale);
  const usual = pace();
  // No shot, and then a number in the band of critical hits.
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
  test('a skill that takes three turns can be used again in the third own turn after', () => {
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

  test('a turn that begins during a pause cools skills down like any other', () => {
    const ring = new Ring(learned, { blk: 500 });
    const [hero] = ring.mFighters as [Charactar];
    ring.hero.useSkill(SkillType.Double);
    ring.turnOf(hero);
    ring.pass(20, () => ring.attackerBy() !== hero);
    ring.pass(0.5);
    ring.pause();
    ring.pass(20, () => ring.attackerBy() === hero);
    expect(ring.hero.coolTimeBySkillId(SkillType.Double)).toBe(1);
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

  test('healing counts at once, never beyond full health', () => {
    const ring = new Ring(learned);
    const [hero] = ring.mFighters as [Charactar];
    hero.setProperty('cur_healt', stat(hero, 'healt') - 10);
    ring.hero.useSkill(SkillType.Health);
    ring.pass(2.1);
    expect(stat(hero, 'cur_healt')).toBe(stat(hero, 'healt'));
  });
});

describe('what lasts', () => {
  test('a shield takes what it can of a blow, and goes with its buff when it is used up', () => {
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

  test('two poisons hurt side by side and end apart, also when one of them breaks the shield', () => {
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

  test('who is stunned in the middle of an attack does not hold the turn', () => {
    const ring = new Ring();
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    ring.pass(2.1);
    expect(ring.attackerBy()).toBe(hero);
    ring.hero.buffTaker()!.createStun(other, hero, 2);
    expect(ring.attackerBy()).toBe(other);
  });

  test('a shot that nothing can follow does not hold the turn', () => {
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
  test('faith gives back a share of the health, and the turn is lost', () => {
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

  test('a fighter that went back to the pool does nothing, whatever it is asked', () => {
    const ring = new Ring();
    const fighter = ring.hero;
    SpineCreator.share().freeHero(ring.mFighters[0]);
    fighter.loadProperties();
    expect(fighter.hurtBy(null, 10)).toBe(false);
    expect(fighter.attack(ring.mFighters[1]!)).toBe(false);
  });
});

test('whatever happens to who is just getting up does not keep him on the ground', () => {
  const ring = new Ring({ ts: [{ id: TalentType.Faith, va: 30 }] });
  const [hero, other] = ring.mFighters as [Charactar, Charactar];
  ring.hero.hurtBy(other, 1e9);
  ring.draws.push(0);
  ring.pass(2, () => hero.spine()!.playing(0) === 'revive');
  const health = stat(hero, 'cur_healt');
  // Blocked.
  ring.draws.push(0);
  ring.other.handleSkillHit = () => 20;
  ring.hero.takeHit(other);
  ring.hero.buffTaker()!.createStun(other, hero, 1);
  // He has won meanwhile, and would rejoice.
  hero.doAnimate(Actions.win);
  ring.pass(2, () => !ring.hero.deadAction());
  expect([stat(hero, 'cur_healt') < health, ring.hero.deadAction()]).toEqual([true, false]);
  expect(hero.spine()!.playing(0)).toBe('stun');
});
