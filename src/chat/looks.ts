import { computerPlayers } from '../../gameserver/computerPlayers';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Toggle } from '../engine';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { UserSystem } from '../net/UserSystem';
import { Chat } from './Chat';
import { MarqueeSystem } from './MarqueeSystem';
import { Mode, TRUMPET } from './rules';

const OWN = 6;

const WORDS = [
  '有人吗？',
  '在！刚打完首领，铁匠又给我涨价了',
  '<b>%s%d$&{2}</b><color=#ff0000>红</color>',
  '谁家的猪跑到广场上来了，还戴着我的帽子？？？麻烦管一管，谢谢，它现在坐在我的城堡上不肯下来',
  'wwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwww',
  '👩‍👩‍👧‍👦🐷🎉🎉🎉',
  '\u202e反过来写 שלום',
  '好',
];

const line = (index: number, mtp: number = Mode.world) => {
  const isOwn = index % 4 === 1;
  const { uid, na, hul, hd, ca } = computerPlayers[index % computerPlayers.length]!;
  return {
    ...{ sid: isOwn ? OWN : uid!, snm: isOwn ? '小石头' : na, lv: ca, vip: 0, hul, hd },
    ...({ cn: WORDS[index % WORDS.length]!, mtp, mon: mtp === Mode.luxury ? 1 : 0 } as const),
  };
};

const chat = (count: number) => async () => {
  await home.HomeView();
  UserSystem.share()
    .hostUser()!
    .sysncItems([{ id: TRUMPET, nm: 12 }]);
  for (let index = 0; index < count; index++)
    Chat.share().push(line(index, index % 5 === 2 ? Mode.luxury : Mode.world));
  host.after(500, () => ViewMan.share().pushView('ChatView'));
};

/** The sky over the square, with so many lines. */
const sky = (count: number) => async (): Promise<void> => {
  await home.HomeView();
  for (let index = 0; index < count; index++)
    host.after(300 * index, () => Chat.share().push(line(index, index % 5 === 3 ? Mode.luxury : Mode.bullet)));
};

export const looks = {
  ChatView: chat(3),
  'ChatView-empty': chat(0),
  'ChatView-many': chat(100),
  /** About to say something on a golden ground. */
  'ChatView-luxury': async () => {
    await chat(9)();
    host.after(1500, () =>
      seekNode('back.root.how.modes.luxury', ViewMan.share().activedView('ChatView'))?.getComponent(Toggle)?.click(),
    );
  },
  ChatFunctionsView: async () => {
    await chat(3)();
    host.after(1500, () => {
      const head = seekNode('back.root.list.content.line.them.avatar', ViewMan.share().activedView('ChatView'))!;
      ViewMan.share().pushView('ChatFunctionsView', { userId: 1001, head });
    });
  },
  /** Lines fly, and the server has something to say. */
  'HomeView-comments': async () => {
    await sky(12)();
    MarqueeSystem.share().addMarquee({ tp: 3, ps: ['<b>小满', 3209], cn: '', so: 1, co: 9 });
  },
  /** Over a screen an announcement keeps clear of what the player reads. */
  'ChatView-announcement': async () => {
    await chat(3)();
    MarqueeSystem.share().addMarquee({ tp: 3, ps: ['<b>小满', 3209], cn: '', so: 1, co: 9 });
  },
  /** A new line every second, without end. */
  'HomeView-chatter': async () => {
    await home.HomeView();
    let index = 0;
    host.every(1000, () => Chat.share().push(line(index++, Mode.bullet)));
  },
};
