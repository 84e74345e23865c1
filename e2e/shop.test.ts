import { expect, test, vi } from 'vitest';
import { TICKET } from '../src/fruit/rules';
import { useGame } from './game';

const game = useGame();
const SHOP = 'ShopView.back.root';
const MACHINE = 'FruitMachineView.back.root';

/** A draw that hits a lucky place, with two prizes. */
const LUCK = 0.27;

const someone = () => [...game.server.players.all()][0]!;
const gems = () => someone().user.gm;

test('gems are paid for, refused or left open, buy what is lacked, and tickets end in luck', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  await game.later(player, ({ user, items }) => {
    Object.assign(user, { ca: 8, gm: 0, ht: 60_000 });
    items[TICKET] = 200;
  });
  await player.enters();

  await player.taps('HomeView.back.right.float.shop');
  await player.taps('￥6');
  await player.taps('不付了');
  await player.taps('￥6');
  await player.taps('StandInView.back.root.quit');
  await player.taps('￥6');
  await player.taps('付款');
  await player.reads('120');
  expect(gems()).toBe(120);

  await player.taps('热卖');
  await player.taps('15');
  await player.taps('确定');
  await player.reads('已拥有:20件');
  expect([gems(), someone().items[3301]]).toEqual([105, 20]);
  await player.taps(`${SHOP}.quit`);

  await player.taps('冒险');
  await player.taps('AdventureView.back.root.fruit');
  const wins = async (chance: number) => {
    const before = { ...someone().items };
    vi.spyOn(game.server, 'random').mockReturnValue(chance);
    await player.taps(`${MACHINE}.start`);
    await expect.poll(() => someone().items[TICKET]).toBe(before[TICKET]! - 1);
    await player.waits(12);
    return Object.keys(someone().items).filter((id) => someone().items[Number(id)]! > (before[Number(id)] ?? 0));
  };
  expect(await wins(0)).toContain('7102');
  expect(await wins(LUCK)).toEqual(expect.arrayContaining(['7301', '8101']));
  await player.reads('198');
});
