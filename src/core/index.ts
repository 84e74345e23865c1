import { FadeView } from './FadeView';
import { LocalizedLabel } from './LocalizedLabel';
import { LocalizedSprite } from './LocalizedSprite';
import { Main } from './Main';
import { NetPromptView } from './NetPromptView';
import type { Room } from './room';
import { ToastView } from './ToastView';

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
    TipsText: () => import('./TipsText').then((module) => module.TipsText),
    ListView: () => import('./ListView').then((module) => module.ListView),
    TableView: () => import('./TableView').then((module) => module.TableView),
    ScrollNumber: () => import('./ScrollNumber').then((module) => module.ScrollNumber),
    HostNodeView: () => import('./HostNodeView').then((module) => module.HostNodeView),
    SplashView: () => import('./SplashView').then((module) => module.SplashView),
  },
};
