/*
 * Sends the client's requests through `NetProtocol` to a test server and checks the replies and
 * the player kept there. Each test starts from a new game, whose player `have` prepares directly
 * on the server, while `wear`, `strengthen` and `refine` go the way of a request. In the replies,
 * an `rs` of 0 means success and any other number a refusal.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import type { Player } from '../../gameserver/Player';
import { itemRows } from '../../gameserver/tables';
import { ask } from '../../gameserver/test/ask';
import { Sundry } from '../core/tables/Sundry';
import { play } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import { MainTask } from '../tasks/MainTask';

vi.spyOn(console, 'log').mockReturnValue();

let game: Awaited<ReturnType<typeof newGame>>;
const net = NetProtocol.share();

beforeEach(async () => {
  game = await newGame();
});

const have = (change: (player: Player) => void) => game.server.change(game.id, ({ player }) => change(player));
const wear = (id: number, refined = false) => ask((done) => net.costItem(id, 1, (_, reply) => done(reply), refined));
/**
 * The game plays on for a moment so that the answer can arrive. Without one the result stays
 * undefined, which differs from the false of a refusal.
 */
const strengthen = async (slot: number) => {
  let raised: boolean | undefined;
  net.upgradeEqu(slot, (done) => {
    raised = done;
  });
  await play(0.2);
  return raised;
};
const refine = (gid: number, gs: [id: number, nm: number][], ss: number[] = []) =>
  ask((done) =>
    net.refiningEquipment(
      gs.map(([id, nm]) => ({ id, nm })),
      ss,
      gid,
      (_, reply) => done(reply),
    ),
  );

test('a hero can wear what he has and is strong enough for', async () => {
  have(({ items, refined }) => {
    Object.assign(items, { 5015: 1, 5002: 1 });
    refined[5003] = 30;
  });
  // 5015 is owned but asks for too much, 5009 is not owned, and 5003 is there only as a refined
  // piece, which a request for the plain one does not find.
  expect((await wear(5015))!.rs).not.toBe(0);
  expect((await wear(5009))!.rs).not.toBe(0);
  expect((await wear(5003))!.rs).not.toBe(0);
  have(({ hero }) => {
    hero!.sth = 95;
  });
  expect(await wear(5015)).toMatchObject({ rs: 0, sh: { mei: 5015 } });
  expect(await wear(5003, true)).toMatchObject({ rs: 0, sh: { mei: 5003, ds: [1, 0, 0, 0, 0, 0] } });
  expect(await wear(5002)).toMatchObject({ rs: 0, sh: { mei: 5002, ds: [0, 0, 0, 0, 0, 0] } });
});

test('a newcomer has no hat, and can put on the one that the first task brings', async () => {
  const [{ id: hat } = { id: 0 }] = MainTask[0]!.items;
  expect(game.player().hero!.hai).toBe(0);
  have(({ items }) => {
    items[hat] = 1;
  });
  expect(await wear(hat)).toMatchObject({ rs: 0, sh: { hai: hat } });
});

test('attributes of what is worn count for what can be worn besides', async () => {
  have(({ items, hero }) => {
    items[5004] = 1;
    hero!.sth = 9;
  });
  expect((await wear(5004))!.rs).not.toBe(0);
  // Level 12 is grade 3, star 0 in `rankOf`; `slotsAdd` counts its bonus into the attributes that
  // `canWear` compares.
  have(({ hero }) => {
    hero!.me = 12;
  });
  expect((await wear(5004))!.rs).toBe(0);
});

test('a slot is strengthened for stones, up to its last level', async () => {
  have(({ items, hero }) => {
    // The first level takes 300, and 469 are too few for the second. The other two calls fail on a
    // slot at its last level, 89, and on a seventh slot, as there are six.
    items[3703] = 300 + 469;
    hero!.so = 89;
  });
  expect([await strengthen(1), await strengthen(1), await strengthen(6), await strengthen(7)]).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect([game.player().hero!.me, game.player().items[3703]]).toEqual([1, 469]);
});

