/*
 * Sends the client's own requests to a game server on a test host and checks what becomes of the
 * hero's points, gems and hat. Each test gets a new game with a known stock of points and gems.
 * `ask` hands over a callback and waits for the reply, in which an `rs` of 0 means accepted. The
 * last test sends nothing and compares the reward tables with the server's limit.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '../../gameserver/config';
import { newGame } from '../../gameserver/onTestHost';
import { ask } from '../../gameserver/test/ask';
import { ItemId } from '../core/tables/ItemId';
import { Level } from '../core/tables/Level';
import { NetProtocol } from '../net/NetProtocol';
import { Stages } from '../stage/Stages';

vi.spyOn(console, 'log').mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();

beforeEach(async () => {
  game = await newGame();
  game.server.change(game.id, ({ player: { hero, user } }) => {
    Object.assign(hero!, { p: 20, s: 3, t: 2 });
    user.gm = 15;
  });
});

test('attribute points are given as long as there are any, and taken back for gems', async () => {
  const assign = (points: object) => ask((done) => net.assignByPorperty(points, done));
  // Of 20 points 5 + 2 are spent, which leaves 13.
  expect(await assign({ sth: 5, crt: 2 })).toMatchObject({ rs: 0, sh: { p: 13, sth: 5, crt: 2 } });
  // One more than the 13 left, a negative number, a fraction and no points at all are each
  // refused.
  for (const points of [{ sth: 14 }, { sth: -1 }, { sth: 1.5 }, {}]) expect((await assign(points))!.rs).not.toBe(0);
  const reset = () => ask((done) => net.resetPorperty(done));
  // The reset costs 10 of the 15 gems, and all 7 spent points come back.
  expect(await reset()).toMatchObject({ rs: 0, su: { gm: 5 }, sh: { p: 20, sth: 0, crt: 0 } });
  await assign({ doe: 20 });
  // The 5 gems left do not pay for a second reset. The server puts the points back before it asks
  // for the gems, so the next line also shows that a refused request leaves the hero as it was.
  expect((await reset())!.rs).not.toBe(0);
  expect(game.player().hero).toMatchObject({ p: 0, doe: 20 });
});

test('a hero takes no more attribute points than the server allows', async () => {
  game.server.change(game.id, ({ player: { hero } }) => {
    Object.assign(hero!, { sth: config.props_max - 10 });
  });
  // The hero has 20 free points, so it is the limit that refuses 11. With 10 the limit is reached
  // exactly, which is allowed.
  expect((await ask((done) => net.assignByPorperty({ sth: 11 }, done)))!.rs).not.toBe(0);
  expect((await ask((done) => net.assignByPorperty({ sth: 10 }, done)))!.rs).toBe(0);
});

// The methods stand here without their object, so the test has to hand them `net` through `call`.
// After them come the fields for free points and learnt levels, and the highest level.
test.each([
  ['skills', net.assignBySkill, net.resetSkill, 's', 'ss', 80],
  ['talents', net.assignByTalent, net.resetTalent, 't', 'ts', 30],
] as const)('%s are learnt for points and forgotten for gems', async (_, assign, reset, points, levels, last) => {
  const learn = (id: number, by = 1) => ask((done) => assign.call(net, id, by, done));
  const free = game.player().hero![points];
  expect((await learn(2))!.sh).toEqual({ [points]: free - 1, [levels]: [{ id: 2, va: 1 }] });
  // 50 levels cost more than the points left, and 0 is below the least number of levels that the
  // server takes.
  for (const [id, by] of [[7], [99], [3, 50], [2, 0]]) expect((await learn(id!, by))!.rs).not.toBe(0);
  expect((await ask((done) => reset.call(net, done)))!.sh).toEqual({ [points]: free, [levels]: [{ id: 2, va: 0 }] });
  expect((await ask((done) => reset.call(net, done)))!.rs).not.toBe(0);
  game.server.change(game.id, ({ player: { hero } }) => {
    hero![levels] = [{ id: 2, va: last }];
  });
  // Points are free again after the reset, so only the highest level stands in the way.
  expect((await learn(2))!.rs).not.toBe(0);
});

test('the hat comes off and on', async () => {
  const show = (shown: boolean) => ask((done) => net.showHat(shown, (_, reply) => done(reply)));
  expect((await show(false))!.sh).toEqual({ has: 0 });
  expect((await show(true))!.sh).toEqual({ has: 1 });
});

test('ten others visit, never the player', async () => {
  const reply = await ask((done) => net.infoByHeroes((_, answer) => done(answer)));
  const { r } = reply as unknown as { r: { na: string; cd: number }[] };
  expect([r.length, r.some(({ cd }) => cd === game.id), r.every(({ na }) => na)]).toEqual([10, false, true]);
});

test('a hero can take all attribute points that levels and stages bring', () => {
  const rewards = [...Object.values(Level).flatMap(({ gifts }) => gifts), ...Stages.flatMap(({ items }) => items)];
  // Counts every attribute point in the gifts of levels and the items of stages. More of them in
  // either table may call for a higher `props_max`.
  const points = rewards.reduce((sum, { id, nm }) => sum + (id === ItemId.AttributePoint ? nm : 0), 0);
  expect(points).toBeLessThan(config.props_max);
});
