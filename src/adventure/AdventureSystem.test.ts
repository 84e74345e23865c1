/*
 * Plays AdventureSystem against a test server and follows a field from waiting (st 0) through
 * running (1) to ended (2), with what that does to the red dot, the titles and the guide. The
 * setup gives fields 1 and 2 the same task and notes the command of each request. Tests edit the
 * server's records directly, and the system keeps its own copies, so a new request has to follow
 * before it sees an edit. Time has to be played after a call for its answer to arrive.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { joinRooms } from '../core/room';
import { MINUTE } from '../core/time';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import type { AdventureRecord } from '../net/operations/adventure';
import { petRecord } from '../pets/test/pets';
import { AdventureSystem } from './AdventureSystem';
import { drawTime, type Face } from './face';
import { adventure } from './index';

/**
 * Task 100 asks for one ground pet, which is tp 1, so this slot alone is enough to begin it.
 */
const digger = { tp: 1, id: 1, ft: 0 } as const;

let game: Awaited<ReturnType<typeof newGame>>;
let system: AdventureSystem;
let asked: string[];
let chapter: 'leads' | null;
const guided = vi.fn();

beforeEach(async () => {
  hush();
  chapter = null;
  joinRooms([{ components: {}, guide: { state: () => chapter, deedDone: guided } }]);
  guided.mockClear();
  game = await newGame();
  game.server.change(game.id, ({ player }) => {
    player.user.ca = 10;
    player.pets = { 1: petRecord(1), 2: petRecord(2) };
  });
  // The real answer is kept and still called, so noting a command does not change what the server
  // does.
  const { answer } = game.host;
  asked = [];
  game.host.answer = (request) => {
    asked.push(request.address.split('/').at(-2)!);
    return answer(request);
  };
  system = AdventureSystem.share();
  await play(0.2);
  for (const fid of [1, 2]) Object.assign(fields()[fid]!, { aid: 100, gd: 1 });
  await load();
});

const fields = () => (game.player().parts.adventures as { fields: Record<number, AdventureRecord> }).fields;
async function load() {
  system.getAdvInfo();
  await play(0.2);
}
const send = async (fid: number) => {
  system.advenBegin(fid, [digger]);
  await play(0.2);
};
/** The page is open for a moment. */
const look = async () => {
  system.seeEnds();
  await play(0.2);
};
const ends = () => asked.filter((command) => command === 'adv_finish').length;

test('a field that ends lights the red dot; the server is told once, when the page is open', async () => {
  await send(1);
  await send(2);
  await play(2 * 60);
  expect([system.count(), ends(), system.getAdvData(1)!.st]).toEqual([1, 0, 1]);

  await look();
  // The first look already set both fields to 2 here, so seeEnds passes over them and the count
  // stays at one message per field.
  await look();
  expect([ends(), system.getAdvData(1)!.st]).toEqual([2, 2]);

  for (const [fid, left] of [
    [1, 1],
    [2, 0],
  ] as const) {
    system.advenFinish(fid, 1);
    await play(0.2);
    expect([system.count(), system.getAdvData(fid)!.st]).toEqual([left, 0]);
  }
  expect(system.getTitleData()[0]).toMatchObject({ ep: 200 });
});

test('after a claim whose answer was lost the title still grows', async () => {
  joinRooms([adventure]);
  await send(1);
  await play(60);
  await look();
  // The title ends at 100, the experience of one task 100: the lost answer neither drops the claim
  // nor counts it twice.
  game.server.faults.set('adv_claim', 'empty', 1);
  system.advenFinish(1, 1);
  await play(5);
  expect([system.getAdvData(1)!.st, system.getTitleData()[0]]).toMatchObject([0, { ep: 100 }]);
});

test('what has ended while the game was closed is found done, and nothing has to be sent for it', async () => {
  await send(1);
  // Task 100 runs for one minute, so the server itself reports state 2 on loading, and seeEnds
  // only reports fields that are still at 1.
  game.server.skip(MINUTE);
  await load();
  await look();
  expect([system.count(), system.getAdvData(1)!.st, ends()]).toEqual([1, 2, 0]);
});

test('a new level brings its fields, and begins nothing anew that has ended', async () => {
  await send(1);
  system.advenEnd(1, 1);
  await play(0.2);
  expect(system.getAdvData(1)!.st).toBe(2);
  game.server.change(game.id, ({ player }) => {
    player.user.ca = 15;
  });
  // The server's record is put back to running. lvUpupdate must keep the 2 held here, while field
  // 3 is added by level 15.
  Object.assign(fields()[1]!, { st: 1, ft: game.host.now() + MINUTE });
  system.lvUpupdate();
  await play(0.2);
  expect([1, 2, 3, 4].map((fid) => system.getAdvData(fid)?.st)).toEqual([2, 0, 0, undefined]);
});

test('only what the server agrees to moves the guide on', async () => {
  system.advenBegin(1, []);
  await play(0.2);
  expect([guided.mock.calls.length, system.getAdvData(1)!.st]).toEqual([0, 0]);
  await send(1);
  expect([guided.mock.calls.length, system.getAdvData(1)!.st]).toEqual([1, 1]);
});

test('friends on the way cannot go again', async () => {
  fields()[2]!.gs = [{ tp: 2, id: 77, ft: 5 }];
  Object.assign(fields()[2]!, { st: 1, ft: game.host.now() + MINUTE });
  await load();
  // Until this answer has come, getFris returns null, whatever is under way on the fields.
  system.getAdvFriends();
  await play(0.2);
  expect(system.getFris()?.map(Number)).toContain(77);
});

test('the first field names the time that it takes, also once the first chapters are over', async () => {
  const face = { time: { text: '' }, conds: { takes: { text: '' } } } as Face;
  const told = () => {
    drawTime(face, system.getAdvData(1)!);
    return [face.conds.takes.text, face.time.text];
  };
  chapter = 'leads';
  // For a newcomer the first field takes two seconds instead of the task's minute.
  expect(told()).toEqual(['00:02', '']);
  chapter = null;
  expect(told()).toEqual(['01:00', '']);
  await send(1);
  expect(told()[1]).toBe('00:59');
});
