import { ServerSystem } from '../../account/ServerSystem';
import { enterGame } from '../../account/test/client';
import { zorvPlatform } from '../../core/app/zorvPlatform';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestWeChat } from '../../host/test/TestWeChat';

/** The player enters the game with his account at the platform. No room is told. */
export async function enterByPlatform() {
  let account: Parameters<typeof enterGame> = [];
  zorvPlatform.login((platform, user, token) => {
    if (platform && user && token) account = [platform, user, token];
  });
  ServerSystem.share().serverList(() => {});
  await play(0.3);
  // WeChat tells who the player is after a tap on its own button.
  if (!account.length) (host.wechat as TestWeChat | undefined)?.tapUserInfoButton();
  await play(0.1);
  return enterGame(...account);
}
