import { expect, test } from 'vitest';
import { useGame } from './game';

const game = useGame();
const HOME = 'HomeView.back.right.float';
const FOUR_MINUTES = 4 * 60_000;

const someone = () => [...game.server.players.all()][0]!;

test('a gift comes after some time in the game, a code brings another, and one yuan opens the piggy bank', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  await game.later(player, ({ user, parts }) => {
    Object.assign(user, { ca: 8, gm: 0 });
    parts.piggyBank = { cl: 0, nm: 0, gd: 5000 };
  });
  await player.enters();

  await player.reads('前往');
  await player.taps(`${HOME}.welfare`);
  await player.reads('02:');
  game.server.skip(FOUR_MINUTES);
  await player.reads('可领取');
  const tickets = someone().items[2009] ?? 0;
  await player.taps(`${HOME}.popup.grid.online`);
  await player.taps('RewardItemView.back.root.get');
  expect(someone().items[2009]).toBe(tickets + 1);
  await player.reads('09:');

  await player.taps(`${HOME}.popup.grid.coll`);
  await player.taps('礼包兑换');
  await player.taps('ActCollView.back.root.have.code.typed.editbox');
  await player.types('chenfeng');
  await player.taps('ActCollView.back.root.have.code.change');
  await player.taps('RewardItemView.back.root.get');
  await player.taps('ActCollView.back.root.quit');
  expect(someone().user.gm).toBe(50);

  const { gd } = someone().user;
  await player.taps(`${HOME}.activity`);
  for (let times = 0; times < 3; times++) await player.taps('ActivityView.back.root.have.top.rightBtn');
  await player.taps('储钱罐');
  await player.taps('1元开启');
  await player.taps('付款');
  await player.taps('领取');
  await player.taps('RewardItemView.back.root.get');
  expect(someone().user.gd - gd).toBeGreaterThanOrEqual(5000);
  await player.reads('3元开启');
});
