import { beforeEach, describe, expect, test } from 'vitest';
import { known } from '../../gameserver/config';
import { SHORTEST } from '../../gameserver/duelling';
import { GameServer } from '../../gameserver/GameServer';
import { mails } from '../../gameserver/mails';
import { wireClient } from '../../gameserver/wireClient';
import { nameFault } from '../account/playerName';
import { DAY, MINUTE } from '../core/time';
import { hush } from '../host/test/hush';
import { fighterBy, holderOf, LAST_RANK, standing } from './ladder.server';
import { rankingOf } from './ranks.server';
import { ARENA_LEVEL, arenaRules, tierOf } from './rules';

hush();

const POINTS = 2006;

interface Opponent {
  uid: number;
  ra: number;
  ho?: { ft: number };
}
interface Info {
  rs: number;
  ra: number;
  nm: number;
  buy: number;
  fl: number;
  is: Opponent[];
}

let server: GameServer;
beforeEach(() => {
  server = new GameServer({ folder: null });
});

/** Somebody who fights in the arena. */
function fighter(name: string, items: Record<number, number> = {}) {
  const client = wireClient(server, name);
  const id = client.begin(name);
  const change = (deed: Parameters<GameServer['change']>[1]) => server.change(id, deed);
  change(({ player }) => {
    Object.assign(player.user, { gm: 1000, ca: ARENA_LEVEL });
    Object.assign(player.items, items);
  });
  const info = (way = 0) => client.ask('arena_info', { way }) as Info;
  const begin = ({ uid, ra }: Opponent) => client.ask('arena_begin', { uid, ra }) as { rs: number; wid: number };
  const finish = (wid: number, st: number) => {
    server.skip(SHORTEST);
    return client.ask('arena_finish', { wid, st });
  };
  const player = () => server.players.get(id)!;
  const level = (ca: number) => change(({ player }) => void Object.assign(player.user, { ca }));
  const stands = (rank: number) =>
    change((act) => {
      standing(act).rank = rank;
    });
  return {
    ...{ id, client, info, begin, finish, player, stands, level },
    rank: () => standing({ player: player() }).rank,
    beat: (opponent: Opponent) => finish(begin(opponent).wid, 1),
  };
}

describe('opponents', () => {
  test.each([0, 2500, 40, 5])('stand above rank %d, three different ones', (rank) => {
    const player = fighter('小满');
    player.stands(rank);
    const { is, ra } = player.info();
    expect(ra).toBe(rank || -1);
    const ranks = is.map((each) => each.ra);
    expect(new Set(ranks).size).toBe(3);
    for (const each of ranks) expect(each).toSatisfy((one: number) => one > 0 && one < (rank || LAST_RANK + 1));
  });

  test('of a first duel are weak, wherever strong players have just begun', () => {
    const veteran = fighter('老胡');
    server.change(veteran.id, ({ player }) => void Object.assign(player.hero!, { sth: 5000 }));
    veteran.stands(LAST_RANK - 10);
    const weak = fighterBy(holderOf(server, LAST_RANK - 700))!.ho.ft;
    for (const { ho } of fighter('小满').info().is) expect(ho!.ft).toBeLessThan(weak);
  });

  test('have names that players may have too', () => {
    const names = Array.from({ length: LAST_RANK }, (_, index) => fighterBy(holderOf(server, index + 1))!.na);
    expect(names.filter((name) => nameFault(name))).toEqual([]);
  });

  test('of the best player hold the next ranks', () => {
    const player = fighter('小满');
    player.stands(1);
    expect(player.info().is.map(({ ra }) => ra)).toEqual([2, 3, 4]);
  });

  test('stay until others are wanted, five times for nothing and five times for gems', () => {
    const player = fighter('小满');
    const { is, fl } = player.info();
    expect([fl, player.info().is]).toEqual([10, is]);
    for (let i = 0; i < 5; i++) expect(player.info(1).rs).toBe(0);
    expect(player.info(1).rs).not.toBe(0);
    for (let i = 0; i < 5; i++) expect(player.info(2).rs).toBe(0);
    expect(player.info(2).rs).not.toBe(0);
    expect(player.player().user.gm).toBe(900);
  });
});

