import { beforeEach, expect, test, vi } from 'vitest';
import { timesOf } from '../../gameserver/deeds';
import { mails } from '../../gameserver/mails';
import { newGame } from '../../gameserver/onTestHost';
import type { Player } from '../../gameserver/Player';
import { taskProgress } from '../../gameserver/progress';
import { ask } from '../../gameserver/test/ask';
import type { Id } from '../core/tables/Id';
import { ItemId } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';
import { HOUR } from '../core/time';
import { play } from '../host/test/play';
import { attachmentsOf } from '../mail/rules';
import { NetProtocol } from '../net/NetProtocol';
import type { BountyEntry, RaidRecord, RevengeEntry } from '../net/operations/raid';
import { TaskType } from '../tasks/TaskType';
import { attackedBy } from './feuds.server';
import { BOUNTY, FREE_STONES, lootOf, Supply } from './rules';

vi.spyOn(console, 'log').mockReturnValue();

const ATTACKER = 1006;

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();
const have = (change: (player: Player) => void) => game.server.change(game.id, ({ player }) => change(player));

const search = () => ask<RaidRecord>((done) => net.searchBySligshot(null, null, done));
const revenge = (id: Id) => ask<RaidRecord>((done) => net.revengeBySligshot(id, 1, done));
const shoot = (wid: Id, place?: number) => ask<RaidRecord>((done) => net.attackBySligshot(wid, place, null, done));
const revenges = async () => (await ask<{ is: RevengeEntry[] }>((done) => net.revengeInfo(done)))!.is!;
const bounties = async () =>
  (await ask<{ is: BountyEntry[] }>((done) => net.wantedInfo((_, reply) => done(reply))))!.is!;
const attack = () => game.server.change(game.id, (act) => attackedBy(act, ATTACKER));
const post = () => ask<{ pt: number }>((done) => net.wantedUser(ATTACKER, done));
const hunt = (suid: Id, duid: Id) => ask<RaidRecord>((done) => net.wantedBySligshot(suid, duid, 1, done));

beforeEach(async () => {
  game = await newGame();
  have((player) => {
    player.user.ca = 18;
  });
});

test('each tower pays once, however often it is told of, and the last one ends the raid', async () => {
  const raid = (await search())!;
  expect([raid.pp?.length, raid.fn]).toEqual([3, FREE_STONES]);
  expect(Math.abs(raid.ca! - 18)).toBeLessThanOrEqual(8);
  const [first, second, third] = raid.pp!;
  const hit = (await shoot(raid.wid!, first))!;
  expect([hit.rs, hit.gd, hit.pp, hit.fn]).toEqual([0, lootOf(18, 0), [second, third], FREE_STONES - 1]);
  const again = (await shoot(raid.wid!, first))!;
  expect([again.rs, again.tgd, again.fn]).toEqual([0, hit.tgd, hit.fn]);
  await shoot(raid.wid!);
  await shoot(raid.wid!, third);
  const last = (await shoot(raid.wid!, second))!;
  expect([last.tnm, last.pp]).toEqual([3, []]);
  // The treasure behind the towers is worth far more than their ore.
  expect(last.tgd).toBeGreaterThan(3 * lootOf(18, 0) + 1000);
  expect(Object.values(game.player().items)).toContain(last.ldr);
  expect(game.player().items[ItemId.Ore]).toBe(last.tgd);
  // For tasks each tower was an attack.
  expect([timesOf(game.player(), 'raid'), taskProgress(game.player(), TaskType.Raid)]).toEqual([1, 3]);
  expect((await shoot(raid.wid!))!.rs).not.toBe(0);
  const open = (await ask<Partial<RaidRecord>>((done) => net.restoreBySligshot(done)))!;
  expect(open.pp).toBeUndefined();
});

test('an open raid stays as it is until it ends; stones beyond the free ones come out of the bag', async () => {
  const raid = (await search())!;
  expect((await search())!.wid).toBe(raid.wid);
  for (let shot = 0; shot < FREE_STONES; shot++) await shoot(raid.wid!);
  expect((await shoot(raid.wid!))!.rs).not.toBe(0);
  have(({ items }) => {
    Object.assign(items, { [Supply.shell]: 1, [Supply.sight]: 2 });
  });
  expect((await shoot(raid.wid!))!.rs).toBe(0);
  // A sight is good for one shot.
  expect(game.player().items).toMatchObject({ [Supply.shell]: 0, [Supply.sight]: 1 });
  expect((await ask<RaidRecord>((done) => net.finishBySligshot(raid.wid!, done)))!.rs).toBe(0);
  expect((await search())!.wid).not.toBe(raid.wid);
});

