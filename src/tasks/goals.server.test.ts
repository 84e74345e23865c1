/*
 * Plays daily tasks, staged goals and achievements through the client's own requests, against a
 * new game server for each test. Deeds are recorded on the server with `does`, player state is set
 * directly with `have`, and then small helpers ask for a list or claim a reward. A reply with `rs`
 * 0 was accepted, and another number is a refusal. Counts and claims pile up within a test, so the
 * order of its steps matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Deed, did } from '../../gameserver/deeds';
import { newGame } from '../../gameserver/onTestHost';
import type { Player } from '../../gameserver/Player';
import { ask } from '../../gameserver/test/ask';
import { DAY } from '../core/time';
import { NetProtocol } from '../net/NetProtocol';
import type { AchievementRecord, GameStatistic, GoalRecord, TaskRecord } from '../net/operations/tasks';
import { petRecord } from '../pets/test/pets';

vi.spyOn(console, 'log').mockReturnValue();

/**
 * Item ids, as they stand in rewards and payments.
 */
const [GEMS, POINT, STAMINA] = [2, 2003, 5];

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();
/**
 * Sets state without recording a deed, so nothing is counted by it.
 */
const have = (change: (player: Player) => void) => game.server.change(game.id, ({ player }) => change(player));
/**
 * `other` is the id of the opponent, which the statistics on fights need.
 */
const does = (deed: Deed, times: number, other?: number) =>
  game.server.change(game.id, (act) => did(act, deed, times, other));

beforeEach(async () => {
  game = await newGame();
});

const today = async () =>
  (await ask<{ is: TaskRecord[] }>((done) => net.dailyTaskList((_, reply) => done(reply))))!.is!;
const claimTask = (tid: number) => ask((done) => net.dailyTaskByGet(tid, (_, reply) => done(reply)));

test('each day has its five tasks, and each of them pays once', async () => {
  does('dig', 3);
  does('raid', 9);
  // Three digs reach task 23, so its state is 1, while nine raids leave task 2 open. `toEqual`
  // also proves that no `ftp` is sent here.
  expect(await today()).toEqual([
    { tid: 2, st: 0, sc: 9 },
    { tid: 12, st: 0, sc: 0 },
    { tid: 23, st: 1, sc: 3 },
    { tid: 24, st: 0, sc: 0 },
    { tid: 25, st: 0, sc: 0 },
  ]);
  expect((await claimTask(2))!.rs).not.toBe(0);
  expect(await claimTask(23)).toMatchObject({ rs: 0, tid: 23, gs: [{ id: 3500, nm: 20 }], sg: [{ id: 3500 }] });
  // The first claim has put 23 among the claimed ids, so the same request is now refused.
  expect((await claimTask(23))!.rs).not.toBe(0);
  expect((await today())[2]).toEqual({ tid: 23, st: 2, sc: 3 });

  // A new day clears both the counts and the claims.
  game.server.skip(DAY);
  expect((await today()).map(({ st, sc }) => [st, sc])).toEqual(Array(5).fill([0, 0]));
  // Gives 1 and not 10, since yesterday's nine raids no longer count.
  does('raid', 1);
  expect((await today())[0]).toEqual({ tid: 2, st: 0, sc: 1 });
});

const goals = async () =>
  (await ask<{ is: GoalRecord[] }>((done) => net.getNoviceGoal((_, reply) => done(reply))))!.is!;
/**
 * This request hands its reply over as the first argument, so `done` can be passed as it is.
 */
const claimGoal = (tid: number) => ask((done) => net.receiveNovice(tid, done));
const claimStage = (stg: number) => ask((done) => net.receiveNoviceStage(stg, done));

