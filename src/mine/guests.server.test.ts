import { beforeEach, expect, test } from 'vitest';
import { computerPlayers } from '../../gameserver/computerPlayers';
import { SHORTEST } from '../../gameserver/duelling';
import { newGame } from '../../gameserver/onTestHost';
import { ask } from '../../gameserver/test/ask';
import type { Id } from '../core/tables/Id';
import { hush } from '../host/test/hush';
import { NetProtocol } from '../net/NetProtocol';
import { mineOf, mineToday } from './pits.server';
import { MINE_LEVEL } from './rules';

hush();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();
const weakest = computerPlayers[0]!.uid!;

beforeEach(async () => {
  game = await newGame();
  game.server.change(game.id, (act) => {
    act.player.user.ca = MINE_LEVEL;
    mineToday(act).opponents = [weakest];
  });
});

const catchOne = (fid: number) => ask<{ wid: Id }>((done) => net.requestSlaveWrestle(fid, 2, 100, done));

test('a won duel brings a guest into its pit, once', async () => {
  const guests = () => mineOf({ player: game.player() }).shifts;
  const { wid } = (await catchOne(weakest)) as { wid: number };
  game.server.skip(SHORTEST);
  expect(await ask((done) => net.finishCastleFight(wid + 1, true, done))).not.toMatchObject({ rs: 0 });
  expect(await ask((done) => net.finishCastleFight(wid, true, done))).toMatchObject({ rs: 0 });
  expect(guests()).toMatchObject({ 2: { id: weakest } });
  // A repeated report is neither refused nor carried out again.
  game.server.change(game.id, (act) => {
    mineOf(act).shifts = {};
  });
  expect(await ask((done) => net.finishCastleFight(wid, true, done))).toMatchObject({ rs: 0 });
  expect(guests()).toEqual({});
});

test('nobody fights against themselves, against nobody, or against somebody who was not offered', async () => {
  for (const id of [game.id, 5, weakest + 1]) expect(await catchOne(id)).not.toMatchObject({ rs: 0 });
});
