import type { Work } from '../core/loading/LoaderBase';
import { game } from '../core/views/game';
import { loadPrefab } from '../core/zorv';
import { host } from '../host/host';
import { UserSystem } from '../net/UserSystem';

/** Before this step of the tutorial the player is about to see some screens for the first time. */
const TUTORIAL_SHOWS = 124;
const LIKELY_SCREENS = ['RewardItemView'];

/** A native app has them at hand. */
export const loadLikelyScreens: Work = (done) => {
  const step = UserSystem.share().hostUser()?.contentBy(game.User_base.tutorial) ?? 0;
  if (step >= TUTORIAL_SHOWS || host.facts.native) return done();
  let left = LIKELY_SCREENS.length;
  for (const name of LIKELY_SCREENS) loadPrefab(`widget/${name}`, 3, () => --left || done());
};
