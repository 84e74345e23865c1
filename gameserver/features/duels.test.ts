import { beforeEach, expect, test, vi } from 'vitest';
import { play } from '../../src/host/test/play';
import { NetProtocol } from '../../src/net/NetProtocol';
import type { Reply } from '../../src/net/operation';
import { computerPlayers } from '../computerPlayers';
import { newGame } from '../onTestHost';
import { arena, captives } from './duels';

for (const method of ['log', 'error'] as const) vi.spyOn(console, method).mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();
const weakest = computerPlayers[0]!.uid!;
const last = computerPlayers.length;

beforeEach(async () => {
  game = await newGame();
});

async function ask<F>(request: (done: (reply: Reply<F> | null) => void) => void) {
  let answer: Reply<F> | null = null;
  request((reply) => {
    answer = reply;
  });
  await play(0.2);
  return answer as Reply<F> | null;
}
const catchOne = (fid: number) => ask<{ wid: number }>((done) => net.requestSlaveWrestle(fid, 2, 100, done));
const challenge = (uid: number, ra: number) =>
  ask<{ wid: number }>((done) => net.requestSportsWrestle(done, { uid, ra }));

test('a won capture fills its pit, once', async () => {
  const begun = await catchOne(weakest);
  const wid = begun!.wid!;
  expect(await ask((done) => net.finishCastleFight(wid + 1, true, done))).not.toMatchObject({ rs: 0 });
  expect(await ask((done) => net.finishCastleFight(wid, true, done))).toMatchObject({ rs: 0 });
  expect(captives({ player: game.player() })).toMatchObject({ 2: { id: weakest } });
  expect(await ask((done) => net.finishCastleFight(wid, true, done))).not.toMatchObject({ rs: 0 });
});

test('nobody fights against themselves, or against nobody', async () => {
  expect(await catchOne(game.id)).not.toMatchObject({ rs: 0 });
  expect(await catchOne(5)).not.toMatchObject({ rs: 0 });
});

test('a won duel of the arena brings the rank and points, a lost one only points', async () => {
  expect(await challenge(weakest, 1)).toMatchObject({ rs: 64 });
  const lost = await challenge(weakest, last);
  await ask((done) => net.requestFinishSportsWrestle(lost!.wid!, false, done));
  expect(arena({ player: game.player() }).rank).toBe(0);
  const won = await challenge(weakest, last);
  const reply = await ask((done) => net.requestFinishSportsWrestle(won!.wid!, true, done));
  expect(reply).toMatchObject({ rs: 0, rw: [{ id: 2006, nm: 20 }] });
  expect(arena({ player: game.player() }).rank).toBe(last);
  // The one who stood there has gone down by one
  expect(await challenge(weakest, last + 1)).toMatchObject({ rs: 0 });
});
