import type { Room } from '../core/room';

const HOME = 'HomeView/back/right/float';

export const events: Room = {
  components: {},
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
    { opens: 'ActivityView', at: [`${HOME}/activity`], lock: { id: 2, level: 3, look: 'hidden' } },
    {
      opens: 'ActCollView',
      at: [`${HOME}/popup/grid/coll`],
      words: 'TID_HOMEVIEW_COLL',
      lock: { id: 1, level: 3, look: 'hidden' },
    },
    // The gift for the time online is claimed on the home screen itself.
    { opens: 'OnlineView', at: [`${HOME}/popup/grid/online`], lock: { id: 16, level: 5, look: 'hidden' } },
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
    ActivityView: undefined;
    ActCollView: undefined;
    OnlineView: undefined;
    LevelGiftView: undefined;
    NewUserSignView: undefined;
    SignView: undefined;
    HappySevenDaysView: undefined;
  }
}
