import { beforeEach, expect, test, vi } from 'vitest';
import { Code } from '../../gameserver/codes';
import { newGame } from '../../gameserver/onTestHost';
import type { Player } from '../../gameserver/Player';
import { featProgress } from '../../gameserver/progress';
import { ask } from '../../gameserver/test/ask';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { play } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import { Feat } from '../tasks/Achieve';
import { givePet } from './server';
import { petRecord } from './test/pets';

vi.spyOn(console, 'log').mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();

beforeEach(async () => {
  game = await newGame();
});

const have = (change: (player: Player) => void) => game.server.change(game.id, ({ player }) => change(player));
const havePet = (id: number, grown = {}) =>
  have(({ pets }) => {
    pets[id] = petRecord(id, grown);
  });
const pet = (id: number) => game.player().pets[id]!;

const star = (id: number) => ask((done) => net.petUpStar(id, done));
const grade = (id: number) => ask((done) => net.petUpGrade(id, done));
const feed = (id: number, food: number, nm: number) => ask((done) => net.petUpLv(id, food, nm, done));
const train = (id: number, skill: number) => ask((done) => net.petSkillUp(id, skill, done));
const takeAlong = (...ids: number[]) => ask((done) => net.petSet(ids, done));

test("a star costs what its step asks for, up to the last one and within the player's level", async () => {
  have(({ items }) => Object.assign(items, { 3500: 500, 3400: 139 }));
  expect(await star(1)).toMatchObject({ rs: 0, sg: [{ id: 3500, nm: 300 }], spet: [{ id: 1, star: 2 }] });
  expect(await star(1)).toMatchObject({ rs: 0, sg: [{ id: 3500, nm: 0 }] });
  expect((await star(1))!.rs).toBe(Code.noItem);
  havePet(1, { star: 9 });
  expect((await star(1))!.rs).toBe(Code.noItem);
  havePet(1, { star: 10 });
  expect((await star(1))!.rs).toBe(Code.levelTooLow);
  havePet(1, { star: 91 });
  expect((await star(1))!.rs).toBe(Code.failed);
  expect((await star(2))!.rs).toBe(Code.notInTable);
});

test('copies and pets taken apart count for the achievement, which asks for more than there are kinds', () => {
  game.server.change(game.id, (act) => {
    for (const calls of [12, 8]) {
      for (let call = 0; call < calls; call++) givePet(act, 81);
      act.player.pets[81]!.nm = 0;
    }
  });
  expect(featProgress(game.player(), Feat.Pets)).toBeGreaterThanOrEqual(20);
});

test('a grade takes a copy', async () => {
  expect((await grade(1))!.rs).toBe(Code.noItem);
  havePet(1, { nm: 2 });
  expect(await grade(1)).toMatchObject({ rs: 0, spet: [{ gd: 2, nm: 1 }] });
  havePet(1, { nm: 2, gd: 7 });
  expect((await grade(1))!.rs).toBe(Code.levelTooLow);
});

test('a pet eats only while it may grow', async () => {
  have(({ items }) => Object.assign(items, { 3301: 300, 3304: 2, 3201: 1 }));
  expect((await feed(1, 3201, 1))!.rs).toBe(Code.notInTable);
  expect(await feed(1, 3304, 1)).toMatchObject({ rs: 0, spet: [{ lv: 2, exp: 0 }] });
  // Up to level 7 it takes 11300 + 12600 + 13900 + 15200 + 16500.
  expect(await feed(1, 3301, 99)).toMatchObject({ rs: 0, sg: [{ id: 3301, nm: 230 }], spet: [{ lv: 7, exp: 500 }] });
  expect((await feed(1, 3301, 1))!.rs).toBe(Code.levelTooLow);
  expect((await feed(1, 3304, -1))!.rs).not.toBe(0);
});

test("only skills that the pet's grade brings can be raised", async () => {
  havePet(2);
  have(({ user }) => Object.assign(user, { gd: 12000 }));
  expect((await train(2, 201))!.rs).toBe(Code.failed);
  expect((await train(2, 401))!.rs).toBe(Code.failed);
  expect(await train(2, 102)).toMatchObject({ rs: 0, su: { gd: 2000 }, spet: [{ sk: [{ id: 102, va: 2 }] }] });
  expect((await train(2, 102))!.rs).toBe(Code.noGold);
});

