import { expect, test } from 'vitest';
import { did } from '../gameserver/deeds';
import { DAY } from '../src/core/time';
import { useGame } from './game';

const game = useGame();

const someone = () => [...game.server.players.all()][0]!;
const WELFARE = 'HomeView.back.right.float.welfare';
const TAKE = 'RewardItemView.back.root.get';

test('after a night the player signs in twice, and claims a gift for his level and a goal of the day', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  await game.later(player, ({ user, hero }) => {
    Object.assign(user, { ca: 12, lv: 20, ht: 0 });
    Object.assign(hero!, { me: 5 });
  });
  game.server.skip(DAY);
  game.server.change(someone().id, (act) => did(act, 'boss', 10));
  await player.enters();

  // The daily sign-in lies over that of the first days. Once it is closed, the income of the night and the new level show.
  await player.reads('签到奖励');
  const stones = someone().items[3703] ?? 0;
  await player.taps('SignView.back.root.get');
  await player.taps('看完了');
  await player.taps(TAKE);
  expect(someone().items[3703]).toBe(stones + 100);
  await player.taps('SignView.back.root.quit');
  await player.taps('我知道了');
  await player.taps('UpgradeView.back.root.quit');
  const { gd } = someone().user;
  await player.taps('NewUserSignView.back.root.list.row.go');
  await player.taps(TAKE);
  expect(someone().user.gd).toBe(gd + 50_000);
  await player.taps('NewUserSignView.back.root.quit');

  await player.taps(WELFARE);
  await player.taps('等级礼包');
  await player.taps('LevelGiftView.back.root.scrollList.row.go');
  await player.taps(TAKE);
  await player.reads('已领取');
  await player.taps('LevelGiftView.back.root.quit');

  await player.taps('七天乐');
  await player.taps('HappySevenDaysView.back.root.goal.tasks.task.go');
  await player.taps(TAKE);
  await player.reads('已领取');
  expect(someone().items[3203]).toBe(1);
});
