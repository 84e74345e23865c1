import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { joinRooms, resetRooms } from '../core/room';
import { ItemId } from '../core/tables/ItemId';
import { MINUTE } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { Network } from '../net/Network';
import { stage } from '.';
import { CastleSystem } from './CastleSystem';
import { ScrollMapMan } from './ScrollMapMan';
import { Stages } from './Stages';

const LAST = Stages.length;
let world: Awaited<ReturnType<typeof newGame>>;
const castles = () => CastleSystem.share();
const road = () => ScrollMapMan.share();

beforeEach(async () => {
  vi.restoreAllMocks();
  hush();
  joinRooms([stage]);
  resetRooms();
  world = await newGame();
});

/** The player has won the stage of this level, and idles since that time on the next one. */
function progress(level: number, since = 0) {
  world.user.sysncContent({ lv: level });
  world.user.hangingTime = since;
}

test.each([
  { level: 0, between: 0, idle: 0 },
  { level: 1, between: 1, idle: 1 },
  { level: 5, between: 4, idle: 5 },
  { level: LAST, between: LAST, idle: LAST },
])(
  'at level $level the passed stage is $between, and $idle once the next one has begun',
  ({ level, between, idle }) => {
    progress(level);
    expect(castles().passStageId()).toBe(between);
    progress(level, 1);
    expect([castles().passStageId(), castles().checkStageMax()]).toEqual([idle, level === LAST]);
  },
);

test('a stage that is passed, or none at all, is never reported', () => {
  progress(5, 1);
  castles();
  const asked = vi.spyOn(world.host, 'http');
  const failed = vi.fn();
  for (const sid of [0, 4, 5]) castles().fight(sid, null, failed);
  expect(failed).toHaveBeenCalledTimes(3);
  expect(asked).not.toHaveBeenCalled();
  castles().fight(6, null, failed);
  expect(asked).toHaveBeenCalledOnce();
});

test('the bonus of a castle counts as soon as it is won', async () => {
  world.server.change(world.id, ({ player }) => {
    player.user.lv = 3;
    player.idle.gt = 1;
  });
  progress(3, 1);
  const health = () => castles().getAllCastleBuffByType(1, 10);
  expect(health()).toBe(0);
  castles().fight(4, null, () => {});
  await play(0.5);
  expect(health()).toBe(66);
});

test.each([
  ['answers are lost', 'drop', ['castle_new_upgrade', 'castle_new_info']],
  ['the list of castles comes late', { delay: 3000 }, ['castle_new_info']],
] as const)('a raised castle has its level in the end, though %s', async (_, fault, commands) => {
  world.server.change(world.id, ({ player }) => {
    player.user.lv = 4;
    player.idle.gt = 1;
    player.items[ItemId.Ore] = 5000;
  });
  progress(4, 1);
  for (const command of commands) world.server.faults.set(command, fault, 1);
  castles().castlesInformation();
  castles().castleUpgrade(1);
  await play(60);
  expect(world.user.castlesInformation).toContainEqual({ cid: 1, lv: 2 });
});

test('castles of one kind add up, each at its own level', () => {
  expect(castles().getAllCastleBuffByType(1, 10)).toBe(0);
  world.user.castlesInformation = [
    ...[
      [1, 2],
      [17, 1],
      [10, 3],
      [26, 0],
    ].map(([cid, lv]) => ({ cid: cid!, lv: lv! })),
  ];
  expect(castles().getAllCastleBuffByType(1, 10)).toBe(188 + 578);
  expect(castles().getAllCastleBuffByType(1, 11)).toBe(0);
  expect(castles().getAllCastleBuffByType(6)).toBeCloseTo(0.1);
});

test('the hero walks from node to node, and then stands before the boss', () => {
  const row = Stages.find(({ num }) => num === 5)!;
  const node = row.cdTime * 1000;
  const at = (nodes: number) => {
    progress(row.id - 1, Network.time() - nodes * node);
    const man = road();
    man.update(Network.time());
    return [man.currentNode, man.checkChallengeBoss(), man.checkNextCastle(), Math.round(man.timeCount)];
  };
  expect(at(-0.5)).toEqual([0, false, false, node * 1.5]);
  expect(at(0)).toEqual([0, false, false, node]);
  expect(at(3.25)).toEqual([3, false, false, node * 0.75]);
  expect(at(4)).toEqual([4, true, false, node]);
  expect(at(5)).toEqual([4, true, false, 0]);
  progress(row.id);
  expect([road().currentNode, road().checkNextCastle()]).toEqual([5, true]);
});

