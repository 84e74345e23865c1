import type { Room } from '../core/room';
import { ActvityId } from '../core/tables/Enum';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ActivitySystem } from './ActivitySystem';
import { giftIcon, giftNote, isRipe, nextGift, takeGift } from './onlineGift';

const HOME = 'HomeView/back/right/float';

const fetch = () => ActivitySystem.share().getActInfo();

export const events: Room = {
  components: {},
  login: {
    news: [(done) => ActivitySystem.share().getActInfo(done), (done) => ActivitySystem.share().pigBankData(done)],
  },
  enter: () => ViewMan.share().registeGlobalEvent({ type: game.evts.RECHARGE_EVENT, handler: fetch }),
  reconnect: fetch,
  catchUp: fetch,
  pushes: {
    17: fetch,
    62: (message) => ActivitySystem.share().updateAct(message),
  },
  badges: [
    { count: () => ActivitySystem.share().checkValues(ActivitySystem.share().offers()), at: [`${HOME}/activity`] },
    {
      count: () => ActivitySystem.share().checkValues(ActivitySystem.share().welfare()),
      at: [`${HOME}/popup/grid/coll`],
    },
    { count: isRipe, at: [`${HOME}/popup/grid/online`] },
  ],
  entrances: [
    {
      opens: 'FirstFlushView',
      at: [`${HOME}/firstFlush`],
      picture: 'texture/icon#message_19',
      words: 'TID_HOMEVIEW_FIRST_FLUSH',
    },
    {
      opens: 'RebateForRechargeView',
      at: [`${HOME}/rebate`],
      picture: 'texture/icon#message_27',
      words: 'TID_HOMEVIEW_REBATE',
    },
    {
      opens: 'ActivityView',
      data: ActvityId.CumulativeRecharge,
      at: [`${HOME}/activity`],
      lock: { id: 2, level: 3, look: 'hidden' },
      shows: () => ActivitySystem.share().offers().length > 0,
    },
    {
      opens: 'ActCollView',
      at: [`${HOME}/popup/grid/coll`],
      words: 'TID_HOMEVIEW_COLL',
      lock: { id: 1, level: 3, look: 'hidden' },
    },
    // The gift for the time online is claimed on the home screen itself.
    {
      opens: 'OnlineView',
      at: [`${HOME}/popup/grid/online`],
      lock: { id: 16, level: 5, look: 'hidden' },
      shows: () => !!nextGift(),
      icon: giftIcon,
      note: giftNote,
      press: takeGift,
    },
    {
      opens: 'LevelGiftView',
      at: [`${HOME}/popup/grid/levelGift`],
      picture: 'texture/icon#message_23',
      words: 'LEVEL_GIFT_TIP_2',
    },
    {
      opens: 'NewUserSignView',
      at: [`${HOME}/popup/grid/newSign`],
      picture: 'texture/icon#newSign',
      words: 'TID_HOMEVIEW_NEW_SIGN',
    },
    {
      opens: 'SignView',
      at: [`${HOME}/popup/grid/sign`],
      picture: 'texture/icon#sign',
      words: 'TID_HOMEVIEW_SIGN',
    },
    {
      opens: 'HappySevenDaysView',
      at: [`${HOME}/popup/grid/seven`],
      picture: 'texture/icon#seven',
      words: 'TID_HOMEVIEW_SEVEN',
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    FirstFlushView: undefined;
    RebateForRechargeView: undefined;
    /** The activity that is shown first. */
    ActivityView: number | undefined;
    ActCollView: undefined;
    OnlineView: undefined;
    LevelGiftView: undefined;
    NewUserSignView: undefined;
    SignView: undefined;
    HappySevenDaysView: undefined;
  }
}
