/*
 * Checks the line of main tasks from the client's side: which task the server offers, when it can
 * be claimed, and what it pays. One test plays the whole line to its end, doing on the server what
 * each task asks for. The others look at friend tasks that cannot be done and at finished tasks
 * that move to the front. Asking for the present task makes the server choose it, so this comes
 * before the first claim.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { Act } from '../../gameserver/Act';
import { computerPlayers } from '../../gameserver/computerPlayers';
import { type Deed, did, reached } from '../../gameserver/deeds';
import { newGame } from '../../gameserver/onTestHost';
import { taskProgress } from '../../gameserver/progress';
import { ask } from '../../gameserver/test/ask';
import { wireClient } from '../../gameserver/wireClient';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { befriend } from '../friends/friendships.server';
import { NetProtocol } from '../net/NetProtocol';
import type { MainTaskRecord } from '../net/operations/tasks';
import { petRecord } from '../pets/test/pets';
import { MainTask } from './MainTask';
import { ASKED_FROM, taskAt } from './rules';
import { TaskType } from './TaskType';

vi.spyOn(console, 'log').mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();

beforeEach(async () => {
  game = await newGame();
});

/**
 * The kinds whose progress is a count of deeds. The remaining ones are set as state in `achieve`.
 */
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
  const { player } = act;
  const deed = deeds[kind];
  // Counts only grow, so just the difference is done: with 3 of 10 it is 7 more.
  if (deed) did(act, deed, target - taskProgress(player, kind));
  else if (kind === TaskType.Level) player.user.ca = target;
  else if (kind === TaskType.SlotLevel) player.hero!.me = target;
  else if (kind === TaskType.PetLevel) player.pets[1] = petRecord(1, { lv: target });
  else if (kind === TaskType.Title) reached(act, 'title', target);
  else throw new Error(`nobody knows how to do ${kind}`);
}

const present = async () => (await ask<{ is?: MainTaskRecord }>((done) => net.mainTask((_, reply) => done(reply))))!.is;
const claim = ({ ftp, idx }: MainTaskRecord) =>
  ask<{ is?: MainTaskRecord; gs?: ItemAmount[] }>((done) => net.mainTaskByGet(ftp, idx, (_, reply) => done(reply)));

test('a player goes through the whole line: each task is open to him, and all of them are paid once', async () => {
  const paid: ItemAmount[] = [];
  // Each claim's reply brings the next task, and the loop ends when there is none.
  for (let is = await present(); is; ) {
    const { ftp, idx } = is;
    const { schedule } = taskAt(ftp, idx)!;
    expect(game.player().user.ca).toBeGreaterThanOrEqual(ASKED_FROM[ftp]!);
    if (is.sc < schedule) {
      // A claim before the target is reached must be refused.
      expect((await claim(is))!.rs).not.toBe(0);
      game.server.change(game.id, (act) => achieve(act, ftp, schedule));
    }
    // `is.sc` is old by now, but the request sends only the kind and the position.
    const reply = await claim(is);
    expect(reply!.rs).toBe(0);
    paid.push(...reply!.gs!);
    is = reply!.is;
  }
  // The line pays in another order than the table lists, so both are sorted by id and amount
  // before they are compared.
  const inOrder = (items: readonly ItemAmount[]) => [...items].sort((a, b) => a.id - b.id || a.nm - b.nm);
  expect(inOrder(paid)).toEqual(inOrder(MainTask.flatMap(({ items }) => items)));
});

test('a task that asks for more friends than there are people is passed over', async () => {
  const next = async (finished: number) => {
    game.server.change(game.id, (act) => {
      act.player.user.ca = 10;
      // 999 lies beyond the end of every chain, so only friend tasks are left. The entry for
      // `AddFriend` is overwritten below.
      const others = Object.keys(ASKED_FROM).map((kind) => [kind, 999]);
      act.player.parts.mainTask = {
        claimed: { ...Object.fromEntries(others), [TaskType.AddFriend]: finished },
        kind: 0,
      };
      // Repeated calls befriend the same people again, which adds nothing: progress stays at 20
      // after the third call.
      for (const { uid } of computerPlayers.slice(0, 5 * finished)) befriend(act, uid!);
    });
    return (await present())?.sc;
  };
  // Beside the player there are 24.
  expect([await next(3), await next(4)]).toEqual([15, undefined]);
  // With 20 friends only 4 strangers were left, too few for the next task. One more person makes
  // 25 possible, and the task appears with the 20 already made.
  wireClient(game.server, '青禾').begin('青禾');
  expect(await next(4)).toBe(20);
});

test('finished tasks come first, and each is paid once, with the reward that it names', async () => {
  const first = (await present())!;
  expect(first).toEqual({ ftp: TaskType.Boss, idx: 0, sc: 0 });
  // Level 7 finishes three level tasks at once, and they now come before the open boss task.
  game.server.change(game.id, (act) => achieve(act, TaskType.Level, 7));
  for (const [idx, item] of [21120, 21130, ItemId.Gem].entries()) {
    const level = (await present())!;
    expect(level).toEqual({ ftp: TaskType.Level, idx, sc: 7 });
    // Neither the boss task nor the following level task is the present one, so both are refused,
    // though the latter may be reached.
    for (const other of [first, { ...level, idx: idx + 1 }]) expect((await claim(other))!.rs).not.toBe(0);
    const { gs } = (await claim(level))!;
    expect(gs!.map(({ id }) => id)).toEqual([item]);
    // The position has moved on, so the same claim no longer fits.
    expect((await claim(level))!.rs).not.toBe(0);
  }
  // The next level task is not finished, so the first open task in the line returns.
  expect((await present())!.ftp).toBe(TaskType.Boss);
});
