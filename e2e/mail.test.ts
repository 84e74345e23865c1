import { expect, test } from 'vitest';
import { befriend } from '../src/friends/friendships.server';
import { CARDS } from '../src/mail/cards';
import { useGame } from './game';

const game = useGame();
const [CARD] = CARDS;

test('a card goes to a friend by mail, who claims it and gives thanks in a flying line', async () => {
  const [ann, ben] = [await game.join('小满'), await game.join('青禾')];
  for (const [one, other] of [
    [ann, ben],
    [ben, ann],
  ] as const) {
    game.server.change(one.id, (act) => {
      befriend(act, other.id);
      Object.assign(act.player.user, { ca: 6 });
      Object.assign(act.player.items, { [CARD]: one === ann ? 2 : 0, 3003: 1 });
    });
  }
  // The list of friends is loaded at the login.
  await ann.player.page.reload();
  await ann.player.page.waitForFunction('window.eyes');
  await ann.player.enters();

  await ann.player.taps('冒险');
  await ann.player.taps('AdventureView.back.root.DebrisView');
  await ann.player.taps('DebrisView.back.root.cards.piece1.pic_1');
  await ann.player.taps('DebrisView.back.root.cards.give.del');
  await ann.player.taps('GiveView.back.root.tablelist.content.row.btn');
  await expect.poll(() => ann.has().items[CARD]).toBe(1);

  await ben.player.taps('HomeView.back.left.float.mail');
  await ben.player.reads('小满送给你一张');
  await ben.player.taps('MessageView.back.root.tablelist.content.row.btn');
  await ben.player.taps('RewardItemView.back.root.get');
  expect(ben.has().items[CARD]).toBe(1);
  await ben.player.taps('MessageView.back.root.quit');

  await ann.player.taps('DebrisView.back.root.quit');
  await ann.player.taps('广场');
  await ben.player.taps('HomeView.back.left.float.chat');
  await ben.player.taps('弹幕');
  await ben.player.taps('ChatView.back.root.below.input');
  await ben.player.types('谢谢小满的<b>卡片');
  await ben.player.taps('发送');
  await ben.player.taps('ChatView.back.root.quit');
  for (const { player } of [ann, ben]) await player.sees('谢谢小满的<b>卡片');
});
