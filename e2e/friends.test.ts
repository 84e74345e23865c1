import { expect, test } from 'vitest';
import { useGame } from './game';
import type { Player } from './Player';

const game = useGame();

async function says(player: Player, words: string) {
  await player.taps('FriendChatView.back.root.below.input');
  await player.types(words);
  await player.taps('发送');
}

test('two players become friends, give each other stamina, and find all they have said after a restart', async () => {
  const [ann, ben] = [await game.join('小满'), await game.join('青禾')];

  await ann.player.taps('HomeView.back.left.float.friend');
  await ann.player.taps('FriendView.back.root.top.news');
  await ann.player.taps('FriendNewView.back.root.byCode.code');
  await ann.player.types(String(ben.has().user.cd));
  await ann.player.taps('加为好友');
  await expect.poll(() => game.server.players.get(ben.id)!.parts.friendRequests).toMatchObject({ received: [ann.id] });
  await ann.player.taps('FriendNewView.back.root.quit');

  await ben.player.taps('HomeView.back.left.float.friend');
  await ben.player.taps('FriendView.back.root.top.news');
  await ben.player.taps('同意');
  await ben.player.taps('FriendNewView.back.root.quit');
  await ben.player.reads('小满');

  await ann.player.taps('送体力');
  await ann.player.reads('已送');
  const before = ben.has().user.ht;
  await ben.player.taps('收体力');
  await ben.player.reads('600/12000');
  expect(ben.has().user.ht).toBe(before + 600);
  await ben.player.taps('FriendView.back.root.quit');

  // The first row invites others.
  await ann.player.taps('FriendView.back.root.list.content.row.avatar', 1);
  await ann.player.taps('聊天');
  await says(ann.player, '体力收到了吗？<b>');
  await ben.player.taps('私聊');
  await ben.player.reads('体力收到了吗？<b>');
  await says(ben.player, '收到啦');
  for (const { player } of [ann, ben]) await player.reads('收到啦');

  await ben.player.page.goto('about:blank');
  await says(ann.player, '明天见');
  await ann.player.reads('明天见');
  await ben.player.page.goBack();
  await ben.player.page.waitForFunction('window.eyes');
  await ben.player.enters();
  await ben.player.taps('私聊');
  for (const line of ['体力收到了吗？<b>', '收到啦', '明天见']) await ben.player.reads(line);
});
