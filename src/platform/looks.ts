import { config } from '../../gameserver/config';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { ViewMan } from '../core/views/ViewMan';
import { HomeButtons } from '../home/HomeButtons';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { Added } from './rules';
import { settings as wechat } from './wechat/settings';

/** Over the square of a player in WeChat. */
const inWeChat = (show: () => void) => async () => {
  Object.assign(host.facts, { platform: 'wechat' });
  await home.HomeView();
  host.after(500, show);
};
const adding = (scl: number) => inWeChat(() => ViewMan.share().pushView('AddMiniProgramView', { scl }));

/** Shows one of the client's own pictures in place of one from elsewhere. */
const elsewhere = (path: string) => {
  const { remotePicture } = host;
  host.remotePicture = (address) =>
    address.startsWith('https://look/') ? host.resources.picture(`${path}.png`) : remotePicture(address);
};

export const looks = {
  AddMiniProgramView: adding(Added.NotYet),
  'AddMiniProgramView-ready': adding(Added.Ready),
  'HomeView-wechat': inWeChat(() =>
    ViewMan.share().activedView('HomeView')?.getComponent(HomeButtons)?.onWelfareClick(),
  ),
  InviteQQView: inWeChat(() =>
    ViewMan.share().pushView('InviteQQView', { qq: config.sdm_prams.split('|')[1]!, text: config.sdm_text }),
  ),
  MoreGameView: inWeChat(() => {
    elsewhere('heads/2');
    const names = ['开心农场', '星海远征', '猫咪咖啡馆', '方块大作战', '一起来钓鱼吧朋友们'];
    zorvPlatform.mMoreGameList = names.map((appName, index) => ({ appName, img: `https://look/${index}` }));
    ViewMan.share().pushView('MoreGameView');
  }),
  'MoreGameView-none': inWeChat(() => ViewMan.share().pushView('MoreGameView')),
  TransferView: () => {
    elsewhere('texture/sky_2');
    wechat.transferApps = 'look';
    zorvPlatform.launchQuery = () => ({ img: 'https://look/transfer', wxid: 'look' });
    ViewMan.share().pushView('TransferView');
  },
  LandView: () => ViewMan.share().pushView('LandView', () => {}),
  StandInView: async () => {
    await home.HomeView();
    const nothing = () => {};
    const answers = ['TID_STAND_IN_PAY', 'TID_STAND_IN_PAY_LATE', 'TID_STAND_IN_REFUSE'].map(
      (words) => [words, nothing] as const,
    );
    host.after(500, () => ViewMan.share().pushView('StandInView', { text: '一袋钻石\n￥30', answers }));
  },
};
