import { beforeEach, expect, test } from 'vitest';
import { game } from '../core/views/game';
import type { Node } from '../engine';
import { SpineCreator } from '../hero/SpineCreator';
import { prepareFigures, record } from '../hero/test/figures';
import type { HeroRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { Refining } from './Refining';
import { piecesAdd, suitsAdd } from './stats';
import { suitLines } from './words';

let scene: Node;
beforeEach(async () => {
  scene = await prepareFigures();
});

const naked = { mei: 0, dii: 0, shi: 0, hai: 0, dri: 0, soi: 0 };
const wearing = (more: Partial<HeroRecord>) =>
  SpineCreator.share()
    .createHero(record({ ...naked, ...more }), scene)
    .componentByName('EquComponent')!;

const HEALTH = 12;
const RANGED_POWER = 8;
test.each([
  [{ mei: 5005, dii: 5205 }, HEALTH, 21600],
  [{ mei: 5004, shi: 5104 }, RANGED_POWER, 0],
  [{ mei: 5004, shi: 5104, dii: 5204 }, RANGED_POWER, 1560],
])('wearing %j gives %i of a set: %i', (worn, stat, value) => {
  expect(suitsAdd(wearing(worn).wearing(), stat, Refining.rows)).toBe(value);
});

test.each([
  [[5004, 5104], 2],
  [[5004, 5104, 5204], 4],
])('of a set with three pieces and one bonus, wearing %j shows %i lines as reached', (worn, reached) => {
  expect(suitLines(5004, worn).match(/#267324/g)).toHaveLength(reached);
});

test('a set gives the bonuses of all tiers up to the number of worn pieces', () => {
  // The skeleton's hunter: dodge chance for two, crit for four, strength for six.
  const pieces = { mei: 5009, shi: 5109, dii: 5209, hai: 5309 };
  const worn = wearing(pieces).wearing();
  expect([10, 5, 1].map((stat) => suitsAdd(worn, stat, Refining.rows))).toEqual([8.24, 824, 0]);
});

test.each([
  [0, [0, 1, 0]],
  [13, [13, 3, 1]],
  [95, [89, 15, 5]],
])('level %i of a slot is grade and star %j', (level, info) => {
  expect(wearing({ me: level }).partInfoByIndex(0)).toEqual(info);
});

test('a level beyond the table reads its last row', () => {
  const top = wearing({ me: 89, dr: 89 });
  const beyond = wearing({ me: 89, dr: 89 });
  beyond.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data: { me: 700, dr: 700 } });
  expect(beyond.powersBy()).toEqual(top.powersBy());
  expect(top.powersBy()![0]).toBe(7989);
});

test('an outfit adds to the stats also when it is hidden', () => {
  const [plain, dressed] = [wearing({}), wearing({ fh: 2100, fhs: 0 })].map((hero) => hero.powersBy()!);
  expect(dressed!.map((value, stat) => value - plain![stat]!)).toEqual([5, 0, 0, 5, 0, 0, 0, 0]);
});

test('only the refined copy of an item counts as refined', () => {
  const user = UserSystem.share().updateHostUser({ rs: 0 } as never);
  user.sysncRefinedItems([{ id: 5001, ep: 1e9 }], []);
  const strength = (worn: Partial<HeroRecord>) => piecesAdd(wearing(worn).wearing(), 1, Refining.rows);
  expect(strength({ mei: 5001, ds: [1, 0, 0, 0, 0, 0] })).toBeGreaterThan(strength({ mei: 5001 }));
});

test('the server cannot take clothes off, but puts the hat on and off', () => {
  const equipment = wearing({ mei: 5004, has: 1 });
  equipment.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data: { mei: 0, me: 0, has: 0 } });
  expect([equipment.displayInfoByIndex(0)[0], equipment.isHatVisible()]).toEqual([5004, false]);
});

test('a copy in a fight does not change with its original', () => {
  const original = SpineCreator.share().createHero(record({ me: 7 }), scene);
  const copy = SpineCreator.share().createClonedHero(scene, original).componentByName('EquComponent')!;
  original.responseEvent({ type: game.evts.SYSNC_SERVER_DATA, data: { me: 8, mei: 5005 } });
  expect(copy.displayInfoByIndex(0)).toEqual([5001, 2, 1]);
});

test.each([
  [0, 1],
  [5201, 1],
  [5203, 2],
])('ranged weapon %i is of kind %i', (dii, kind) => {
  expect(wearing({ dii }).rangedWeaponType()).toBe(kind);
});

test('a slot can be strengthened as soon as its price is in the bag', () => {
  const user = UserSystem.share().updateHostUser({ rs: 0 } as never);
  user.sysncItems([{ id: 3703, nm: 299 }]);
  expect(wearing({}).upgradeable()).toBe(false);
  user.sysncItems([{ id: 3703, nm: 300 }]);
  expect(wearing({}).upgradeable()).toBe(true);
  expect(wearing({ me: 84, di: 84, sh: 84, ha: 84, dr: 84, so: 84 }).upgradeable()).toBe(false);
});
