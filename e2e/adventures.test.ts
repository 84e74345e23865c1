import { expect, test } from 'vitest';
import { HOUR } from '../src/core/time';
import type { AdventureRecord } from '../src/net/operations/adventure';
import { useGame } from './game';

const game = useGame();
const FIELD = 'AdventureView.back.root.scrollview.view.content.list0.current';

const someone = () => [...game.server.players.all()][0]!;
const field = () => (someone().parts.adventures as { fields: Record<number, AdventureRecord> }).fields[1]!;

test('a pet goes fishing, and is done when the player opens the game again', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');

  // Some days later.
  await player.page.goto('about:blank');
  game.server.change(someone().id, ({ player: { user, pets } }) => {
    user.ca = 3;
    for (const id of [2, 3]) pets[id] = { id, lv: 1, star: 1, gd: 1, nm: 0, exp: 0, sk: [] };
  });
  const comesBack = async () => {
    await player.page.goBack();
    await player.page.waitForFunction('window.eyes');
    await player.enters();
  };
  await comesBack();
  await player.taps('HomeView.back.menu.float.group.adventure');
  await player.reads('派遣');
  Object.assign(field(), { aid: 100, gd: 1, na: 1 });
  await player.page.goto('about:blank');
  await comesBack();

  await player.taps('HomeView.back.menu.float.group.adventure');
  await player.taps(`${FIELD}.btn`);
  await player.taps('DispatchView.back.root.scro.view.content.list1.btnSelect');
  await player.reads('100.0%');
  await player.taps('DispatchView.back.root.btnDone');
  await player.reads('立刻完成');
  expect(field()).toMatchObject({ st: 1, succ: 1 });

  await player.page.goto('about:blank');
  game.server.skip(HOUR);
  await comesBack();
  await player.taps('HomeView.back.menu.float.group.adventure');
  await player.taps(`${FIELD}.btn`);
  await player.reads('满载而归');
  expect(someone().user.ca).toBeGreaterThan(3);
  await player.taps('AdventureRewardView.back.root.close');
  await player.reads('派遣');
  expect(field().st).toBe(0);
});
