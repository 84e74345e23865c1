import { host } from '../host/host';
import { alert } from './popups/AlertDialog';
import { Item } from './tables/Item';
import { game } from './views/game';
import { ViewMan } from './views/ViewMan';

const later = (show: () => void) => {
  host.after(2000, show);
};
const tables = () => new Promise((resolve) => Item.loadJSON(resolve));

/** How the common popups look when they are open. */
export const looks = {
  AlertDialogView: () =>
    alert({ text: '确定花费 20 钻石重置属性点吗？', buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_SURE' }] }),
  'AlertDialogView-all': () =>
    alert({
      text: '你的城堡正在被攻打！\n现在就去反击，把金币抢回来吧？\n反击要用掉一次攻城机会，今天还剩 3 次。',
      buttons: [{ text: 'TID_CANCEL' }, { text: '立刻反击' }],
      close: true,
      checkBox: '今天不再提醒',
    }),
  'AlertDialogView-one': () => alert({ text: '分享成功，前往领取奖励。', buttons: [{ text: '前 往' }], close: true }),
  HelpView: () =>
    ViewMan.share().pushView('HelpView', { title: 'TID_PROP_DESC', text: '每升一级都会得到属性点。\n'.repeat(40) }),
  ToastView: () => later(() => game.toast?.show('TID_RECEIVE_SUCCESS')),
  'ToastView-long': () =>
    later(() => game.toast?.show('背包快要装不下了，先去整理一下，卖掉用不到的装备，再回来继续冒险吧')),
  'FadeView-up': () => later(() => game.fade?.show(null, 'zhandouli', 18_420, 17_980)),
  'FadeView-down': () => later(() => game.fade?.show(null, 'zhandouli', 17_980, 18_420)),
  'FadeView-text': () => later(() => game.fade?.show('TID_UPGRADE_SUCCESS', null)),
  ItemInfoView: async () => {
    await tables();
    ViewMan.share().pushView('ItemInfoView', { item: 1 });
  },
  'ItemInfoView-egg': async () => {
    await tables();
    ViewMan.share().pushView('ItemInfoView', { item: 3202 });
  },
  RewardTipsView: async () => {
    await tables();
    const stageItems = [1, 5, 3301].map((id) => ({ id, nm: 3 }));
    ViewMan.share().pushView('RewardTipsView', { stageItems, worldPosition: { x: 540, y: 1200 } });
  },
  RewardItemView: async () => {
    await tables();
    const items = [
      { id: 1, nm: 5000 },
      { id: 2, nm: 20 },
      { id: 3201, nm: 1 },
    ];
    ViewMan.share().pushView('RewardItemView', { items });
  },
  'RewardItemView-pet': async () => {
    await tables();
    const pets = [1, 113].map((id) => ({ id, nm: 1, rtp: 1 }));
    ViewMan.share().pushView('RewardItemView', { items: [...pets, { id: 3301, nm: 5 }] });
  },
  'RewardItemView-many': async () => {
    await tables();
    const items = [1, 2, 5, 9, 1001, 2010, 3301].map((id) => ({ id, nm: id }));
    ViewMan.share().pushView('RewardItemView', { items, share: 8 });
  },
};
