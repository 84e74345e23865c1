import type { Room } from '../core/room';
import { releasePrefab } from '../core/zorv';
import { Network } from '../net/Network';
import { NetErrorView } from './NetErrorView';
import { ServerSystem } from './ServerSystem';

export const account: Room = {
  components: {
    NetErrorView,
    LoginView: () => import('./LoginView').then((module) => module.LoginView),
    ServiceSelect: () => import('./ServiceSelect').then((module) => module.ServiceSelect),
    NoticeView: () => import('./NoticeView').then((module) => module.NoticeView),
    ServerPauseView: () => import('./ServerPauseView').then((module) => module.ServerPauseView),
    ServerWebView: () => import('./WebPageView').then((module) => module.ServerWebView),
    NoticeWebView: () => import('./WebPageView').then((module) => module.NoticeWebView),
    SelectRoleView: () => import('./SelectRoleView').then((module) => module.SelectRoleView),
    SettingView: () => import('./SettingView').then((module) => module.SettingView),
    RenameView: () => import('./RenameView').then((module) => module.RenameView),
    AvatarHeadView: () => import('./AvatarHeadView').then((module) => module.AvatarHeadView),
    SettingHeadView: () => import('./SettingHeadView').then((module) => module.SettingHeadView),
  },

  join() {
    Network.addresses = ServerSystem.share();
  },

  ahead: () => ServerSystem.share().askAhead(),

  login: {
    scene: [
      (done) => {
        // The screens before the game are not needed any more.
        releasePrefab('widget/LoginView', true);
        for (const name of ['NoticeView', 'SelectRoleView']) releasePrefab(`widget/${name}`);
        done();
      },
    ],
  },
};
