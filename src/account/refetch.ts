import { features, isFree } from '../core/features';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Network } from '../net/Network';
import { CastleSystem } from '../stage/CastleSystem';
import { ScrollMapMan } from '../stage/ScrollMapMan';
import { neighbours } from './neighbours';

const ONLINE_GIFT = 201;
const MINUTE = 60_000;

/** Asks anew for what goes on without the player, after the connection was lost. */
export function refetch() {
  const views = ViewMan.share();
  const isIdling = CastleSystem.share().passStageId() > 0;
  if (isIdling && isFree()) ScrollMapMan.share().requestOfflineReward(() => views.showOfflineCombatIncomeView());
  neighbours.ActivitySystem?.().getActInfo(checkOnlineGift);
  neighbours.AdventureSystem?.().getAdvInfo(() => views.responseEvent({ type: game.evts.ADVENTURE_REFRESH }));
}

/** The time online counts from the record, and goes on while the line is down. */
function checkOnlineGift() {
  const activities = neighbours.ActivitySystem?.();
  const home = neighbours.HomeView?.();
  if (!activities || !home) return;
  if (activities.checkOnline(1)) {
    const gift = activities.getActData(ONLINE_GIFT);
    const minutes = gift?.cond[activities.mIdx];
    if (gift && minutes) home.canGet = gift.st - 1000 * gift.sc + MINUTE * Number(minutes) <= Network.time();
  }
  features.Badge?.().notifyBadgeChanged(home.mBadgeId);
}
