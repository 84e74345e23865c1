/*
 * Plays the line of main tasks against an in-memory server, through the client's own protocol
 * calls. `present` and `claim` are what a player's client asks, while `achieve` changes the player
 * on the server so that a task counts as done. Each test begins with a new game, and time passes
 * only by `skip` where a test needs it to.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DAY } from '../../src/core/time';
import { NetProtocol } from '../../src/net/NetProtocol';
import type { MainTaskRecord } from '../../src/net/operations/tasks';
import { petRecord } from '../../src/pets/test/pets';
import { chainOf } from '../../src/tasks/MainTask';
import { ASKED_FROM, taskAt } from '../../src/tasks/rules';
import { TaskType } from '../../src/tasks/TaskType';
import type { Act } from '../Act';
import { ask } from '../ask';
import { type Deed, did, reached } from '../deeds';
import { newGame } from '../onTestHost';
import { taskProgress } from '../progress';

vi.spyOn(console, 'log').mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();

beforeEach(async () => {
  game = await newGame();
});

const deeds: Readonly<Record<number, Deed>> = {
  [TaskType.Boss]: 'boss',
  [TaskType.Adventure]: 'adventure',
  [TaskType.AddFriend]: 'friend',
  [TaskType.Forge]: 'forge',
  [TaskType.Raid]: 'raid',
  [TaskType.Dig]: 'dig',
  [TaskType.Arena]: 'arena',
  [TaskType.MineOre]: 'mineOre',
  [TaskType.PetStar]: 'petStar',
  [TaskType.CastleOre]: 'castleOre',
};

/** The player does what a task asks for. */
function achieve(act: Act, kind: number, target: number) {
  // Deeds add up, so only the missing part is done: with 2 of 5 counted, 3 more. The other kinds
  // are heights, set to the target itself.
  const { player } = act;
  const deed = deeds[kind];
  if (deed) did(act, deed, target - taskProgress(player, kind));
  else if (kind === TaskType.Level) player.user.ca = target;
  else if (kind === TaskType.SlotLevel) player.hero!.me = target;
  else if (kind === TaskType.PetLevel) player.pets[1] = petRecord(1, { lv: target });
  else if (kind === TaskType.Title) reached(act, 'title', target);
  else throw new Error(`nobody knows how to do ${kind}`);
}

const present = async () => (await ask<{ is?: MainTaskRecord }>((done) => net.mainTask((_, reply) => done(reply))))!.is;
const claim = ({ ftp, idx }: MainTaskRecord) =>
  ask<{ is?: MainTaskRecord }>((done) => net.mainTaskByGet(ftp, idx, (_, reply) => done(reply)));

test('a player goes through the whole line: each task is open to him, pays once, and brings the next one', async () => {
  const seen: Record<number, number> = {};
  let is = await present();
  while (is) {
    const { ftp, idx } = is;
    const { schedule } = taskAt(ftp, idx)!;
    expect(game.player().user.ca).toBeGreaterThanOrEqual(ASKED_FROM[ftp]!);
    // Kinds may alternate, but within one kind the indexes must come as 0, 1, 2, without gaps or
    // repeats.
    expect(idx).toBe(seen[ftp] ?? 0);
    seen[ftp] = idx + 1;
    // Progress made earlier may already fulfil a task; only an unfinished one can show that an
    // early claim is refused.
    if (is.sc < schedule) {
      expect((await claim(is))!.rs).not.toBe(0);
      game.server.skip(DAY / 4);
      game.server.change(game.id, (act) => achieve(act, ftp, schedule));
    }
    const reply = await claim(is);
    expect(reply!.rs).toBe(0);
    is = reply!.is;
  }
  // `seen` ends with the last index plus one of each kind, which equals the length of its chain
  // only if nothing was left out.
  const whole = Object.keys(ASKED_FROM).map((kind) => [kind, chainOf(Number(kind)).length]);
  expect(seen).toEqual(Object.fromEntries(whole));
});

test('a claim is for one task alone: a second one does not pay the next', async () => {
  const first = (await present())!;
  game.server.change(game.id, (act) => {
    achieve(act, TaskType.Boss, 5);
    achieve(act, TaskType.Level, 5);
  });
  const next = (await claim(first))!.is!;
  expect(next).toEqual({ ftp: TaskType.Level, idx: 0, sc: 5 });
  // Neither the task already paid nor a later index of the present kind is accepted, and both
  // refusals leave the present task claimable.
  for (const other of [first, { ...next, idx: 1 }]) expect((await claim(other))!.rs).not.toBe(0);
  expect((await claim(next))!.rs).toBe(0);
});

test('what has stood for a day in vain makes room, and comes back as soon as the player goes on with it', async () => {
  expect(await present()).toMatchObject({ ftp: TaskType.Boss, sc: 0 });
  game.server.skip(DAY);
  const other = (await present())!;
  expect(other.ftp).not.toBe(TaskType.Boss);
  game.server.change(game.id, (act) => {
    achieve(act, TaskType.Boss, 3);
    achieve(act, other.ftp, taskAt(other.ftp, other.idx)!.schedule);
  });
  // A kind left alone is dropped from that list once its count changes, here from 0 to 3. The
  // index is still 0, as no boss task was claimed.
  expect((await claim(other))!.is).toEqual({ ftp: TaskType.Boss, idx: 0, sc: 3 });
});
