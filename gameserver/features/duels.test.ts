/*
 * Plays captures through the client's own network layer against a game that is made anew before
 * each test, and checks both the answers and the captives that are kept. A duel has to be begun
 * first: the finishing call must name the id that came with its answer.
 */
import { beforeEach, expect, test } from 'vitest';
import { hush } from '../../src/host/test/hush';
import { NetProtocol } from '../../src/net/NetProtocol';
import { ask } from '../ask';
import { computerPlayers } from '../computerPlayers';
import { newGame } from '../onTestHost';
import { captives } from './duels';

hush();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();
const weakest = computerPlayers[0]!.uid!;

beforeEach(async () => {
  game = await newGame();
});

const catchOne = (fid: number) => ask<{ wid: number }>((done) => net.requestSlaveWrestle(fid, 2, 100, done));

test('a won capture fills its pit, once', async () => {
  const begun = await catchOne(weakest);
  const wid = begun!.wid!;
  // A wrong id must not use up the duel either: the right one still succeeds on the next line.
  expect(await ask((done) => net.finishCastleFight(wid + 1, true, done))).not.toMatchObject({ rs: 0 });
  expect(await ask((done) => net.finishCastleFight(wid, true, done))).toMatchObject({ rs: 0 });
  expect(captives({ player: game.player() })).toMatchObject({ 2: { id: weakest } });
  // Told once more, it is neither refused nor done again.
  captives({ player: game.player() })[2]!.since = 1;
  expect(await ask((done) => net.finishCastleFight(wid, true, done))).toMatchObject({ rs: 0 });
  // The 1 set by hand above survives only if the repeat leaves the captive's record as it was.
  expect(captives({ player: game.player() })[2]!.since).toBe(1);
});

test('nobody fights against themselves, or against nobody', async () => {
  expect(await catchOne(game.id)).not.toMatchObject({ rs: 0 });
  expect(await catchOne(5)).not.toMatchObject({ rs: 0 });
});
