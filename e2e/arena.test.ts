import { expect, test } from 'vitest';
import { fighterBy, holderOf, LAST_RANK, standing } from '../src/arena/ladder.server';
import { useGame } from './game';

const game = useGame();
const CHALLENGE = 'SportsChallengeView.back.root';
const POINTS = 2006;
const STONES = 8101;

const someone = () => [...game.server.players.all()][0]!;
const rank = () => standing({ player: someone() }).rank;

test('three duels bring three better ranks of the arena, and the points buy stones for the smith', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  await game.later(player, ({ user, hero, items }) => {
    Object.assign(user, { ca: 14, gm: 500 });
    Object.assign(hero!, { sth: 2000, blk: 2000, doe: 2000, crt: 2000 });
    items[POINTS] = 50;
  });
  await player.enters();
  await player.reads('任务栏');

  await player.taps('快速通道');
  await player.taps('竞技场');
  await player.reads('未上榜');
  await player.taps('开始挑战');
  let before = LAST_RANK + 1;
  for (const left of [4, 3, 2]) {
    await player.taps(`${CHALLENGE}.page1.challenge2`);
    if (left === 4) await player.taps('FightView.back.auto');
    await player.reads('挑战成功');
    expect(rank()).toBeGreaterThan(0);
    expect(rank()).toBeLessThan(before);
    before = rank();

    // The list then has the opponents above his new rank.
    await player.taps('FightFriendWinView.back.root.l.quit');
    await player.reads(`排名：${rank()}`);
    await player.reads(`剩余挑战：${left}次`);
  }
  await player.taps(`${CHALLENGE}.quit`);

  await player.taps('商店');
  await player.reads('110');
  await player.taps('SportsShopView.back.root.list.content.ware.buy');
  await player.taps('领取');
  expect(someone().items).toMatchObject({ [POINTS]: 60, [STONES]: 100 });
  await player.taps('SportsShopView.back.root.quit');
  await player.taps('排行榜');
  await player.reads(fighterBy(holderOf(game.server, 1))!.na);
});
