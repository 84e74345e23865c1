import { beforeEach, expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import type { Player } from '../../gameserver/Player';
import { itemRows } from '../../gameserver/tables';
import { ask } from '../../gameserver/test/ask';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { levelRow } from '../core/tables/Level';
import { Sundry } from '../core/tables/Sundry';
import { DAY, HOUR } from '../core/time';
import { hush } from '../host/test/hush';
import { kindsIn } from '../net/bag';
import { NetProtocol } from '../net/NetProtocol';
import { ProbabilityDrop } from './ProbabilityDrop';
import { Stages } from './Stages';

hush();

let game: Awaited<ReturnType<typeof newGame>>;
beforeEach(async () => {
  game = await newGame();
});

const change = (deed: (player: Player) => void) => game.server.change(game.id, ({ player }) => deed(player));
const idleAt = (stage: number) =>
  change((player) => {
    player.user.lv = stage - 1;
    player.idle.gt = game.host.now();
  });

/** What a present player earns in a time. */
async function after(milliseconds: number) {
  game.host.advance(milliseconds);
  const reply = await ask<{ gs: ItemAmount[] }>((done) => NetProtocol.share().quickStart(done, 0));
  return reply?.gs as ItemAmount[];
}

test.each([1, 14, 352])('stage %d gives all that the preview promises', async (stage) => {
  idleAt(stage);
  await after(0);
  const found = new Set<number>();
  for (let day = 0; day < 10; day++) for (const { id } of await after(DAY)) found.add(id);
  // "Some white equipment of the first grade" stands for whatever has that colour and grade.
  const kinds = new Set(
    [...found].map((id) => (id < 20000 ? id : 40003 + (Math.floor(id / 100 - 1) % 10) * 10 + (id % 10))),
  );
  const [now, next] = ProbabilityDrop;
  expect([...kinds]).toEqual(expect.arrayContaining([...now!.all, ...next!.all]));
});

test('the road fills the stamina up to the limit of the level that it brings, and no further', async () => {
  idleAt(20);
  await after(0);
  const { ca } = game.player().user;
  await after(10 * DAY);
  const { user } = game.player();
  expect([user.ca > ca, user.ht]).toEqual([true, levelRow(user.ca).maxVit]);
});

test('an income names each thing once, on whatever weekday', async () => {
  idleAt(20);
  await after(0);
  for (let day = 0; day < 7; day++) {
    const ids = (await after(DAY)).map(({ id }) => id);
    expect(ids).toEqual([...new Set(ids)]);
  }
});

test('a full bag leaves things on the road, and loses no income', async () => {
  idleAt(20);
  change((player) => {
    for (let i = 0; i < Sundry.knapsackMax.value; i++) player.refined[i] = 1;
  });
  await after(0);
  const income = await after(DAY);
  expect(income.map(({ id }) => id)).toEqual([5, 9, 1]);
});

test('a bag with one place left takes one new kind of thing, and the road goes on', async () => {
  idleAt(20);
  change((player) => {
    const room = Sundry.knapsackMax.value - kindsIn(player, itemRows) - 1;
    for (let i = 0; i < room; i++) player.refined[i] = 1;
  });
  await after(0);
  const income = await after(DAY);
  expect(income.map(({ id }) => id).slice(0, 3)).toEqual([5, 9, 1]);
  expect(kindsIn(game.player(), itemRows)).toBe(Sundry.knapsackMax.value);
});

test('each day of an absence is paid', async () => {
  idleAt(20);
  await after(0);
  const gold = (income: readonly ItemAmount[]) => income.find(({ id }) => id === 1)!.nm;
  expect(gold(await after(3 * DAY))).toBe(3 * gold(await after(DAY)));
  game.host.advance(4 * DAY);
  const reply = await ask<{ olt: number }>((done) => NetProtocol.share().quickStart(done, 1));
  expect(Math.round(reply!.olt! / 86_400)).toBe(4);
});

test('the way to a boss is paid by its own stage, also after the win and until the next one begins', async () => {
  idleAt(20);
  change(({ user }) => Object.assign(user, { ca: 100 }));
  await after(0);
  const [stage, net] = [Stages[19]!, NetProtocol.share()];
  const gold = () => game.player().user.gd;
  const before = gold();
  game.host.advance(600_000);
  await ask((done) => net.stageFinish(20, (_, reply) => done(reply)));
  game.host.advance(600_000);
  await ask((done) => net.hangingBeginTime(done, 20));
  expect(gold() - before).toBe(200 * stage.proItems[2].nm + stage.items[2]!.nm);
});

test('nothing comes in before the first stage has begun', async () => {
  change(({ idle }) => {
    idle.gt = 0;
  });
  await after(0);
  expect(await after(DAY)).toEqual([]);
});

test('castles on the way add to the income', async () => {
  idleAt(65);
  await after(0);
  const earned = new Map((await after(600_000)).map(({ id, nm }) => [id, nm]));
  const [, exp, gold] = Stages[64]!.proItems;
  expect(earned.get(gold.id)).toBe(Math.floor(gold.nm * 100 * 1.025));
  expect(earned.get(exp.id)).toBe(Math.floor(exp.nm * 100 * 1.015));
});

test('a full hour brings one badge, however often the income is asked for around it', async () => {
  // The portion that is under way then ends two seconds later.
  game.host.advance(HOUR - (game.host.now() % HOUR) - 4000);
  idleAt(20);
  for (let second = 0; second < 12; second++) await after(1000);
  expect(game.player().items[Sundry.stageGetIdActivity109.value[0]!]).toBe(1);
});
