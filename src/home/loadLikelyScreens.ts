import type { Work } from '../core/loading/LoaderBase';
import { game } from '../core/views/game';
import { loadPrefab } from '../core/zorv';
import { host } from '../host/host';
import { UserSystem } from '../net/UserSystem';

/** Until this step of the tutorial, some screens are loaded in advance, since the player will need them soon. */
const TUTORIAL_SHOWS = 124;
const SHOWN = [
  ...['GuideView', 'RewardItemView', 'DailyTaskView', 'TravelShopView', 'ShareRewardView'],
  ...['AttackedMessageView', 'SlingshotFightView', 'SligshotOverView'],
];
/** The screen before the first fight. */
const FIRST = 'LoadingView';

/** Loads screens in advance that the player will soon need. A native app has them on the device. */
export const loadLikelyScreens: Work = (done) => {
  if (host.facts.native) return done();
  const step = UserSystem.share().hostUser()?.contentBy(game.User_base.tutorial) ?? 0;
  const screens = [...(step < TUTORIAL_SHOWS ? SHOWN : []), ...(step < 1 ? [FIRST] : [])];
  if (!screens.length) return done();
  let left = screens.length;
  for (const name of screens) loadPrefab(`widget/${name}`, 3, () => --left || done());
};
