/*
 * Plays the adventure requests against a test server through NetProtocol, as a client would. Each
 * test starts with a new game whose player has level 3 and three pets. A test puts a known task on
 * a field with waits, sends a team, moves the clock with skip and checks the reply or the stored
 * player. Where chance would decide, the stored record is overwritten through have, which changes
 * the player without any request.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { timesOf } from '../../gameserver/deeds';
import { newGame } from '../../gameserver/onTestHost';
import type { Player } from '../../gameserver/Player';
import { ask } from '../../gameserver/test/ask';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { MINUTE } from '../core/time';
import { NetProtocol } from '../net/NetProtocol';
import type { AdventureRecord, DispatchSlot, FieldChange } from '../net/operations/adventure';
import type { PetRecord } from '../net/records';
import { taskBy } from './rules';

vi.spyOn(console, 'log').mockReturnValue();

const DIGGER = 1;
const BAT = 81;
const LUNCH = 6402;

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();
const have = (change: (player: Player) => void) => game.server.change(game.id, ({ player }) => change(player));
const pet = (id: number, more: Partial<PetRecord> = {}): PetRecord => ({
  ...{ id, lv: 1, star: 1, gd: 1, nm: 0, exp: 0, sk: [] },
  ...more,
});

/**
 * This is more than a look: asking for the fields also draws tasks for newly opened ones and ends
 * adventures whose time is over.
 */
const fields = async () => (await ask<{ is?: FieldChange[] }>((done) => net.adventureInfo(done)))!;
const field = async (fid = 1) => (await fields()).is!.find((record) => record.fid === fid)!;
const begin = (gs: readonly Partial<DispatchSlot>[], fid = 1) =>
  ask<AdventureRecord>((done) => net.adventureBegin(fid, gs as DispatchSlot[], done));
const finish = (f: 0 | 1, fid = 1) => ask((done) => net.adventureFinish(fid, f, done));
const claim = (tp: 1 | 2, fid = 1) => ask<{ gs?: ItemAmount[] }>((done) => net.adventureClaim(fid, tp, done));
/**
 * The power sent here is far too high on purpose, so that a test can tell whether the server works
 * out its own.
 */
const digger = { tp: 1, id: DIGGER, ft: 999_999 } as const;

beforeEach(async () => {
  game = await newGame();
  have((player) => {
    player.user.ca = 3;
    player.pets = { [DIGGER]: pet(DIGGER), 2: pet(2), [BAT]: pet(BAT) };
  });
});

/** Puts a task on the first field. */
async function waits(aid: number, more: Partial<AdventureRecord> = {}) {
  // The record of field 1 exists only after the fields were asked for once; without this the
  // assignment below would have no target.
  await fields();
  have(({ parts }) => {
    Object.assign((parts.adventures as { fields: Record<number, AdventureRecord> }).fields[1]!, { aid, ...more });
  });
}

