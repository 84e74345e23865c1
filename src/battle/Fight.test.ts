import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import type { Charactar } from '../hero/Charactar';
import { hush } from '../host/test/hush';
import { Stages } from '../stage/Stages';
import { stat } from './stat';
import { garbled, randomContender } from './test/contenders';
import { Ring } from './test/Ring';
import { fightHero, fightMonsters, prepareFights } from './test/simulate';

beforeAll(prepareFights);
beforeEach(hush);

describe('a fight without a picture', () => {
  test('2000 duels between heroes with all kinds of pets end with a winner or by time, and none gets stuck', () => {
    const outcomes = Array.from({ length: 2000 }, (_, seed) =>
      fightHero(randomContender(seed), randomContender(seed + 5000), seed),
    );
    const won = (side: number) => outcomes.filter(({ winner }) => winner === side);
    for (const { winner, health, longestTurn } of outcomes) {
      expect(health.every((left) => left >= 0 && left <= 1)).toBe(true);
      expect(health[0] > 0 && health[1] > 0).toBe(winner === 0);
      expect(longestTurn).toBeLessThan(10);
    }
    expect(won(0).length).toBeLessThan(100);
    expect(Math.min(won(1).length, won(2).length)).toBeGreaterThan(700);
  }, 60_000);

  test('1000 fights of heroes with pets against monsters of their level end, and none gets stuck', () => {
    const outcomes = Array.from({ length: 1000 }, (_, seed) => {
      const hero = randomContender(seed);
      const { easy } = Stages[Math.floor(hero.level * 3.5)] ?? Stages.at(-1)!;
      return fightMonsters(hero, easy, seed);
    });
    for (const { longestTurn } of outcomes) expect(longestTurn).toBeLessThan(20);
    // A few heroes only defend themselves until the time is over.
    expect(outcomes.filter(({ winner }) => !winner).length).toBeLessThan(30);
  }, 60_000);

  test('heroes with senseless records can fight too', () => {
    for (let seed = 0; seed < 500; seed++) {
      const pair = [seed, seed + 5000].map((each) => garbled(randomContender(each), each));
      const { health } = fightHero(pair[0]!, pair[1]!, seed);
      expect(health.every((left) => left >= 0 && left <= 1)).toBe(true);
    }
  });

  test('the same seed gives the same fight', () => {
    const [hero, monsters] = [randomContender(3), [111, 112, 113]];
    const seeds = [1, 2, 1];
    const [one, other, again] = seeds.map((seed) => fightMonsters({ ...hero, level: 20 }, monsters, seed));
    expect(again).toEqual(one);
    expect(other).not.toEqual(one);
  });
});

describe('turns', () => {
  test('the turn passes once, when its last locker is removed', () => {
    const ring = new Ring();
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    const turns = vi.spyOn(ring, 'handleTurn');
    expect(ring.removeLocker(hero, 5)).toBe(0);
    ring.addLocker(hero, 5);
    ring.addLocker(hero, 5);
    ring.addLocker(hero, 6);
    expect(ring.removeLocker(hero, 7)).toBe(2);
    expect(ring.removeLocker(hero, 6)).toBe(1);
    expect(turns).not.toHaveBeenCalled();
    ring.removeLocker(hero, 5);
    expect(turns).toHaveBeenCalledTimes(1);
    expect(ring.attackerBy()).toBe(other);
  });

  test('only the fighter whose turn it is can hold the turn, also between two heroes of one kind', () => {
    const ring = new Ring();
    const [hero, other] = ring.mFighters as [Charactar, Charactar];
    ring.addLocker(other, 5);
    ring.addLocker(hero, 6);
    ring.removeLocker(other, 6);
    expect(ring.attackerBy()).toBe(hero);
  });

  test('the fight ends by time before an attack that is due at the same moment', () => {
    const ring = new Ring();
    const attack = vi.spyOn(ring.hero, 'attack');
    ring.resetTime(1990);
    ring.pass(3);
    expect(ring.mOvered).toBe(true);
    expect(attack).not.toHaveBeenCalled();
  });

  test('a fatal blow at the last moment still wins', () => {
    const ring = new Ring();
    const win = vi.fn(() => ring.over());
    Object.assign(ring, { handleWin: win });
    ring.resetTime(1000);
    ring.pass(0.9);
    ring.other.hurtBy(ring.mFighters[0], 1e9);
    ring.pass(5);
    expect(win).toHaveBeenCalledTimes(1);
  });

  test('the fight goes on when its screen closes', () => {
    const ring = new Ring();
    ring.viewListener(null);
    ring.pass(200, () => ring.mOvered);
    expect(ring.mFighters.some((fighter) => fighter.propertyByName('death'))).toBe(true);
  });
});

test('deaths during a pause take effect in their order when the fight goes on', () => {
  const ring = new Ring();
  const [hero, other] = ring.mFighters as [Charactar, Charactar];
  const ends: string[] = [];
  Object.assign(ring, { handleWin: () => ends.push('won'), handleLose: () => ends.push('lost') });
  ring.pause();
  ring.other.hurtBy(hero, 1e9);
  ring.pass(1);
  ring.hero.hurtBy(null, 1e9);
  ring.pass(5);
  expect(ends).toEqual([]);
  ring.resume();
  expect(ends).toEqual(['won', 'lost']);
  expect(stat(other, 'cur_healt')).toBe(0);
});
