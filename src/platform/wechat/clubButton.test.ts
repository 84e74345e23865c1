import { expect, test } from 'vitest';
import { zorvPlatform } from '../../core/app/zorvPlatform';
import { Button, director, Node, touchEnd, touchMove, touchStart } from '../../engine';
import { wechatGame } from './test/wechatGame';

/** The button of the club, and a finger that touches it and moves down in steps. */
async function club() {
  const { wechat } = await wechatGame();
  const node = director.scene!.addChild(new Node('GameClub'));
  Object.assign(node, { width: 100, height: 100, x: 500, y: 500 });
  zorvPlatform.gameClub(node.addComponent(Button));
  const touch = (...ways: number[]) => {
    const from = { x: 510, y: node.y };
    touchStart(1, from);
    for (const way of ways) touchMove(1, { x: 510, y: from.y - way });
    touchEnd(1, { x: 510, y: from.y - (ways.at(-1) ?? 0) });
  };
  return { wechat, node, touch };
}

test.each([
  [0, 10, true],
  [0, 11, false],
  [30, 5, false],
])('a touch of the club that moves by %i and ends %i units away opens it: %s', async (first, way, opens) => {
  const { wechat, node, touch } = await club();
  touch(first, way);
  expect([node.x, node.y, node.z]).toEqual([510, 500 - way, 10_000]);
  const path = 'pages/club_index/club_index?appid=wx-game&ssid=1037';
  expect(wechat.visited).toEqual(opens ? [{ appId: 'wx-club', path, scene: 37, sourcetype: 3 }] : []);
});

test('after it was moved, the button opens the club at the next tap', async () => {
  const { wechat, touch } = await club();
  touch(200);
  touch();
  expect(wechat.visited).toHaveLength(1);
});

test('without a club there is no button', async () => {
  await wechatGame({ change: { clubAppId: '' } });
  const node = director.scene!.addChild(new Node('GameClub'));
  zorvPlatform.gameClub(node.addComponent(Button));
  expect(node.valid).toBe(false);
});
