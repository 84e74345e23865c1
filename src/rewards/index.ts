import { isFree, type Room } from '../core/room';
import { service } from '../core/service';
import { downFormat } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ActivitySystem } from '../events/ActivitySystem';
import { LEVEL_GIFT } from '../events/rules';
import { rewards as commands } from '../net/operations/rewards';
import { FlushSystem } from './FlushSystem';
import { countLevelGifts } from './LevelGiftSystem';
import { NewServerSystem } from './NewServerSystem';
import { RebateForRechargeSystem } from './RebateForRechargeSystem';
import { SignIn } from './SignIn';
import { surplus } from './surplus';

const HOME = 'HomeView/back/right/float';
const GRID = `${HOME}/popup/grid`;

/** The kind of these goals in the push of a task's progress. */
const SEVEN_DAYS = 5;

/** The sign-ins that have opened by themselves since the game began: after another login they do not open again. */
const greeted = service(() => new Set<string>());

function loadRecharges() {
  FlushSystem.share().getFirstFlushInfo();
  RebateForRechargeSystem.share().getRebateInfo();
}
function loadAll() {
  SignIn.share().load();
  NewServerSystem.share().getServernfo();
  loadRecharges();
}

/** Rewards for coming, for levels, for a first payment and for sharing. */
export const rewards: Room = {
  components: {
    SignView: () => import('./SignView').then((module) => module.SignView),
    NewUserSignView: () => import('./NewUserSignView').then((module) => module.NewUserSignView),
    LevelGiftView: () => import('./LevelGiftView').then((module) => module.LevelGiftView),
    FirstFlushView: () => import('./FirstFlushView').then((module) => module.FirstFlushView),
    RebateForRechargeView: () => import('./RebateForRechargeView').then((module) => module.RebateForRechargeView),
    ShareRewardView: () => import('./ShareRewardView').then((module) => module.ShareRewardView),
    SharePage: () => import('./SharePage').then((module) => module.SharePage),
    InvitePage: () => import('./InvitePage').then((module) => module.InvitePage),
    InviteCell: () => import('./InvitePage').then((module) => module.InviteCell),
    SevenDayGoals: () => import('./SevenDayGoals').then((module) => module.SevenDayGoals),
    SevenDayBoards: () => import('./SevenDayBoards').then((module) => module.SevenDayBoards),
    HappySevenDaysView: () => import('./HappySevenDaysView').then((module) => module.HappySevenDaysView),
  },
  login: { news: [(done) => SignIn.share().load(done)] },
  enter() {
    NewServerSystem.share().getServernfo();
    loadRecharges();
    ViewMan.share().registeGlobalEvent({ type: game.evts.RECHARGE_EVENT, handler: loadRecharges });
  },
  commands,
  catchUp: loadAll,
  pushes: {
    17() {
      SignIn.share().load();
      NewServerSystem.share().getServernfo();
    },
    22: (progress) => progress.tp === SEVEN_DAYS && NewServerSystem.share().updateTaskData(progress),
  },
  greet() {
    if (!isFree()) return [];
    const signIn = SignIn.share();
    const due = [
      ...(signIn.canSignAsNewcomer() ? (['NewUserSignView'] as const) : []),
      ...(signIn.canSign() ? (['SignView'] as const) : []),
    ].filter((view) => !greeted().has(view));
    for (const view of due) greeted().add(view);
    return due;
  },
  badges: [
    { count: () => SignIn.share().canSign(), at: [`${GRID}/sign`] },
    { count: () => SignIn.share().canSignAsNewcomer(), at: [`${GRID}/newSign`] },
    { count: () => NewServerSystem.share().checkValues(), at: [`${GRID}/seven`] },
    { count: countLevelGifts, at: [`${GRID}/levelGift`] },
    { count: () => FlushSystem.share().canClaim(), at: [`${HOME}/firstFlush`] },
  ],
  entrances: [
    {
      view: 'FirstFlushView',
      at: [`${HOME}/firstFlush`],
      picture: 'texture/icon#message_19',
      words: 'TID_HOMEVIEW_FIRST_FLUSH',
      shows: () => FlushSystem.share().isOffered(),
      note: () => downFormat(FlushSystem.share().timeLeft()),
    },
    {
      view: 'RebateForRechargeView',
      at: [`${HOME}/rebate`],
      picture: 'texture/icon#message_27',
      words: 'TID_HOMEVIEW_REBATE',
      shows: () => !!RebateForRechargeSystem.share().data(),
      note: () => surplus(RebateForRechargeSystem.share().timeLeft()),
    },
    {
      view: 'HappySevenDaysView',
      at: [`${GRID}/seven`],
      picture: 'texture/icon#seven',
      words: 'TID_HOMEVIEW_SEVEN',
      shows: () => NewServerSystem.share().checkOpen(),
    },
    {
      view: 'NewUserSignView',
      at: [`${GRID}/newSign`],
      picture: 'texture/icon#newSign',
      words: 'TID_HOMEVIEW_NEW_SIGN',
      shows: () => SignIn.share().isNewcomer(),
    },
    { view: 'SignView', at: [`${GRID}/sign`], picture: 'texture/icon#sign', words: 'TID_HOMEVIEW_SIGN' },
    {
      view: 'LevelGiftView',
      at: [`${GRID}/levelGift`],
      picture: 'texture/icon#message_23',
      words: 'LEVEL_GIFT_TIP_2',
      shows: () => !!ActivitySystem.share().getActData(LEVEL_GIFT),
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    FirstFlushView: undefined;
    RebateForRechargeView: undefined;
    LevelGiftView: undefined;
    NewUserSignView: undefined;
    SignView: undefined;
    HappySevenDaysView: undefined;
    ShareRewardView: undefined;
  }
}
