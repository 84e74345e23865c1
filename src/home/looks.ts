import { SceneSession } from '../core/SceneSession';
import { ViewMan } from '../core/ViewMan';
import { ZIndex } from '../core/ZIndex';
import { UserSystem } from '../net/UserSystem';
import { HomeScene } from './HomeScene';

/** The screens of home, as a player of some days sees them. */
export const looks = {
  HomeView: async () => {
    const player = { na: '小石头', id: 6, ca: 12, gd: 126_000, gm: 860, sk: '', sn: '', dd: {}, dt: 0 };
    UserSystem.share().updateHostUser(player);
    SceneSession.share().openWorld();
    await new Promise((done) => HomeScene.share().init(done));
    ViewMan.share().pushView('HomeView', undefined, undefined, ZIndex.HomeView);
  },
};