describe('a duel', () => {
  test('that is won brings the rank and points; a lost one only points', () => {
    const player = fighter('小满');
    const { won, lost, challenges } = arenaRules(known);
    const [first, second] = player.info().is as [Opponent, Opponent];
    expect(player.finish(player.begin(first).wid, 0)).toMatchObject({ rw: [{ id: POINTS, nm: lost }] });
    expect(player.rank()).toBe(0);
    expect(player.beat(second)).toMatchObject({ rw: [{ id: POINTS, nm: won }] });
    expect(player.rank()).toBe(second.ra);
    // The beaten one is no longer on the board.
    const board = player.info();
    expect(board.is.map(({ uid }) => uid)).not.toContain(second.uid);
    expect([board.nm, player.player().items[POINTS]]).toEqual([challenges - 2, lost + won]);
  });

  test('cannot be won before the first blow, nor begun below the level for it', () => {
    const player = fighter('小满');
    const { wid } = player.begin(player.info().is[0]!);
    const tell = () => player.client.ask('arena_finish', { wid, st: 1 }).rs;
    expect([tell(), player.rank()]).toEqual([1, 0]);
    server.skip(SHORTEST);
    expect([tell(), player.rank() > 0]).toEqual([0, true]);
    player.level(ARENA_LEVEL - 1);
    expect([player.info().rs, player.begin({ uid: 2001, ra: 1 }).rs]).toEqual([15, 15]);
  });

  test('swaps the ranks of two players, once', () => {
    const [low, high] = [fighter('小满'), fighter('青禾')];
    low.stands(4);
    high.stands(3);
    const opponent = low.info().is.find(({ uid }) => uid === high.id)!;
    const { wid } = low.begin(opponent);
    for (let i = 0; i < 2; i++) expect(low.finish(wid, 1)).toMatchObject({ rs: 0 });
    expect([low.rank(), high.rank(), low.player().items[POINTS]]).toEqual([3, 4, arenaRules(known).won]);
  });

  test('that a player without a rank wins leaves the beaten one the next free rank', () => {
    server = new GameServer({ folder: null, random: () => 0.5 });
    const [high, next, newcomer] = [fighter('青禾'), fighter('石头'), fighter('小满')];
    const { ra } = newcomer.info().is[0]!;
    high.stands(ra);
    next.stands(ra + 1);
    newcomer.beat(newcomer.info().is.find(({ uid }) => uid === high.id)!);
    expect([newcomer.rank(), high.rank(), next.rank()]).toEqual([ra, ra + 2, ra + 1]);
  });

  test('is refused against others than those shown, and when a rank has changed meanwhile', () => {
    const [player, rival] = [fighter('小满'), fighter('青禾')];
    player.stands(100);
    const { is } = player.info();
    const [first] = is as [Opponent];
    expect(player.begin({ uid: 2001, ra: 1 }).rs).toBe(6);
    rival.stands(first.ra);
    expect(player.begin(first).rs).toBe(64);
    player.stands(101);
    expect(player.begin(first).rs).toBe(65);
    expect(player.info().nm).toBe(5);
  });

  test('is refused while the opponent fights, but not for a fight that he has left', () => {
    const [low, high] = [fighter('小满'), fighter('青禾')];
    low.stands(4);
    high.stands(3);
    const opponent = low.info().is.find(({ uid }) => uid === high.id)!;
    high.begin(high.info().is[0]!);
    expect([low.begin(opponent).rs, low.info().nm]).toEqual([63, 5]);
    server.skip(5 * MINUTE);
    expect(low.begin(opponent).rs).toBe(0);
  });

  test('costs one challenge, also when it is begun again after a lost answer', () => {
    const player = fighter('小满');
    const [first, second] = player.info().is as [Opponent, Opponent];
    const { wid } = player.begin(first);
    expect([player.begin(first).wid, player.info().nm]).toEqual([wid, 4]);
    expect(player.finish(wid, 1).rs).toBe(0);
    player.stands(0);
    expect(player.begin(player.info().is.find(({ ra }) => ra !== second.ra)!).wid).not.toBe(wid);
    expect(player.info().nm).toBe(3);
  });

  test('needs a challenge; more of them cost more each time', () => {
    const player = fighter('小满');
    const fight = () => player.finish(player.begin(player.info().is[0]!).wid, 0).rs;
    for (let i = 0; i < 5; i++) expect(fight()).toBe(0);
    expect(fight()).not.toBe(0);
    expect(player.client.ask('arena_buy')).toMatchObject({ nm: 1, buy: 4 });
    expect(fight()).toBe(0);
    for (let i = 0; i < 4; i++) expect(player.client.ask('arena_buy').rs).toBe(0);
    expect(player.client.ask('arena_buy').rs).not.toBe(0);
    expect(player.player().user.gm).toBe(1000 - 10 - 20 - 30 - 40 - 50);
  });
});