test('each level of the player opens its fields, with tasks for which he has enough pets and friends', async () => {
  have(({ pets }) => {
    delete pets[BAT];
  });
  expect((await fields()).is!.map(({ fid, aid, st }) => [fid, taskBy(aid!)!.tp, st])).toEqual([[1, 1, 0]]);
  have(({ user }) => {
    user.ca = 30;
  });
  // Field 1 is left out of the check on task levels: its task was drawn at level 3 and stays. The
  // others are drawn at level 30, and 30 / 5 gives ids that end in 06.
  const all = (await fields()).is!;
  expect(all.map(({ fid }) => fid)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
  expect(all.slice(1).every(({ aid }) => aid! % 100 === 6)).toBe(true);
});

test('a pet goes for stamina, and comes back with the reward just once', async () => {
  await waits(100, { gd: 2, gid: LUNCH });
  have(({ items, user }) => {
    items[LUNCH] = 1;
    user.ht = 1500;
  });
  // The start takes 1200 stamina, from 1500 down to 300, and the only lunch, so 0 are left.
  const sent = await begin([digger, { tp: 0, id: LUNCH }]);
  expect(sent).toMatchObject({ rs: 0, st: 1, su: { ht: 300 }, sg: [{ id: LUNCH, nm: 0 }] });
  // The pet's power is not taken from the request.
  expect(sent!.gs![0]!.ft).toBeLessThan(1000);
  // Success was drawn when the pet set out, so it must be fixed here, before the claim reads it.
  have(({ parts }) => {
    (parts.adventures as { fields: Record<number, AdventureRecord> }).fields[1]!.succ = 1;
  });
  expect((await claim(1))!.rs).not.toBe(0);
  game.server.skip(MINUTE);
  expect((await field()).st).toBe(2);
  const won = await claim(1);
  // 20000, and a fifth more for the lunch that the field asks for.
  expect(won).toMatchObject({ rs: 0, succ: 1, ts: { tp: 1, lv: 0, ep: 100, gep: 100 }, is: { fid: 1, st: 0 } });
  expect(won!.gs![0]).toEqual({ id: 9, nm: 24_000 });
  expect(timesOf(game.player(), 'adventure')).toBe(1);
  // The first claim has already put a new task in state 0 on the field, so there is nothing left
  // to claim.
  expect((await claim(1))!.rs).not.toBe(0);
});

test('a friend goes along by his level, and cannot be on two adventures at once', async () => {
  const friend = { tp: 2, id: 1010, ft: 1 } as const;
  have((player) => {
    player.parts.friends = { ids: [friend.id] };
    player.user.ca = 20;
    player.user.ht = 50_000;
  });
  const escort = { aid: 603, gd: 1 };
  // The level is raised before this call, so that field 2 is open as well and has a record to
  // overwrite.
  await waits(603, { gd: 1 });
  have(({ parts }) => {
    Object.assign((parts.adventures as { fields: Record<number, AdventureRecord> }).fields[2]!, escort);
  });
  const sent = await begin([digger, friend]);
  expect(sent!.gs).toContainEqual({ ...friend, ft: 29 });
  // Another pet goes this time, so that the refusal turns on the friend who is still away.
  expect((await begin([{ tp: 1, id: 2 }, friend], 2))!.rs).not.toBe(0);
});

test.each<[string, Partial<DispatchSlot>[], number?]>([
  ['nobody', []],
  ['somebody of another kind', [{ tp: 3, id: BAT }]],
  ['a bat that says it walks', [{ tp: 1, id: BAT }]],
  ['one too many', [digger, { tp: 1, id: 2 }]],
  ['a pet of somebody else', [{ tp: 1, id: 22 }]],
  ['who stands beside the hero', [{ tp: 1, id: 2 }]],
  ['a lunch that is not there', [digger, { tp: 0, id: LUNCH }]],
  ['what is no food', [digger, { tp: 0, id: 3703 }]],
  ['no friend', [{ tp: 2, id: 77 }]],
  ['one pet in the place of two', [digger, digger], 300],
])('%s cannot be sent, and nothing is taken', async (_, gs, aid = 100) => {
  await waits(aid);
  have(({ hero, items, user }) => {
    user.ht = 5000;
    hero!.pids = [2, 0];
    // The player does own this item, so the refusal comes from its kind and not from a lack of it.
    items[3703] = 5;
  });
  const { ht } = game.player().user;
  expect((await begin(gs))!.rs).not.toBe(0);
  // Stamina and food are paid together, so a missing lunch must leave the stamina untouched and
  // the field waiting in state 0.
  expect([game.player().user.ht, (await field()).st]).toEqual([ht, 0]);
});

test('gems end an adventure at once, the sooner the more', async () => {
  await waits(500);
  await begin([digger, { tp: 3, id: BAT }]);
  game.server.skip(28 * MINUTE);
  expect((await finish(0))!.rs).not.toBe(0);
  expect(await finish(1)).toMatchObject({ rs: 0, su: { gm: 96 } });
  // A second tap costs nothing, nor does the end of the time that was reported meanwhile.
  expect(await finish(1)).toEqual({ rs: 0, rv: expect.any(Number) });
  // The paid end puts the field in state 2, so the claim works without waiting for the rest of the
  // time.
  expect((await claim(1))!.rs).toBe(0);
});

test('three tasks a day are changed for nothing, more for stamina, and none that is under way', async () => {
  await fields();
  for (let used = 1; used <= 3; used++) expect(await claim(2)).toMatchObject({ rs: 0, nm: used, is: { st: 0 } });
  const { ht } = game.player().user;
  // The fourth change is the first with a price, here 220 stamina.
  expect(await claim(2)).toMatchObject({ rs: 0, su: { ht: ht - 220 } });
  await waits(100);
  await begin([digger]);
  expect((await claim(2))!.rs).not.toBe(0);
});

test('a failure brings no reward and less experience', async () => {
  await waits(100);
  await begin([digger]);
  have(({ parts }) => {
    (parts.adventures as { fields: Record<number, AdventureRecord> }).fields[1]!.succ = 0;
  });
  game.server.skip(MINUTE);
  expect(await claim(1)).toMatchObject({ rs: 0, succ: 0, gs: [], ts: { ep: 80, gep: 80 } });
});