test('ten attacks a day are free, each further one takes a permit', async () => {
  for (let attack = 0; attack < 10; attack++) {
    const { wid } = (await search())!;
    await ask((done) => net.finishBySligshot(wid!, done));
  }
  expect((await search())!.rs).not.toBe(0);
  have(({ items }) => {
    items[Supply.permit] = 1;
  });
  expect((await search())!.rs).toBe(0);
  expect(game.player().items[Supply.permit]).toBe(0);
});

test('an attacked player gets a mail, and can take revenge once for each attack', async () => {
  expect((await revenge(ATTACKER))!.rs).not.toBe(0);
  attack();
  expect(timesOf(game.player(), 'raided')).toBe(1);
  expect((await revenges()).map(({ ouid, rgn }) => [ouid, rgn])).toEqual([[ATTACKER, 1]]);
  const { wid, suid, way } = (await revenge(ATTACKER))!;
  expect([suid, way]).toEqual([ATTACKER, 2]);
  await shoot(wid!);
  expect([await revenges(), timesOf(game.player(), 'revenge')]).toEqual([[], 1]);
});

test('three revenges are saved up, however often somebody attacks', async () => {
  for (let attacks = 0; attacks < 5; attacks++) attack();
  expect(await revenges()).toMatchObject([{ ouid: ATTACKER, rgn: 3 }]);
});

test('a bounty takes a poster from the bag; the player can hunt for those of others, not for his own', async () => {
  attack();
  expect((await post())!.rs).not.toBe(0);
  have(({ items }) => {
    items[Supply.poster] = 2;
  });
  expect((await post())!.pt).toBeGreaterThan(game.server.now());
  expect((await post())!.rs).not.toBe(0);
  expect(game.player().items[Supply.poster]).toBe(1);
  const [own, ...others] = await bounties();
  expect([own!.ouid, own!.st, own!.duid]).toEqual([ATTACKER, 1, game.id]);
  for (const poster of [game.id, 999_999]) expect((await hunt(ATTACKER, poster))!.rs).not.toBe(0);

  const { ouid, duid } = others[0]!;
  const raid = (await hunt(ouid, duid))!;
  const gold = game.player().user.gd;
  for (const place of raid.pp!) await shoot(raid.wid!, place);
  expect(game.player().user.gd - gold).toBe(BOUNTY.gold);
  expect(timesOf(game.player(), 'wanted')).toBe(1);
  // Each poster pays a player once, even while others still hunt for it.
  expect((await bounties()).filter((poster) => poster.ouid === ouid && poster.duid === duid)).toEqual([]);
  expect((await hunt(ouid, duid))!.rs).not.toBe(0);
});

test('an attacker can be wanted again once his first poster has ended', async () => {
  have(({ items }) => {
    items[Supply.poster] = 2;
  });
  attack();
  await post();
  attack();
  expect((await bounties())[0]).toMatchObject({ ouid: ATTACKER, st: 1 });
  game.server.skip(BOUNTY.hours * HOUR);
  attack();
  expect((await bounties())[0]).toMatchObject({ ouid: ATTACKER, st: 0 });
  expect((await post())!.rs).toBe(0);
});

test('a hunt goes on when the poster ends at midnight', async () => {
  const { ouid, duid } = (await bounties())[0]!;
  const { wid, pp } = (await hunt(ouid, duid))!;
  game.server.skip(24 * HOUR);
  expect((await shoot(wid!, pp![0]))!).toMatchObject({ rs: 0, tnm: 1 });
});

test('ore and finds come by mail when the bag is full', async () => {
  have((player) => {
    for (let i = 0; i < Sundry.knapsackMax.value; i++) player.refined[i] = 1;
  });
  const { wid, pp } = (await search())!;
  let tgd = 0;
  for (const place of pp!) ({ tgd = 0 } = (await shoot(wid!, place))!);
  const brought = mails({ player: game.player() }).list.flatMap(attachmentsOf);
  const ore = brought.filter(({ id }) => id === ItemId.Ore).reduce((sum, { nm }) => sum + nm, 0);
  expect([ore, brought.length]).toEqual([tgd, 5]);
});

test('to choose another castle before the first stone costs no further attack', async () => {
  attack();
  await search();
  await revenge(ATTACKER);
  const used = await ask<{ fatk: number }>((done) => net.friendSlaveInfo((_, reply) => done(reply)));
  expect(used!.fatk).toBe(1);
});

test('a computer player who was raided may strike back within minutes', async () => {
  vi.spyOn(game.server, 'random').mockReturnValue(0.9);
  const { wid } = (await search())!;
  await shoot(wid!);
  expect(await revenges()).toEqual([]);
  game.host.advance(HOUR / 6);
  await play(0.1);
  expect(await revenges()).toHaveLength(1);
});
