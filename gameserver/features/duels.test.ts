import { beforeEach, expect, test } from 'vitest';
import { hush } from '../../src/host/test/hush';
import { NetProtocol } from '../../src/net/NetProtocol';
import { ask } from '../ask';
import { computerPlayers } from '../computerPlayers';
import { GameServer } from '../GameServer';
import { newGame } from '../onTestHost';
import { wireClient } from '../wireClient';
import { arena, captives } from './duels';

hush();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();
const weakest = computerPlayers[0]!.uid!;
const last = computerPlayers.length;

beforeEach(async () => {
  game = await newGame();
});

const catchOne = (fid: number) => ask<{ wid: number }>((done) => net.requestSlaveWrestle(fid, 2, 100, done));
const challenge = (uid: number, ra: number) =>
  ask<{ wid: number }>((done) => net.requestSportsWrestle(done, { uid, ra }));

test('a won capture fills its pit, once', async () => {
  const begun = await catchOne(weakest);
  const wid = begun!.wid!;
  expect(await ask((done) => net.finishCastleFight(wid + 1, true, done))).not.toMatchObject({ rs: 0 });
  expect(await ask((done) => net.finishCastleFight(wid, true, done))).toMatchObject({ rs: 0 });
  expect(captives({ player: game.player() })).toMatchObject({ 2: { id: weakest } });
  // Told once more, it is neither refused nor done again.
  captives({ player: game.player() })[2]!.since = 1;
  expect(await ask((done) => net.finishCastleFight(wid, true, done))).toMatchObject({ rs: 0 });
  expect(captives({ player: game.player() })[2]!.since).toBe(1);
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
  // The one who stood there has gone down by one.
  expect(await challenge(weakest, last + 1)).toMatchObject({ rs: 0 });
});

test('a newcomer takes the place of whoever is beaten, who keeps the next free one; nobody takes it twice', () => {
  const server = new GameServer({ folder: null });
  const players = ['小满', '青禾', '石头'].map((name) => {
    const client = wireClient(server, name);
    const id = client.begin(name);
    const challenge = (uid: number, ra: number) => client.ask('arena_begin', { uid, ra }).wid as number;
    const win = (wid: number, command = 'arena_finish') => client.ask(command, { wid, st: 1 }).rs as number;
    return { id, challenge, win, rank: () => arena({ player: server.players.get(id)! }).rank };
  });
  const [first, second, third] = players as [(typeof players)[0], (typeof players)[0], (typeof players)[0]];
  first.win(first.challenge(weakest, last));
  const both = [second, third].map((player) => [player, player.challenge(first.id, last)] as const);
  expect(second.win(both[0]![1], 'pvp_finish')).not.toBe(0);
  for (const [player, wid] of both) expect(player.win(wid)).toBe(0);
  expect(players.map(({ rank }) => rank())).toEqual([last + 1, last, 0]);
});
