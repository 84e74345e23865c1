import type { Room } from '../core/room';
import { ActvityId } from '../core/tables/Enum';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { equipment } from '../net/operations/equipment';
import { events as commands } from '../net/operations/events';
import { fruit } from '../net/operations/fruit';
import { pets } from '../net/operations/pets';
import { ActivitySystem } from './ActivitySystem';
import { giftIcon, giftNote, isRipe, nextGift, takeGift } from './onlineGift';

const HOME = 'HomeView/back/right/float';
const WELFARE = `${HOME}/popup/grid/coll`;

/** All that the server knows of activities. */
const refresh = () => {
  ActivitySystem.share().getActInfo();
  ActivitySystem.share().pigBankData();
};

export const events: Room = {
  components: {
    ActivityView: () => import('./ActivityView').then((module) => module.ActivityView),
    ActCollView: () => import('./ActCollView').then((module) => module.ActCollView),
    ActivityIcon: () => import('./ActivitiesView').then((module) => module.ActivityIcon),
    ActivityStrip: () => import('./ActivitiesView').then((module) => module.ActivityStrip),
    GiftPage: () => import('./GiftPage').then((module) => module.GiftPage),
    SwapPage: () => import('./SwapPage').then((module) => module.SwapPage),
    SwapRow: () => import('./SwapPage').then((module) => module.SwapRow),
    CardPage: () => import('./CardPage').then((module) => module.CardPage),
    DailyPage: () => import('./DailyPage').then((module) => module.DailyPage),
    BankPage: () => import('./BankPage').then((module) => module.BankPage),
    CodePage: () => import('./CodePage').then((module) => module.CodePage),
  },
  enter() {
    refresh();
    ViewMan.share().registeGlobalEvent({ type: game.evts.RECHARGE_EVENT, handler: refresh });
  },
  // The lucky wheel fills the piggy bank, and an activity counts the gold that is spent.
  commands: { ...commands, ...fruit, buyTravelItem: equipment.buyTravelItem, petSkillUp: pets.petSkillUp },
  catchUp: refresh,
  reconnect: () => ActivitySystem.share().getActInfo(),
  pushes: {
    62: (message) => ActivitySystem.share().updateAct(message),
  },
  badges: [
    { count: () => ActivitySystem.share().checkValues(ActivitySystem.share().offers()), at: [`${HOME}/activity`] },
    { count: () => ActivitySystem.share().checkValues(ActivitySystem.share().welfare()), at: [WELFARE] },
    { count: isRipe, at: [`${HOME}/popup/grid/online`] },
  ],
  entrances: [
    {
      view: 'ActivityView',
      data: ActvityId.CumulativeRecharge,
      at: [`${HOME}/activity`],
      lock: { id: 2, level: 3, look: 'hidden' },
      shows: () => ActivitySystem.share().offers().length > 0,
    },
    {
      view: 'ActCollView',
      at: [WELFARE],
      words: 'TID_HOMEVIEW_COLL',
      lock: { id: 1, level: 3, look: 'hidden' },
    },
    // The gift for the time online is claimed on the home screen itself.
    {
      view: 'OnlineView',
      at: [`${HOME}/popup/grid/online`],
      lock: { id: 16, level: 5, look: 'hidden' },
      shows: () => !!nextGift(),
      icon: giftIcon,
      note: giftNote,
      press: takeGift,
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** The activity that is shown first. */
    ActivityView: number | undefined;
    ActCollView: undefined;
    OnlineView: undefined;
  }
}
