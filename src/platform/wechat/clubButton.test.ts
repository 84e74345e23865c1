import { expect, test } from 'vitest';
import { zorvPlatform } from '../../core/app/zorvPlatform';
import { Button, director, Node, touchEnd, touchMove, touchStart } from '../../engine';
import { wechatGame } from './test/wechatGame';

test.each([
  [0, 10, true],
  [0, 11, false],
  [30, 5, false],
])(
  'a touch of the club that moves by %i and ends %i units away opens it: %s, and the next tap does',
  async (first, way, opens) => {
    const { wechat } = await wechatGame();
    const node = director.scene!.addChild(new Node('GameClub'));
    Object.assign(node, { width: 100, height: 100, x: 500, y: 500 });
    zorvPlatform.gameClub(node.addComponent(Button));
    touchStart(1, { x: 510, y: 500 });
    for (const moved of [first, way]) touchMove(1, { x: 510, y: 500 - moved });
    touchEnd(1, { x: 510, y: 500 - way });
    expect([node.x, node.y, node.z]).toEqual([510, 500 - way, 10_000]);
    touchStart(2, { x: 510, y: 500 - way });
    touchEnd(2, { x: 510, y: 500 - way });
    const path = 'pages/club_index/club_index?appid=wx-game&ssid=1037';
    const club = { appId: 'wx-club', path, scene: 37, sourcetype: 3 };
    expect(wechat.visited).toEqual(opens ? [club, club] : [club]);
  },
);

test('without a club there is no button', async () => {
  await wechatGame({ change: { clubAppId: '' } });
  const node = director.scene!.addChild(new Node('GameClub'));
  zorvPlatform.gameClub(node.addComponent(Button));
  expect(node.valid).toBe(false);
});
