import { beforeEach, expect, test, vi } from 'vitest';
import { mails } from '../../gameserver/mails';
import { newGame } from '../../gameserver/onTestHost';
import { itemRow } from '../../gameserver/tables';
import { ask } from '../../gameserver/test/ask';
import { buy, order } from '../../gameserver/test/buy';
import { joinRooms } from '../core/room';
import { ActColId, ActvityId } from '../core/tables/Enum';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { User_base } from '../core/tables/User_base';
import { MINUTE } from '../core/time';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import type { ActivityRecord, PiggyBank } from '../net/operations/events';
import { save } from './piggyBank.server';
import { type DailyOffer, EXCHANGES, isOpen, type Means, ONLINE_GIFT, ripening } from './rules';

let game: Awaited<ReturnType<typeof newGame>>;
beforeEach(async () => {
  vi.restoreAllMocks();
  hush();
  joinRooms([]);
  game = await newGame();
  await connect();
});
async function connect() {
  Network.createCommonSocket(game.user.contentBy(User_base.socket_address));
  await play(0.1);
}

interface List {
  is: ActivityRecord[];
  dt: number[];
}
const list = async () => (await ask<List>((done) => NetProtocol.share().getActivityInfo(done))) as List;
const recordOf = async (id: number) => (await list()).is.find((record) => record.id === id);
const claim = (id: number, slot?: number, code?: string) =>
  ask<{ rw: ItemAmount[]; lrt?: number }>((done) => NetProtocol.share().getActivityReword(done, id, slot, code));
const bank = () => ask<PiggyBank>((done) => NetProtocol.share().pigBankInfo(done));

const goOn = (milliseconds: number) => game.server.skip(milliseconds);
/** All rewards that can be claimed at this moment, as the client counts them. */
async function open() {
  const { is, dt } = await list();
  const [month, pets, , week] = dt;
  const ends: Record<number, number | undefined> = { 2: month, 8: pets, 10: week };
  const means: Means = {
    now: game.server.now(),
    numByItem: (id) => game.player().items[id] ?? 0,
    cardEnd: (id) => ends[id] ?? 0,
  };
  return is.flatMap((record) =>
    [...record.items.keys()].filter((slot) => isOpen(record, slot, means)).map((slot) => [record.id, slot] as const),
  );
}

test('a player who comes each day for 40 days gets all that was promised, and nothing twice', async () => {
  const exchanges = [ActColId.Recycling, ...EXCHANGES];
  let before: number[] = [];
  for (let day = 0; day < 40; day++) {
    for (const hours of [12.5, 18.5, 21.5]) {
      game.waitFor(hours, hours === 12.5 && day ? 1 : 0);
      if (day % 7 === 2) for (const product of ['gem1', 'gem3', 'week', 'month']) await buy(product);
      for (const [id, slot] of await open()) {
        expect((await claim(id, slot))?.rs, `day ${day}: ${id}, ${slot}`).toBe(0);
        if (!exchanges.includes(id)) expect((await claim(id, slot))?.rs).not.toBe(0);
      }
      expect((await open()).filter(([id]) => !exchanges.includes(id))).toEqual([]);
    }
    const running = (await list()).is.map(({ id }) => id);
    // In a newcomer's second week one festival lasts, with another gift each day.
    if (day && (day < 7 || day > 14)) {
      expect(
        running.some((id) => !before.includes(id)),
        `something begins on day ${day}`,
      ).toBe(true);
      expect(
        before.some((id) => !running.includes(id)),
        `something has ended on day ${day}`,
      ).toBe(true);
    }
    before = running;
  }
}, 60_000);

test('the bundle of the day is sold as often as it says, whichever slot is named', async () => {
  game.server.change(game.id, ({ player }) => {
    player.user.gm = 1000;
  });
  const answers = [];
  for (const slot of [1, 0, 0, 0, 2]) answers.push((await claim(ActvityId.DailyGift, slot))?.rs);
  expect([answers.filter((rs) => rs === 0).length, game.player().user.gm]).toEqual([2, 900]);
});