test('one pet walks and one flies beside the hero, and both have to be there', async () => {
  havePet(81);
  expect(await takeAlong(1, 81)).toMatchObject({ rs: 0, sh: { pids: [1, 81] } });
  expect(await takeAlong(0, 81)).toMatchObject({ rs: 0, sh: { pids: [0, 81] } });
  for (const ids of [[81, 1], [2, 0], [1], [-1, 0]]) expect((await takeAlong(...ids))!.rs, `${ids}`).not.toBe(0);
  have(({ hero }) => {
    hero!.tpid = [1];
  });
  expect((await takeAlong(1, 81))!.rs).toBe(Code.failed);
});

test('copies are taken apart, the pet itself stays', async () => {
  havePet(22, { nm: 3 });
  const melt = (nm: number) => ask<{ gs: ItemAmount[] }>((done) => net.petDeco(22, nm, done));
  const reply = await melt(2);
  expect(reply).toMatchObject({ rs: 0, spet: [{ id: 22, nm: 1 }] });
  expect(reply!.sg).toEqual(expect.arrayContaining([...reply!.gs!]));
  expect((await melt(2))!.rs).not.toBe(0);
  expect((await melt(0))!.rs).not.toBe(0);
});

test('the furnace changes as often as there is enough', async () => {
  have(({ items }) => Object.assign(items, { 3502: 12 }));
  const change = async (times: number) => {
    net.petExchange(3502, 1, times, () => {});
    await play(0.2);
    return [game.player().items[3502], game.player().items[3503]];
  };
  expect(await change(3)).toEqual([12, undefined]);
  expect(await change(2)).toEqual([0, 6]);
});

const begin = async (egg: number) => {
  let begun = false;
  net.startPetsBorn(1, egg, () => {
    begun = true;
  });
  await play(0.2);
  return begun;
};
/** The pets that have come out. */
const finish = async () => {
  let pets: number[] = [];
  net.finishPetsBorn(1, 0, ({ spet }) => {
    pets = spet.map(({ id }) => id);
  });
  await play(0.2);
  return pets;
};

test('one egg at a time hatches, in its time, and once', async () => {
  have(({ items }) => Object.assign(items, { 3207: 2 }));
  expect([await finish(), await begin(1001), await begin(3207), await begin(3207)]).toEqual([[], false, true, false]);
  expect(game.player().items[3207]).toBe(1);
  await play(179);
  expect(await finish()).toEqual([]);
  await play(1);
  const [born] = await finish();
  expect([1, 81]).toContain(born);
  expect(pet(born!)).toMatchObject(born === 1 ? { nm: 1 } : { nm: 0, lv: 1 });
  expect(await finish()).toEqual([]);
});

test('a video shortens the time of an egg, and of the next one, but only one in half an hour', async () => {
  have(({ items }) => Object.assign(items, { 3208: 1, 3209: 1 }));
  const watch = () => ask((done) => net.videoAdDo(done, 7));
  const minutesFor = async (egg: number) => {
    await begin(egg);
    let minutes = 0;
    for (; !(await finish()).length; minutes++) await play(60);
    return minutes;
  };
  expect([(await watch())?.rs, await watch()]).toEqual([0, null]);
  expect([await minutesFor(3208), await minutesFor(3209)]).toEqual([0, 5]);
});

test('a video that was seen before midnight counts after it as well', async () => {
  const untilMidnight = new Date(game.server.now()).setHours(24, 0, 0, 0) - game.server.now();
  game.server.skip(untilMidnight - 60_000);
  const watched = game.server.now();
  await ask((done) => net.videoAdDo(done, 7));
  game.server.skip(120_000);
  const told = await ask<{ nm: number; lt: number }>((done) => net.videoAdInfo(done, 7));
  expect(told).toMatchObject({ nm: 0, lt: expect.closeTo(watched, -4) });
});
