import { FadeView } from './FadeView';
import { FastScanner } from './FastScanner';
import { Item } from './Item';
import { LocalizedLabel } from './LocalizedLabel';
import { LocalizedSprite } from './LocalizedSprite';
import { loginSteps } from './loginSteps';
import { Main } from './Main';
import { NetPromptView } from './NetPromptView';
import type { Room } from './room';
import { SceneSession } from './SceneSession';
import { Skin } from './Skin';
import { ToastView } from './ToastView';
import { releasePrefab } from './zorv';

export const core: Room = {
  components: {
    Main,
    NetPromptView,
    ToastView,
    FadeView,
    LocalizedLabel,
    LocalizedSprite,
    AlertDialogView: () => import('./AlertDialogView').then((module) => module.AlertDialogView),
    HelpView: () => import('./HelpView').then((module) => module.HelpView),
    ItemInfoView: () => import('./ItemInfoView').then((module) => module.ItemInfoView),
    LoadingView: () => import('./LoadingView').then((module) => module.LoadingView),
    RewardItemView: () => import('./RewardItemView').then((module) => module.RewardItemView),
    RewardTipsView: () => import('./RewardTipsView').then((module) => module.RewardTipsView),
    TipsText: () => import('./TipsText').then((module) => module.TipsText),
    ListView: () => import('./ListView').then((module) => module.ListView),
    TableView: () => import('./TableView').then((module) => module.TableView),
    ScrollNumber: () => import('./ScrollNumber').then((module) => module.ScrollNumber),
    HostNodeView: () => import('./HostNodeView').then((module) => module.HostNodeView),
    SplashView: () => import('./SplashView').then((module) => module.SplashView),
  },
  join() {
    loginSteps.itemTable = (done) => Item.loadJSON(done);
    loginSteps.skinTable = (done) => Skin.loadJSON(done);
    loginSteps.bannedWords = (done) => {
      const scanner = FastScanner.share();
      if (scanner.hasInit) done();
      else scanner.init(done);
    };
    loginSteps.world = (done) => {
      SceneSession.share().openWorld();
      // The way into the game is behind the player.
      releasePrefab('widget/LoginView', true);
      for (const name of ['NoticeView', 'SelectRoleView']) releasePrefab(`widget/${name}`);
      done();
    };
  },
};
