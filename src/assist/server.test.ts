import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { ask } from '../../gameserver/test/ask';
import { NetProtocol } from '../net/NetProtocol';
import type { AssistSlot } from '../net/operations/assist';
import { gained } from '../pets/rules';

vi.spyOn(console, 'log').mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();

/** Has pets and gems, and the level of all places but the last two. */
beforeEach(async () => {
  game = await newGame();
  game.server.change(game.id, ({ player }) => {
    player.user.ca = 35;
    player.user.gm = 8;
    for (const id of [1, 2, 81, 102]) player.pets[id] = gained(undefined, id);
    player.hero!.pids = [2, 0];
  });
});

type Told = AssistSlot & { is: AssistSlot[] };
const info = () => ask<Told>((done) => net.petPlusPosInfo(done));
const polish = (slot: number) => ask<Told & { nm: number }>((done) => net.petPlusPosFlush(slot, done));
const place = (slot: number, pet: number) => ask((done) => net.petPlusPosReplace(slot, pet, done));

test('places open with the level, and each takes a pet of its kind that has nothing else to do', async () => {
  expect((await info())!.is!.map(({ id }) => id)).toEqual([1, 2, 4]);
  const tried = [];
  for (const [slot, pet] of [
    [1, 81], // flies
    [1, 2], // stands beside the hero
    [1, 3], // is not there
    [3, 1], // no such place yet
    [7, 1],
    [1, 1],
    [2, 1], // sits there already
    [4, 102],
    [4, 81],
  ] as const) {
    tried.push((await place(slot, pet))!.rs === 0);
  }
  expect(tried).toEqual([false, false, false, false, false, true, false, true, true]);
  expect((await info())!.is!.map(({ pid }) => pid)).toEqual([1, 0, 81]);
});

test('two polishes a day are free, the next ones cost gems, and each makes the place better', async () => {
  const worth = async () => (await info())!.is![0]!.props.reduce((sum, { nm }) => sum + nm, 0);
  const before = await worth();
  expect([(await polish(1))!.nm, (await polish(1))!.nm]).toEqual([1, 2]);
  expect(game.player().user.gm).toBe(8);
  expect(await worth()).toBeGreaterThan(before);
  game.server.change(game.id, ({ player }) => {
    player.user.gm = 14;
  });
  // The place has come as far as its second or third grade.
  expect((await polish(1))!.rs).toBe(0);
  expect([4, 2]).toContain(game.player().user.gm);
  expect((await polish(1))!.rs).toBe(20);
  game.server.skip(24 * 3600 * 1000);
  expect((await polish(1))!.nm).toBe(1);
});

test('a place of the top grade cannot be polished', async () => {
  game.server.change(game.id, ({ player }) => {
    player.user.gm = 1000;
  });
  let last = await polish(1);
  for (let i = 0; i < 30 && last!.rs === 0; i++) last = await polish(1);
  expect(last!.rs).toBe(74);
  expect((await info())!.is![0]).toMatchObject({ gd: 5, per: 18, props: [{ nm: 25 }, { nm: 10 }] });
});
