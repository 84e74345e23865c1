import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { DAY } from '../core/time';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import type { AssistSlot } from '../net/operations/assist';
import { PetMan } from '../pets/PetMan';
import { gained } from '../pets/rules';
import { assist as room } from '.';
import { AssistSystem } from './AssistSystem';
import { getIllustrated, powerBy } from './IllustratedSystem';
import { PetsIllustrated } from './PetsIllustrated';
import { helpOf } from './rules';

beforeEach(() => hush());

const own = (...ids: number[]) => PetMan.share().syncPets(ids.map((id) => gained(undefined, id)));

test('a place gives its own bonuses, and a share of what its pet is worth if that is still there', () => {
  const props = [10, 11, 99].map((id) => ({ id, nm: 7 }));
  const slot: AssistSlot = { id: 1, tp: 1, gd: 2, pid: 1, per: 10, props };
  const share = [5.5, 0.64, 0.64, 0.93, 0.64, 0.64, 0.64, 0.64];
  const help = [7 + 5.5, 7 + 0.64, ...share.slice(2)];
  expect(helpOf(slot, gained(undefined, 1))).toEqual(help.map((value) => expect.closeTo(value, 6)));
  expect(helpOf(slot)).toEqual([7, 7, 0, 0, 0, 0, 0, 0]);
});

test('the book adds the bonus of each kind of pet that the player has, and all of them at the end', () => {
  expect(getIllustrated().every(({ lock }) => lock)).toBe(true);
  own(5, 5, 44);
  expect(powerBy()).toEqual([0, 0, 0, 0, 0, 0, 0, 40]);
  own(...PetsIllustrated.map(({ id }) => id));
  expect(powerBy()).toEqual([20, 40, 140, 30, 30, 30, 100, 130]);
});

test('a new level brings new places', async () => {
  const { server, id } = await newGame();
  const assist = AssistSystem.share();
  for (const [ca, isOpen] of [
    [24, false],
    [25, true],
  ] as const) {
    server.change(id, ({ player }) => {
      player.user.ca = ca;
    });
    assist.lvUpupdate();
    await play(0.1);
    expect(assist.isFree()).toBe(isOpen);
  }
});

test('polishes are free twice a day, and only where there is something to polish', async () => {
  const { server, id } = await newGame();
  const assist = AssistSystem.share();
  assist.info();
  await play(0.1);
  expect(assist.isFree()).toBe(false);
  server.change(id, ({ player }) => {
    player.user.ca = 25;
  });
  assist.info();
  await play(0.1);
  const free = [assist.isFree()];
  for (let i = 0; i < 2; i++) {
    assist.flush(1);
    await play(0.1);
    free.push(assist.isFree());
  }
  for (const days of [0, 1]) {
    server.skip(days * DAY);
    room.pushes![17]!({}, 0);
    await play(0.1);
    free.push(assist.isFree());
  }
  expect(free).toEqual([true, true, false, false, true]);
});

test('an answer that does not come leaves all as it is', async () => {
  const { server, id } = await newGame();
  server.change(id, ({ player }) => {
    player.user.ca = 25;
  });
  const assist = AssistSystem.share();
  assist.info();
  await play(0.1);
  const before = structuredClone(assist.getById(1));
  const done = vi.fn();
  for (const command of ['pet_help_info', 'pet_help_flush']) server.faults.set(command, 'drop', 1);
  assist.info(done);
  assist.flush(1, done);
  await play(30);
  expect(done.mock.calls).toEqual([[], [null]]);
  expect(assist.getById(1)).toEqual(before);
});