test('the fighters of the arena stand on the board of power too, as strong as there', () => {
  const player = fighter('小满');
  const board = rankingOf(server, 2);
  const { uid, na, hul, ft: sc } = player.client.ask('arena_rank').is[0];
  expect(board.find((each) => each.uid === uid)).toEqual({ uid, na, hul, sc, ra: expect.any(Number) });
  expect(board.find((each) => each.uid === player.id)!.ra).toBeGreaterThan(LAST_RANK);
});

test('each day that ends brings what the rank is worth, by mail', () => {
  const [player, loser, nobody] = [fighter('小满'), fighter('青禾'), fighter('石头')];
  player.stands(15);
  loser.finish(loser.begin(loser.info().is[0]!).wid, 0);
  const letters = ({ player }: typeof nobody) =>
    mails({ player: player() }).list.flatMap(({ rw }) => (rw.length ? [rw] : []));
  server.skip(2 * DAY);
  for (const each of [player, loser, nobody]) each.info();
  const twice = (rank: number) => Array.from({ length: 2 }, () => tierOf(rank)!.danItems);
  expect(letters(player)).toEqual(twice(15));
  expect(letters(loser)).toEqual(twice(LAST_RANK + 1));
  expect(letters(nobody)).toEqual([]);
  // After a month's absence seven days are paid.
  server.skip(30 * DAY);
  player.info();
  expect(letters(player)).toHaveLength(2 + 7);
});

describe('the shop', () => {
  const STONES = 1;
  const TALENT = 5;

  test('sells for points, each thing so many times, and has other goods the next day', () => {
    const player = fighter('小满', { [POINTS]: 10_000 });
    const { go, lft } = player.client.ask('arena_store_info', { f: 0 });
    expect(go).toHaveLength(9);
    const stones = go.find(({ id }: { id: number }) => id === STONES);
    for (let i = 0; i < stones.c; i++) expect(player.client.ask('arena_store_buy', { id: STONES }).rs).toBe(0);
    expect(player.client.ask('arena_store_buy', { id: STONES }).rs).not.toBe(0);
    expect(player.player().items).toMatchObject({ 8101: 1000, [POINTS]: 9500 });
    expect(player.client.ask('arena_store_info', { f: 1 })).toMatchObject({ bids: {}, lft });
    expect(player.player().user.gm).toBe(970);
    server.skip(DAY);
    expect(player.client.ask('arena_store_buy', { id: STONES }).rs).not.toBe(0);
    expect(player.client.ask('arena_store_info', { f: 0 }).lft).toBeGreaterThan(lft);
  });

  test('sells no talent points beyond those that can be spent', () => {
    const player = fighter('小满', { [POINTS]: 1000 });
    player.client.ask('arena_store_info', { f: 0 });
    const talents = (points: number) =>
      server.change(player.id, (act) => {
        act.player.hero!.t = points;
      });
    talents(90);
    expect(player.client.ask('arena_store_buy', { id: TALENT }).rs).not.toBe(0);
    talents(89);
    expect(player.client.ask('arena_store_buy', { id: TALENT }).rs).toBe(0);
  });
});
