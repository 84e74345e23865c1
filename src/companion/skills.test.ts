/*
 * Runs fights between two heroes in a `Ring` and checks what their pets' skills do to health,
 * stats and statuses. `fightWith` builds a fight from pets that `pet` and `can` describe, and
 * `turn` plays the hero's turn in one. Numbers pushed to `ring.draws` decide the chances, so a
 * test queues them just before the step that should use them.
 */
import { beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { stat } from '../battle/stat';
import { Ring } from '../battle/test/Ring';
import { prepareFights } from '../battle/test/simulate';
import type { Charactar } from '../hero/Charactar';
import { hush } from '../host/test/hush';
import type { Level, PetRecord } from '../net/records';
import type { Pet } from './Pet';

beforeAll(prepareFights);
beforeEach(hush);

/** Has no plain shot. */
const TIGER = 22;
/** Shoots when none of its skills acts. */
const PARROT = 102;
/**
 * A level beyond the end of a skill's lists: `valueByLevel` then takes the last entry.
 */
const LAST = 76;
/** Seconds until a pet has begun its first attack, and has not thrown yet. */
const SHOOTING = 2.15;
/** A random number with which every chance succeeds. */
const YES = 0;

/**
 * `can(101, [301, 2])` gives skill 101 at level 76 and skill 301 at level 2.
 */
const can = (...skills: (number | [skill: number, level: number])[]): Level[] =>
  skills.map((skill) => (typeof skill === 'number' ? { id: skill, va: LAST } : { id: skill[0], va: skill[1] }));
/**
 * Level, stars and grade are the same for all, so that two fights differ by the pets' ids and
 * skills alone.
 */
const pet = (id: number, sk: Level[] = []): Partial<PetRecord> => ({ id, lv: 50, star: 10, gd: 5, sk });

/** The hero has these pets, and maybe the other one too; both stand still until a test moves them. */
function fightWith(pets: Partial<PetRecord>[], others: Partial<PetRecord>[] = []) {
  const ring = new Ring({ pets }, { pets: others });
  const [hero, other] = ring.mFighters as [Charactar, Charactar];
  // There only if `TIGER` is among the pets; `PARROT` takes place 2.
  const ground = hero.petBy(1) as Pet;
  return { ring, hero, other, ground, health: () => ring.mFighters.map((fighter) => stat(fighter, 'cur_healt')) };
}

describe('as the fight begins', () => {
  test('a pet raises a stat of its hero, and a second one raises the result', () => {
    // The first list of skills goes to the parrot, the second to the tiger.
    const most = (...skills: Level[][]) =>
      stat(fightWith(skills.map((sk, i) => pet([PARROT, TIGER][i]!, sk))).hero, 'healt');
    const plain = most([], []);
    const once = most([], can([301, 2]));
    expect(once - Math.floor(plain * 1.033)).toBeLessThanOrEqual(1);
    expect(once).toBeGreaterThan(plain);
    // The second raise works on the stat that the first has left: 10000 would become about 10671,
    // where adding both to the plain stat would give 10660.
    expect(Math.abs(most(can([301, 2]), can([301, 2])) - plain * 1.033 ** 2)).toBeLessThan(2);
  });

  test('the hero begins in the full health that his pet has given him', () => {
    const { hero } = fightWith([pet(TIGER, can(301))]);
    expect(stat(hero, 'cur_healt')).toBe(stat(hero, 'healt'));
  });

  test('a pet is worth more by its skills, and so is its hero; others only help him', () => {
    const [plain, strong] = [[], can(101, 201)].map((sk) => fightWith([pet(TIGER, sk)]));
    expect(strong!.ground.health() - plain!.ground.health()).toBe(14580);
    // The same number as for the pet: what it gains in health reaches the hero in full.
    expect(stat(strong!.hero, 'healt') - stat(plain!.hero, 'healt')).toBe(14580);
    expect(strong!.hero.valueByPetsToHero('vampire_odds')).toBeCloseTo(9.4);
  });

  test("lasting skills are listed with the hero's, a raise only once it has happened, and none at its first level", () => {
    const shown = (...skills: Level[]) => {
      const ids: number[] = [];
      fightWith([pet(TIGER, skills)]).hero.visitPetBuffSkill((id) => ids.push(id));
      return ids;
    };
    // 101 and 402 are left out, though the pet has them.
    expect(shown(...can(101, 302, 404, 402, 410))).toEqual([302, 404, 410]);
    expect(shown(...can([302, 1]))).toEqual([]);
  });
});

describe('before a blow lands', () => {
  test('a pet takes its share, as long as it has the strength', () => {
    const { ring, hero, other, ground, health } = fightWith([pet(TIGER, can(404))]);
    const [whole, strength] = [stat(hero, 'cur_healt'), ground.health()];
    ring.hero.hurtBy(other, 100);
    // The share is 20 of 100, so 80 are left for the hero.
    expect([whole - health()[0]!, strength - ground.health()]).toEqual([80, 20]);
    // With 5 health left the pet takes 5 instead of 20. The hero loses 95, in all 175, and then
    // the whole 100 of the next blow, as the pet is dead.
    ground.takeHit(ground.health() - 5, false);
    ring.hero.hurtBy(other, 100);
    expect([whole - health()[0]!, ground.health()]).toEqual([175, 0]);
    ring.hero.hurtBy(other, 100);
    expect(whole - health()[0]!).toBe(275);
  });

  test('a pet gives its share back, but not for poison, and not to another pet that does the same', () => {
    const { ring, hero, other, health } = fightWith([pet(TIGER, can(405))], [pet(TIGER, can(405))]);
    const [own, whole] = health() as [number, number];
    ring.hero.hurtBy(other, 100);
    // The 20 given back come without an attacker, so the other pet has nobody to return a share
    // to.
    expect(health()).toEqual([own - 100, whole - 20]);
    ring.hero.hurtBy(other, 100, { poison: true });
    ring.other.hurtBy(hero, 100);
    // The hero loses 100 by the poison, which gives nothing back, and 20 by the thorns of the
    // other's pet: 100 + 100 + 20 = 220. The other loses 20 + 100.
    expect(health()).toEqual([own - 220, whole - 120]);
  });

  test('a pet gives itself for a hero whose last blow it would be; a second one need not', () => {
    const { ring, hero, other, ground, health } = fightWith([pet(TIGER, can(409)), pet(PARROT, can(409))]);
    ring.draws.push(YES, YES, YES);
    // Even with lucky draws no pet steps in, because the hero has more health than the blow takes.
    ring.hero.hurtBy(other, 100);
    expect(ground.health()).toBeGreaterThan(0);
    hero.setProperty('cur_healt', 100);
    // Drops what the first blow left over, so that the next one starts with exactly one lucky
    // draw.
    ring.draws.length = 0;
    ring.draws.push(YES);
    ring.hero.hurtBy(other, 100);
    // The guard takes 110 off a blow of 100, which leaves the hero 10 above his 100.
    expect(health()[0]).toBe(110);
    // The pet at place 2 gave itself; the blow then counts as 0, so the other one stays alive.
    expect([1, 2].map((type) => (hero.petBy(type) as Pet).health() > 0)).toEqual([true, false]);
  });

  test('a pet protects its hero from a stun, not from the blow', () => {
    const { ring, hero, other } = fightWith([pet(TIGER, can(410))]);
    const taker = ring.hero.buffTaker()!;
    ring.draws.push(YES);
    expect(taker.createStun(other, hero, 2)).toBeNull();
    expect(hero.propertyByName('status_stunned')).toBeFalsy();
    // No lucky draw is queued for this second try, and the stun gets through.
    expect(taker.createStun(other, hero, 2)).not.toBeNull();
  });
});

describe("in the hero's turn", () => {
  /** The hero himself cannot do anything in it, and nobody is near his end. */
  function turn(pets: Partial<PetRecord>[], prepare = (_: ReturnType<typeof fightWith>) => {}) {
    const fight = fightWith(pets);
    const { ring, hero, other, health } = fight;
    // Keeps the hero from striking, so that what the other loses comes from the pet.
    hero.setProperty('status_stunned', true);
    for (const fighter of [hero, other])
      for (const key of ['healt', 'cur_healt'] as const) fighter.setProperty(key, 1e6);
    // After the health is set, so that a test can change it, and before it is read, so that only
    // later losses count.
    prepare(fight);
    const before = health()[1]!;
    // Stops when the turn goes over to the other, so a shot counts only if it lands while the
    // hero's turn is held.
    ring.pass(10, () => ring.attackerBy() === other);
    return { ...fight, lost: before - health()[1]! };
  }

  test('a shot holds the turn open until it lands, and a pet without a figure shoots too', () => {
    const { lost } = turn([pet(PARROT)]);
    expect(lost).toBeGreaterThan(0);
    // Without a skeleton no animation can time the throw, yet the loss has to be the same.
    const still = turn([pet(PARROT)], ({ hero }) => Object.assign(hero.petBy(2)!, { mSpine: null }));
    expect(still.lost).toBe(lost);
  });

  test('both shots of one pet land', () => {
    const { hero, lost } = turn([pet(TIGER, can(407, 408))], ({ ring }) => ring.draws.push(YES, YES));
    // Lightning deals 1.5 times the close power and fire 3 times: with 101 that is 151 + 303 =
    // 454.
    expect(lost).toBe(Math.floor(1.5 * stat(hero, 'close_power')) + 3 * stat(hero, 'close_power'));
  });

  test('a pet that dies in the middle of its attack still throws', () => {
    const { lost } = turn([pet(TIGER, can(408))], ({ ring, ground }) => {
      ring.draws.push(YES);
      ring.pass(SHOOTING);
      ground.takeHit(1e9, false);
    });
    expect(lost).toBeGreaterThan(0);
  });

  test('a pet whose other skill has acted does not shoot', () => {
    const heals = turn([pet(PARROT, can(402))], ({ ring, hero }) => {
      ring.draws.push(YES);
      // Replaces the million from `turn`, so that the healing can be seen.
      hero.setProperty('cur_healt', 1);
    });
    expect([heals.lost, stat(heals.hero, 'cur_healt') > 4504]).toEqual([0, true]);
    // Without a lucky draw the healing does not act, and the plain shot takes its place.
    expect(turn([pet(PARROT, can(402))]).lost).toBeGreaterThan(0);
  });

  test('lightning paralyses for good, and soot blinds for two rounds', () => {
    const paralysed = turn([pet(TIGER, can(407))], ({ ring }) => ring.draws.push(YES));
    expect(paralysed.other.propertyByName('status_stunned')).toBe(true);
    const blind = turn([pet(TIGER, can(401))], ({ ring }) => ring.draws.push(YES));
    // 2 comes from the skill itself; `blindShot` would fall back to 5.
    expect(blind.ring.other.buffTaker()!.buffByName('status_blind')?.time()).toBe(2);
  });

  test('nobody is hurt once the fight is decided', () => {
    const { ring, health } = fightWith([pet(PARROT)]);
    ring.pass(SHOOTING);
    ring.over();
    const before = health();
    // Three seconds, enough for the throw and its flight of 0.3, whose landing must then do
    // nothing.
    for (let i = 0; i < 60; i++) ring.mFighters[0]!.update(0.05);
    expect(health()).toEqual(before);
  });
});