test('the worn piece becomes the refined one, which keeps all that went into it', async () => {
  have(({ items, refined, hero }) => {
    Object.assign(items, { 5001: 3, 5004: 2 });
    refined[5102] = 50;
    Object.assign(hero!, { mei: 5001 });
  });
  const reply = await refine(
    5001,
    [
      [5001, 1],
      [5004, 2],
    ],
    [5102],
  );
  // One of the three 5001 turns into the refined piece and another is melted, so one is left; 6 +
  // 68 + 50 make 124.
  expect(reply).toMatchObject({ rs: 0, sss: [{ id: 5001, ep: 6 + 2 * 34 + 50 }], ss: [5102] });
  expect(game.player()).toMatchObject({ items: { 5001: 1, 5004: 0 }, refined: { 5001: 124 } });
  // Until this, the plain 5001 still counts as worn, and `refine` would not melt the last one.
  await wear(5001, true);
  expect(await refine(5001, [[5001, 1]])).toMatchObject({ rs: 0, sss: [{ id: 5001, ep: 130 }] });
});

test('a piece for which the hero has become too weak can still be refined, and worn then', async () => {
  // A shield asks for strength, and gives none.
  have(({ items, hero }) => {
    Object.assign(items, { 5115: 1, 5004: 2 });
    Object.assign(hero!, { shi: 5115, sth: 0 });
  });
  expect(await refine(5115, [[5004, 1]])).toMatchObject({ rs: 0, sss: [{ id: 5115, ep: 34 }] });
  // The piece is not yet put on again.
  expect(await refine(5115, [[5004, 1]])).toMatchObject({ rs: 0, sss: [{ id: 5115, ep: 68 }] });
  // The slot still holds 5115, so `wear` does not ask `canWear`, although `sth` is 0.
  expect(await wear(5115, true)).toMatchObject({ rs: 0, sh: { ds: [0, 0, 1, 0, 0, 0] } });
});

test('a refined piece is a kind of its own, and needs a place in the bag', async () => {
  const kinds = Object.keys(itemRows).filter((id) => Number(id) > 20_000 && itemRows[Number(id)]!.pageType);
  have(({ items }) => {
    for (const id of kinds.slice(0, Sundry.knapsackMax.value)) items[Number(id)] = 1;
    Object.assign(items, { 5001: 2, 5004: 2 });
  });
  // Both calls turn one 5001 into a refined piece. With a 5004 left over, the bag needs one more
  // place; melting both frees the place that the new piece takes.
  expect(await refine(5001, [[5004, 1]])).toMatchObject({ rs: 72 });
  expect(await refine(5001, [[5004, 2]])).toMatchObject({ rs: 0 });
});

test.each([
  [17, 7101, false],
  [18, 7101, true],
  [39, 7102, false],
])('at level %i drawing %i is sold and forged: %s', async (level, drawing, isKnown) => {
  // Drawing, material and gold suffice for 7101, so between levels 17 and 18 only the level
  // decides.
  have(({ items, user }) => {
    Object.assign(items, { 8101: 1400, [drawing]: 1 });
    Object.assign(user, { ca: level, gd: 100_000 });
  });
  const replies = [
    await ask((done) => net.buyTravelItem(drawing, (_, reply) => done(reply))),
    await ask((done) => net.forgeItem(drawing, (_, reply) => done(reply))),
  ];
  expect(replies.map((reply) => reply?.rs === 0)).toEqual([isKnown, isKnown]);
});

// In `refine`, 2 - 3 and 2 - 2 - 1 both end at -1, and the only 5101 falls to 0 where the worn one
// needs 1. Seven pieces are one above `MATERIALS`, though nine are there.
test.each<[string, number, [number, number][], number[]]>([
  ['more than there is', 5001, [[5004, 3]], []],
  [
    'the same twice',
    5001,
    [
      [5004, 2],
      [5004, 1],
    ],
    [],
  ],
  ['what is worn', 5001, [[5101, 1]], []],
  ['a worn refined piece', 5001, [], [5201]],
  ['seven pieces', 5001, [[5008, 7]], []],
  ['nothing', 5001, [], []],
  ['a piece into itself', 5301, [], [5301]],
  ['anything into what is perfect', 5301, [[5004, 1]], []],
  ['anything into what one does not have', 5015, [[5004, 1]], []],
  ['no equipment', 5001, [[3703, 1]], []],
])('no smith melts %s', async (_, target, plain, refined) => {
  have((player) => {
    Object.assign(player.items, { 5001: 1, 5004: 2, 5008: 9, 5101: 1, 3703: 9 });
    Object.assign(player.refined, { 5201: 10, 5301: 240 });
    Object.assign(player.hero!, { mei: 5001, shi: 5101, dii: 5201, ds: [0, 1, 0, 0, 0, 0] });
  });
  // A refusal must leave no trace, so the state of before is kept as a deep copy.
  const before = structuredClone(game.player());
  expect((await refine(target, plain, refined))!.rs).not.toBe(0);
  expect(game.player()).toEqual(before);
});