test('a stage pays when all its goals have, and the next one begins with what was done before', async () => {
  does('boss', 7);
  does('adventure', 5);
  expect((await claimStage(1))!.rs).not.toBe(0);
  expect(await claimGoal(1)).toMatchObject({ rs: 0, su: { ht: expect.any(Number) } });
  // The seven bosses already reach goal 6, but it belongs to the next stage and is not in the
  // present list.
  expect((await claimGoal(6))!.rs).not.toBe(0);
  await claimGoal(2);
  // Refused until the player has the pet that is added next.
  expect((await claimGoal(3))!.rs).not.toBe(0);
  have(({ pets }) => {
    pets[1] = petRecord(1, { lv: 3 });
  });
  expect(await claimGoal(3)).toMatchObject({ rs: 0, gs: [{ id: POINT, nm: 2 }] });
  // Only the stage after the finished ones can be claimed, which is still stage 1.
  expect((await claimStage(2))!.rs).not.toBe(0);
  expect(await claimStage(1)).toMatchObject({ rs: 0, gs: [{ id: GEMS, nm: 20 }], su: { stg: 1 } });
  expect((await claimStage(1))!.rs).not.toBe(0);
  // Stage goals count from the beginning of the game: the seven earlier bosses make goal 6 reached
  // at once.
  expect(await goals()).toEqual([
    { tid: 4, st: 0, sc: 0, ftp: 12 },
    { tid: 5, st: 0, sc: 3, ftp: 29 },
    { tid: 6, st: 1, sc: 7, ftp: 14 },
  ]);
});

test('after the last stage there are no goals', async () => {
  have(({ user }) => {
    user.stg = 6;
  });
  expect(await goals()).toEqual([]);
  // Stage 7 is the right number after 6, but an empty list of goals does not count as done.
  expect((await claimStage(7))!.rs).not.toBe(0);
});

const achievements = async () =>
  (await ask<{ ias: AchievementRecord[]; igs: GameStatistic[] }>((done) =>
    net.userAchievement((_, reply) => done(reply)),
  ))!;
const claimTier = (tid: number) => ask((done) => net.receiveAchievement(tid, (_, reply) => done(reply)));

test('an achievement pays tier after tier', async () => {
  does('adventure', 400);
  const tiers = [await claimTier(1), await claimTier(1), await claimTier(1)];
  // 400 adventures reach two tiers, so the third claim is refused.
  expect(tiers.map((reply) => reply!.rs === 0)).toEqual([true, true, false]);
  expect(tiers[1]).toMatchObject({ tid: 1, cl: 2, gs: [{ id: GEMS, nm: 50 }] });
  expect((await achievements()).ias![0]).toEqual({ tid: 1, cl: 2, sc: 400 });
  have(({ user }) => {
    user.lv = 352;
  });
  // Several tiers are reached at once, yet each claim pays just one of them, in order.
  for (const gems of [100, 150, 200, 400]) expect(await claimTier(7)).toMatchObject({ gs: [{ id: GEMS, nm: gems }] });
  expect((await claimTier(7))!.rs).not.toBe(0);
});

test("the player's statistics name those with whom he has fought most", async () => {
  does('raid', 2, 1003);
  does('raid', 3, 1006);
  const { igs } = await achievements();
  expect(igs).toContainEqual({ ftp: 1, sc: game.player().born });
  // The sum of both opponents' raids, 2 + 3, while statistic 7 names only 1006 with his 3.
  expect(igs).toContainEqual({ ftp: 3, sc: 5 });
  expect(igs).toContainEqual({ ftp: 7, sc: 3, p: ['晚风', 1006, ''] });
  expect(igs!.some(({ ftp }) => ftp === 8)).toBe(false);
});

test('stamina that is paid and gold that is given count, whatever they are for', async () => {
  // Stamina is raised to 700 first, so that 600 can be paid.
  game.server.change(game.id, (act) => {
    act.player.user.ht = 700;
    act.pay({ id: STAMINA, nm: 600 });
    act.give({ id: 1, nm: 5000 });
  });
  have(({ user }) => {
    user.stg = 2;
  });
  expect((await goals()).map(({ sc }) => sc)).toEqual([600, 5000, 0]);
  expect((await today())[1]!.sc).toBe(600);
});
