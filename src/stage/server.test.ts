import { beforeEach, expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { ask } from '../../gameserver/test/ask';
import { HOUR } from '../core/time';
import { hush } from '../host/test/hush';
import { NetProtocol } from '../net/NetProtocol';
import { Stages } from './Stages';

hush();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();

beforeEach(async () => {
  game = await newGame();
  await ask((done) => net.stageInfo((_, reply) => done(reply)));
});

const finish = (sid: number) => ask((done) => net.stageFinish(sid, (_, reply) => done(reply)));
const begin = (sid: number) => ask((done) => net.hangingBeginTime(done, sid));
const collect = (tp: number) => ask((done) => net.quickStart(done, tp));
const pass = (seconds: number) => game.host.advance(seconds * 1000);

test('a stage is won once, and the next one must be begun first', async () => {
  expect(await finish(2)).not.toMatchObject({ rs: 0 });
  expect(await finish(1)).toMatchObject({ rs: 0, gt: 0, su: { lv: 1, ca: 2 } });
  const paid = structuredClone(game.player());
  expect(await finish(1)).toMatchObject({ rs: 0, su: { lv: 1, ca: 2 } });
  expect(game.player()).toEqual(paid);
  expect(await finish(2)).not.toMatchObject({ rs: 0 });
  await begin(2);
  const { gt } = game.player().idle;
  expect(gt).toBeGreaterThan(0);
  pass(1);
  expect(await begin(2)).toMatchObject({ rs: 0, gt });
  expect(await finish(2)).toMatchObject({ rs: 0, su: { lv: 2 } });
});

test('the first win brings points, which the player spends himself', async () => {
  await finish(1);
  const { lv, ss, s, p } = game.player().hero!;
  expect(lv).toBe(game.player().user.ca);
  expect(ss).toEqual([]);
  expect([s, p].every((points) => points > 0)).toBe(true);
});

test('the boss of a later stage waits behind its nodes and the level that it asks for', async () => {
  const stage = Stages.find(({ num, castle }) => num > 1 && castle > 1)!;
  const set = (ca: number) =>
    game.server.change(game.id, ({ player, now }) => {
      Object.assign(player.user, { lv: stage.id - 1, ca });
      player.idle.gt = now;
    });
  set(stage.castle);
  pass((stage.num - 1) * stage.cdTime - 5);
  expect(await finish(stage.id)).not.toMatchObject({ rs: 0 });
  pass(10);
  expect(await finish(stage.id)).toMatchObject({ rs: 0 });
  set(stage.castle - 1);
  pass(stage.num * stage.cdTime);
  expect(await finish(stage.id)).toMatchObject({ rs: 15 });
});

test('the way to a boss begins when the stage does, however long the hero has stood before the last one', async () => {
  const { id, num, cdTime } = Stages[100]!;
  game.server.change(game.id, ({ player, now }) => {
    Object.assign(player.user, { lv: id - 2, ca: 60 });
    player.idle.gt = now;
  });
  pass(24 * 3600);
  expect(await finish(id - 1)).toMatchObject({ rs: 0 });
  await begin(id);
  expect(await finish(id)).not.toMatchObject({ rs: 0 });
  pass((num - 1) * cdTime);
  expect(await finish(id)).toMatchObject({ rs: 0 });
});

test('a clock that is set back keeps the hero from no boss, also while the game is open', async () => {
  const { id, num, cdTime } = Stages[100]!;
  game.server.change(game.id, ({ player, now }) => {
    Object.assign(player.user, { lv: id - 1, ca: 60 });
    player.idle.gt = now;
  });
  game.server.skip(-3 * HOUR);
  expect(await collect(0)).toMatchObject({ gt: game.player().idle.gt });
  expect(await finish(id)).not.toMatchObject({ rs: 0 });
  pass((num - 1) * cdTime);
  expect(await finish(id)).toMatchObject({ rs: 0 });
});

test('every second is paid once, also when it is asked for twice', async () => {
  await collect(0);
  const gold = () => game.player().user.gd;
  const before = gold();
  pass(3600);
  expect(await collect(1)).toMatchObject({ rs: 0, olt: expect.toSatisfy((olt: number) => Math.abs(olt - 3600) < 10) });
  const rate = Stages[0]!.proItems[2].nm;
  expect(Math.abs(gold() - before - 600 * rate)).toBeLessThanOrEqual(rate);
  const after = gold();
  await collect(1);
  await collect(0);
  expect(gold()).toBe(after);
});

test('two quick battles a day are free, eight more cost a ticket', async () => {
  const results = [];
  for (let i = 0; i < 3; i++) results.push((await collect(2))?.rs);
  expect(results).toEqual([0, 0, 11]);
  game.server.change(game.id, ({ player }) => {
    player.items[2009] = 20;
  });
  for (let i = 0; i < 8; i++) expect(await collect(2)).toMatchObject({ rs: 0 });
  expect((await collect(2))?.rs).not.toBe(0);
  expect(game.player().items[2009]).toBe(12);
});

test('a castle on the way is raised for ore', async () => {
  const upgrade = () => ask((done) => net.castleUpgrade(done, 1));
  expect((await upgrade())?.rs).not.toBe(0);
  game.server.change(game.id, ({ player }) => {
    player.user.lv = 4;
  });
  expect(await upgrade()).toMatchObject({ rs: 13 });
  game.server.change(game.id, ({ player }) => {
    player.items[2007] = 5000;
  });
  expect(await upgrade()).toMatchObject({ rs: 0, id: 1, lv: 2, sg: [{ id: 2007, nm: 0 }] });
  expect(await ask((done) => net.castleInfo(done))).toMatchObject({ is: [{ cid: 1, lv: 2 }] });
});

test('a castle that gives points gives those of each level once', async () => {
  game.server.change(game.id, ({ player }) => {
    player.user.lv = 56;
    player.items[2007] = 1_000_000;
  });
  const points = () => game.player().hero!.p;
  const before = points();
  for (let level = 1; level < 5; level++) await ask((done) => net.castleUpgrade(done, 14));
  expect(points() - before).toBe(25 - 5);
});