test('the first stage has its boss at once', () => {
  progress(0, Network.time());
  expect(road().checkChallengeBoss()).toBe(true);
});

const TICK = 50;
/** The world ticks for some seconds. */
async function tick(seconds: number) {
  for (let i = 0; i < seconds * (1000 / TICK); i++) {
    world.host.advance(TICK);
    road().update(Network.time());
    if (i % 20 === 0) await play();
  }
}

test('income is asked for every six seconds, and never twice at once', async () => {
  progress(1, Network.time());
  vi.spyOn(Network, 'connectedBySocket').mockReturnValue(true);
  const told = vi.spyOn(ViewMan.share(), 'responseEvent');
  await tick(9);
  expect(told).not.toHaveBeenCalled();
  world.user.isEntered(true);
  const rewards = () => told.mock.calls.filter(([{ type }]) => type === game.evts.STAGE_ONLINE_REWARD).length;
  await tick(60);
  expect(rewards()).toBeGreaterThanOrEqual(6);
  expect(rewards()).toBeLessThanOrEqual(10);
  world.host.answer = () => null;
  const asked = vi.spyOn(world.host, 'http');
  await tick(9);
  expect(asked).toHaveBeenCalledOnce();
});

test('a refused question for income goes out again three seconds later, and only then less often', async () => {
  progress(1, Network.time());
  vi.spyOn(Network, 'connectedBySocket').mockReturnValue(true);
  world.user.isEntered(true);
  world.server.faults.set('stage_pro_get', { refuse: 1 });
  const times: number[] = [];
  const { answer } = world.host;
  world.host.answer = (request) => {
    times.push(world.host.now());
    return answer(request);
  };
  await tick(60);
  const pauses = times.slice(1).map((time, index) => Math.round((time - times[index]!) / 1000));
  expect(pauses).toEqual([3, 6, 12, 21]);
});

test('whoever walks on is not told at once that nothing has come in', async () => {
  world.server.change(world.id, ({ player }) => {
    player.user.lv = 1;
    player.idle.gt = 0;
  });
  progress(1);
  vi.spyOn(Network, 'connectedBySocket').mockReturnValue(true);
  world.user.isEntered(true);
  const told = vi.spyOn(ViewMan.share(), 'responseEvent');
  road().stageNextRewardTime = Network.time();
  world.host.advance(10_000);
  road().requestNextStage();
  await tick(10);
  const incomes = told.mock.calls.flatMap(([event]) =>
    event.type === game.evts.STAGE_ONLINE_REWARD ? [event.data] : [],
  );
  expect(incomes.length).toBeGreaterThan(0);
  expect(incomes.filter((income) => !income.length)).toEqual([]);
});

test('the player hears of each absence of a minute, also when the next one brings no answer', async () => {
  progress(1, Network.time());
  const heard: boolean[] = [];
  const done = vi.fn(() => heard.push(road().wasAway()));
  road().requestOfflineReward(done);
  await play(0.1);
  world.host.advance(MINUTE);
  road().requestOfflineReward(done);
  await play(0.1);
  world.server.faults.set('stage_pro_get', { status: 500 }, 9);
  road().requestOfflineReward(done);
  await play(30);
  expect(done).toHaveBeenCalledTimes(3);
  expect([heard, road().offlineTime]).toEqual([[false, true, true], 60]);
});

test('five fires burn on five bones, until they are put out', () => {
  const man = road();
  const bones = Array.from({ length: 5 }, () => man.randomBone());
  expect(new Set(bones).size).toBe(5);
  expect(man.mUsedFireBones).toEqual(bones);
  man.resetEmptyFireBones();
  expect(man.mUsedFireBones).toEqual([]);
});
