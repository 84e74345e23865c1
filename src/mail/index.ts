import type { Room } from '../core/room';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { mail as commands } from '../net/operations/mail';
import type { MailRecord } from '../net/records';
import { badges } from './badges';
import { ExchangePeriod } from './ExchangePeriod';
import { MessageSystem } from './MessageSystem';

const askAnew = () => void MessageSystem.share().open();

export const mail: Room = {
  components: {
    MessageView: () => import('./MessageView').then((module) => module.MessageView),
    MailCell: () => import('./MailCell').then((module) => module.MailCell),
    MessageRewardView: () => import('./MessageRewardView').then((module) => module.MessageRewardView),
    AttackedMessageView: () => import('./AttackedMessageView').then((module) => module.AttackedMessageView),
    DebrisView: () => import('./DebrisView').then((module) => module.DebrisView),
    GiveView: () => import('./GiveView').then((module) => module.GiveView),
    GiveRow: () => import('./GiveView').then((module) => module.GiveRow),
  },
  login: { news: [(done) => ExchangePeriod.share().sysncExchange(0, done)] },
  enter() {
    askAnew();
    // An attack is told on whatever screen the player is.
    ViewMan.share().registeGlobalEvent({
      type: game.evts.CASTLE_ATTACKED_BY,
      handler: (mail) => ViewMan.share().pushView('AttackedMessageView', mail),
    });
  },
  commands,
  catchUp() {
    askAnew();
    ExchangePeriod.share().sysncExchange(0);
  },
  tick: (now) => ExchangePeriod.share().update(now),
  pushes: {
    16: (mail) => MessageSystem.share().addMessage(mail),
  },
  badges,
  entrances: [
    {
      view: 'MessageView',
      at: ['HomeView/back/left/float/mail'],
      picture: 'texture/icon#message_16',
      words: 'TID_MESSAGE',
    },
    { view: 'DebrisView', at: ['AdventureView/back/root/DebrisView'] },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** What all mails have brought. */
    MessageRewardView: readonly ItemAmount[];
    AttackedMessageView: MailRecord;
    DebrisView: undefined;
    /** A card of the collection. */
    GiveView: number;
  }
}