test('what was reached and not claimed comes by mail when the activity is over, once', async () => {
  await buy('gem1');
  const { items } = (await recordOf(ActvityId.CumulativeRecharge))!;
  expect((await claim(ActvityId.NewUserRecharge, 0))?.rs).toBe(0);
  const mailed = () => mails({ player: game.player() }).list.map(({ rw }) => rw as ItemAmount[]);
  expect(mailed()).toEqual([]);
  game.waitFor(12, 40);
  await list();
  const all = mailed();
  expect(all).toContainEqual(items[0]);
  game.waitFor(12, 40);
  await list();
  expect(mailed()).toEqual(all);
});

test('a payment that arrives while the player is away counts for the activities that run then', async () => {
  const until = (weekday: number) => game.waitFor(12, (weekday + 7 - new Date(game.server.now()).getDay()) % 7 || 7);
  const WEDNESDAYS = 11;
  until(3);
  const { items } = (await recordOf(WEDNESDAYS))!;
  until(1);
  const id = (await order('gem2'))!;
  Network.close();
  until(3);
  NetProtocol.share().settlePayment(id);
  await play(0.2);
  until(1);
  await list();
  const mailed = mails({ player: game.player() }).list.map(({ rw }) => rw as ItemAmount[]);
  expect(mailed).toContainEqual([...items[0]!, ...items[1]!]);
});

test('every reward is an item of the table', async () => {
  const virtual: readonly number[] = [ItemId.Gem, ItemId.Gold, ItemId.Stamina];
  const named = new Set<number>();
  for (let day = 0; day < 7; day++) {
    game.waitFor(12, 1);
    for (const { id, items, att } of (await list()).is) {
      for (const { id: item } of [...items.flat(), ...(id === ActvityId.DailyGift ? (att as DailyOffer).rw : [])])
        named.add(item);
    }
  }
  expect([...named].filter((id) => !itemRow(id) && !virtual.includes(id))).toEqual([]);
});

test('the time online counts only while the player is there, and begins anew at midnight', async () => {
  const gift = async () => {
    const { idx, at } = ripening((await recordOf(ONLINE_GIFT))!)!;
    return [idx, Math.round((at - game.server.now()) / MINUTE)];
  };
  expect(await gift()).toEqual([0, 3]);
  goOn(2 * MINUTE);
  Network.close();
  await play(0);
  goOn(60 * MINUTE);
  expect(await gift()).toEqual([0, 1]);
  expect((await claim(ONLINE_GIFT, 0))?.rs).not.toBe(0);
  await connect();
  goOn(MINUTE);
  expect((await claim(ONLINE_GIFT, 1))?.rs).not.toBe(0);
  expect(await claim(ONLINE_GIFT, 0)).toMatchObject({ rs: 0, lrt: expect.any(Number) });
  expect(await gift()).toEqual([1, 10]);
  game.waitFor(0.01, 1);
  expect((await gift())[0]).toBe(0);
});

test('money opens the piggy bank once each time, tier by tier, and a claim is never lost', async () => {
  game.server.change(game.id, (act) => save(act, 6000));
  expect(await buy('guan2')).toBe(false);
  expect(await buy('guan1')).toBe(true);
  expect(await buy('guan1')).toBe(false);
  expect(await bank()).toMatchObject({ cl: 0, nm: 1, gd: 3000 });
  const { gd } = game.player().user;
  const open = () => ask<PiggyBank>((done) => NetProtocol.share().pigBankReward(done));
  expect(await open()).toMatchObject({ cl: 1, nm: 1, gd: 3000 });
  expect([await open(), game.player().user.gd - gd]).toEqual([null, 3000]);
  expect([await buy('guan1'), await buy('guan2')]).toEqual([false, true]);
});

test('a code works once, and one of its kind for each player', async () => {
  const use = async (code: string) => (await claim(ActColId.ExchangeCode, undefined, code))?.rs;
  const results = [];
  for (const code of ['chenfeng', 'CHENFENG', 'MAOXIAN', 'NOBODY', '%25E5', '%', 'constructor', 'A'.repeat(50)])
    results.push(await use(code));
  expect(results).toEqual([0, 38, 40, 39, 45, 45, 39, 46]);
});

test('the client hears at once of what spending has reached', async () => {
  game.waitFor(12, 3);
  const heard = vi.spyOn(game.server, 'push');
  game.server.change(game.id, (act) => {
    act.player.user.gm = 1000;
    act.pay({ id: ItemId.Gem, nm: 210 });
  });
  expect(heard).toHaveBeenCalledWith(game.id, 62, { id: ActColId.GemCost, con: [1, 1, 0, 0] });
});
