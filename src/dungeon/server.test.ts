/*
 * Checks the game server's rules for the dungeons by sending the client's own requests and reading
 * its replies and the player's record. Every test starts from a new game whose level, gems and
 * gold are set to known values, so sums can be compared exactly. The helpers daily, climb and
 * sweptToday turn the callbacks of NetProtocol into promises. The tests cover order and level, the
 * price of sweeps, the change of day, a full bag and the tower's roof.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { mails } from '../../gameserver/mails';
import { newGame } from '../../gameserver/onTestHost';
import { ask } from '../../gameserver/test/ask';
import { Sundry } from '../core/tables/Sundry';
import { DAY } from '../core/time';
import { attachmentsOf } from '../mail/rules';
import { NetProtocol } from '../net/NetProtocol';

vi.spyOn(console, 'log').mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();

beforeEach(async () => {
  game = await newGame();
  // Gold starts at 0, so the tests can count payments as multiples of GOLD. Level 32 is enough for
  // the first stage of type 2 and for the tower.
  game.server.change(game.id, ({ player }) => Object.assign(player.user, { ca: 32, gm: 100, gd: 0 }));
});

/**
 * The way is 0 for a fight that was won and 1 for a sweep.
 */
const daily = (sid: number, tp: number, way: 0 | 1) =>
  ask((done) => net.dailyStageFinish(sid, tp, way, (_, reply) => done(reply)));
const climb = (floor: number) => ask((done) => net.trialStageFinish(floor, (_, reply) => done(reply)));
/**
 * Sweeps used today, listed by type from 1 to 4.
 */
const sweptToday = async () =>
  (await ask<{ nm: readonly number[] }>((done) => net.dailyModUp((_, reply) => done(reply))))?.nm;
const user = () => game.player().user;
/** What the first stage of that type pays in gold. */
const GOLD = 10_000;

test('stages are won in their order, by players of their level, and each is paid once', async () => {
  // Stage 202 comes too early while 201 is not won, which gives 1. Stage 303 would be out of order
  // as well, yet the answer is 15, the one for a limit not met, so that is checked first. Stage
  // 201 is not of type 1, which gives 13.
  for (const [sid, tp, rs] of [
    [202, 2, 1],
    [303, 3, 15],
    [201, 1, 13],
    [209, 2, 13],
  ] as const) {
    expect(await daily(sid, tp, 0), `stage ${sid} as type ${tp}`).toMatchObject({ rs });
  }
  expect(await daily(201, 2, 0)).toMatchObject({ rs: 0, su: { dd: { 2: 201 }, gd: GOLD } });
  // Reporting the same win again is answered as a success, but the gold below shows that it is
  // paid once.
  expect(await daily(201, 2, 0)).toMatchObject({ rs: 0, su: { dd: { 2: 201 } } });
  expect([user().gd, user().dd]).toEqual([GOLD, { 2: 201 }]);
});

test('a won stage is swept twice a day for nothing, three times for gems, and then not before the next day', async () => {
  // A stage that is not yet won cannot be swept.
  expect(await daily(201, 2, 1)).toMatchObject({ rs: 1 });
  await daily(201, 2, 0);
  const gems = [];
  for (let nm = 1; nm <= 5; nm++) {
    expect(await daily(201, 2, 1)).toMatchObject({ rs: 0, nm });
    gems.push(user().gm);
  }
  // Two sweeps are free, then they cost 20, 30 and 50, which takes the 100 gems down to exactly 0.
  expect(gems).toEqual([100, 100, 80, 50, 0]);
  expect(await daily(201, 2, 1)).toMatchObject({ rs: 1 });
  // One win and five sweeps make six payments. The refused sixth sweep has not raised the count.
  expect([user().gd, await sweptToday()]).toEqual([6 * GOLD, [0, 5, 0, 0]]);
  game.server.skip(DAY);
  expect(await sweptToday()).toEqual([0, 0, 0, 0]);
});

test('a sweep that the player cannot pay, or has no room for, changes nothing', async () => {
  await daily(201, 2, 0);
  for (const _ of [1, 2]) await daily(201, 2, 1);
  // The third sweep costs 20 gems, so 19 is one too few.
  game.server.change(game.id, ({ player }) => Object.assign(player.user, { gm: 19 }));
  expect(await daily(201, 2, 1)).toMatchObject({ rs: 20 });
  // Gems, gold and the count are as before: one win and two free sweeps have paid three times.
  expect([user().gm, user().gd, await sweptToday()]).toEqual([19, 3 * GOLD, [0, 2, 0, 0]]);
});

test('what a win has brought comes with a mail when the bag is full', async () => {
  // Floor 10 is next after 9. Filling the refined pieces up to knapsackMax leaves no room, while
  // the empty items make it plain whether the reward has slipped in.
  game.server.change(game.id, ({ player }) => {
    player.user.dt = 9;
    player.items = {};
    for (let i = 0; i < Sundry.knapsackMax.value; i++) player.refined[i] = 1;
  });
  // The win itself counts although the bag is full; the reward goes into the mail instead of being
  // lost.
  expect(await climb(10)).toMatchObject({ rs: 0, su: { dt: 10 } });
  expect(game.player().items).toEqual({});
  const [mail] = mails({ player: game.player() }).list;
  expect(attachmentsOf(mail!)).toEqual([{ id: 3207, nm: 1 }]);
});

test('the tower is climbed floor by floor, up to its roof', async () => {
  expect(await climb(2)).toMatchObject({ rs: 1 });
  // Read before the first win, to measure what the two reports of floor 1 bring together: 2
  // points, so the second adds nothing.
  const points = game.player().hero!.p;
  expect(await climb(1)).toMatchObject({ rs: 0, su: { dt: 1 } });
  expect(await climb(1)).toMatchObject({ rs: 0, su: { dt: 1 } });
  expect(game.player().hero!.p).toBe(points + 2);
  // Floor 200 is next in order, so only the level can stand in the way: 21 is too low for the
  // tower, which opens at 22.
  game.server.change(game.id, ({ player }) => Object.assign(player.user, { dt: 199, ca: 21 }));
  expect(await climb(200)).toMatchObject({ rs: 15 });
  game.server.change(game.id, ({ player }) => Object.assign(player.user, { ca: 99 }));
  expect(await climb(200)).toMatchObject({ rs: 0, su: { dt: 200 } });
  expect(game.player().items).toMatchObject({ 3209: 1 });
  // The tower has 200 floors, so there is none to climb after the last, and the answer differs
  // from that for a floor out of order.
  expect(await climb(201)).toMatchObject({ rs: 12 });
});
