import { expect, test, vi } from 'vitest';
import { newClient } from '../account/test/client';
import { SceneSession } from '../core/app/SceneSession';
import { WorldScene } from '../core/app/WorldScene';
import { resetRooms } from '../core/room';
import { playUntil } from '../host/test/play';
import { HomeScene } from './HomeScene';

test('a home scene that is loaded after the player has left does not appear', async () => {
  newClient();
  SceneSession.share().openWorld();
  const done = vi.fn();
  HomeScene.share().init(done);
  SceneSession.share().closeWorld();
  resetRooms();
  await playUntil(() => done.mock.calls.length);
  expect([HomeScene.share().root(), WorldScene.share().mLogicScene]).toEqual([null, null]);
});
