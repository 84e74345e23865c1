import { expect, test } from 'vitest';
import { petRecord } from '../pets/test/pets';
import { AdventureTask, Companion } from './AdventureTask';
import {
  advance,
  changeOf,
  experienceOf,
  extraByItem,
  extraByPets,
  firstTitles,
  powersOf,
  priceToFinish,
  rewardOf,
  successByFriends,
  successByPets,
  taskBy,
} from './rules';
import { isStaffed, nextFree, percent, placeOf, put, staffFor } from './staff';

test('pets make a success likely by their growth, friends by their level', () => {
  const [S, A, B] = [2, 5, 1];
  expect([1, 2, 3].map((gd) => [S, A, B].map((pet) => successByPets(gd, [pet])))).toEqual([
    [1, 1, 0.95],
    [1, 0.95, 0.9],
    [0.95, 0.9, 0.8],
  ]);
  expect([successByPets(3, [S, S]), successByPets(3, [999]), successByPets(0, [S])]).toEqual([1.9, 0, 0]);
  expect([20, 21, 50, 51, 100, 101].map((level) => successByFriends(1, [level]))).toEqual([1, 0.8, 0.8, 1, 1, 0]);
});

test('strong pets and a good lunch bring more home', () => {
  const shares = Array.from({ length: 700 }, (_, i) => extraByPets(Array.from({ length: i }, () => petRecord(2))));
  expect([shares[0], shares.at(-1)]).toEqual([0, 0.44]);
  expect([...new Set(shares)].slice(0, 4)).toEqual([0, 0.06, 0.08, 0.1]);
  expect([
    extraByItem(6404, 0),
    extraByItem(6404, 6404),
    extraByItem(6001, 6001),
    extraByItem(undefined, 6404),
  ]).toEqual([1, 1.05, 0, 0]);
});

test.each([
  [true, 1, 0, 0, [16_000], 100],
  [true, 3, 0.1, 0.025, [33_825], 100],
  [false, 3, 0.1, 0, [], 80],
])('success %s, grade %i: the rewards are %j', (succ, gd, extra, castles, rewards, ep) => {
  const outcome = { task: taskBy(100)!, succ, gd, extra, castles };
  expect([rewardOf(outcome).map(({ nm }) => nm), experienceOf(outcome)]).toEqual([rewards, ep]);
});

test('what is left of the time has its price, and changes have theirs once the free ones are used', () => {
  expect([0, 1, 59_200, 60_000, 3 * 60_000, 7 * 60_000, 60 * 60_000].map(priceToFinish)).toEqual([
    0, 2, 2, 2, 5, 12, 100,
  ]);
  expect([0, 1, 3, 4].map((used) => changeOf(used, taskBy(205)))).toEqual([
    ...[
      { free: 3, price: 0 },
      { free: 2, price: 0 },
    ],
    ...[
      { free: 0, price: 440 },
      { free: 0, price: 440 },
    ],
  ]);
});

test('titles rise with experience, and even the first ones make the hero stronger', () => {
  expect(powersOf(firstTitles())).toEqual([22, 2, 2, 4, 2, 2, 2, 2]);
  expect(advance({ tp: 1, lv: 0, ep: 950 }, 100)).toEqual({ tp: 1, lv: 1, ep: 50 });
  expect(advance({ tp: 1, lv: 0, ep: 0 }, 3500)).toEqual({ tp: 1, lv: 2, ep: 500 });
  expect(advance({ tp: 3, lv: 20, ep: 110_900 }, 500)).toEqual({ tp: 3, lv: 20, ep: 111_400 });
});

test('every task can be staffed in the dialog, and lists something that it brings', () => {
  for (const task of AdventureTask) {
    expect(staffFor(task).length).toBeLessThanOrEqual(3);
    expect(task.items.length).toBeGreaterThan(0);
  }
});

test('the choice goes on to the next free place, and around', () => {
  const { GroundPet, FlyingPet, Friend } = Companion;
  let staff = staffFor(taskBy(300)!);
  expect([staff.map(({ tp }) => tp), nextFree(staff, 0)]).toEqual([[GroundPet, GroundPet, Companion.Item], 1]);
  staff = put(put(staff, 0, 7), 1, 9);
  expect([nextFree(staff, 1), isStaffed(staff), nextFree(put(staff, 2, 6401), 2)]).toEqual([2, true, 2]);
  staff = put(staff, 0, 0);
  expect([nextFree(put(staff, 2, 6401), 1), isStaffed(staff)]).toEqual([0, false]);

  // A friend can have the number of a pet.
  staff = put(staffFor(taskBy(600)!), 1, 7);
  expect([placeOf(staff, Friend, 7), placeOf(staff, GroundPet, 7), placeOf(staff, FlyingPet, 0)]).toEqual([1, -1, -1]);
});

test('shares are told with one decimal', () => {
  expect([0.95, 1.23, 0, 0.05].map(percent)).toEqual(['95.0', '123.0', '0.0', '5.0']);
});
