import type { Work } from '../core/loading/LoaderBase';
import { type LoginStep, loginSteps } from '../core/loginSteps';
import { game } from '../core/views/game';
import { loadPrefab, loadResource } from '../core/zorv';
import { Refining } from '../equipment/Refining';
import { NetProtocol } from '../net/NetProtocol';
import type { Call } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { HomeScene } from './HomeScene';

/** A step that asks the server. Without `needed` the game goes on whatever comes of it. */
function ask(step: LoginStep, request: (net: NetProtocol) => Call, needed = true) {
  loginSteps[step] ??= (done) => request(NetProtocol.share()).ended((ok) => done(ok || !needed));
}

/** Before this step of the tutorial the player is about to see some screens for the first time. */
const TUTORIAL_SHOWS = 124;
const LIKELY_SCREENS = ['RewardItemView'];

const loadLikelyScreens: Work = (done) => {
  const step = UserSystem.share().hostUser()?.contentBy(game.User_base.tutorial) ?? 0;
  if (step >= TUTORIAL_SHOWS) return done();
  let left = LIKELY_SCREENS.length;
  for (const name of LIKELY_SCREENS) loadPrefab(`widget/${name}`, 3, () => --left || done());
};

const loadHeroFigures: Work = (done) => {
  const figures = ['spines/men', 'spines/women'];
  let left = figures.length;
  for (const figure of figures) loadResource(figure, 'skeleton', 10, () => --left || done());
};

/** Enters what is done between the login and the home screen, but for what other features see to. */
export function joinLogin() {
  loginSteps.refiningTable = (done) => Refining.loadJSON(done);
  loginSteps.heroFigures = loadHeroFigures;
  // The screen comes along, so that the way cannot end on an empty scene.
  loginSteps.homeScene = (done) =>
    loadPrefab('widget/HomeView', 3, (view) => (view ? HomeScene.share().init(done) : done(false)));
  loginSteps.likelyScreens = loadLikelyScreens;

  ask('assistSlots', (net) => net.petPlusPosInfo(), false);
  ask('pets', (net) => net.infoByPet());
  ask('raid', (net) => net.restoreBySligshot(), false);

  ask('travel', (net) => net.sysncTravel());
  ask('achievements', (net) => net.userAchievement());
  ask('debrisExchange', (net) => net.activityInfo(0));
  ask('slaves', (net) => net.friendSlave());
  ask('activities', (net) => net.getActivityInfo());
  ask('piggyBank', (net) => net.pigBankInfo());
  ask('mainTask', (net) => net.mainTask(), false);
  ask('firstRecharge', (net) => net.getFirstFlushInfo());
  ask('hatching', (net) => net.getPetsBorn());
  ask('petCall', (net) => net.petCallInfo());
  ask('sevenDays', (net) => net.newServerInfo());
  ask('rebate', (net) => net.getRebateInfo());

  ask('signIn', (net) => net.signInfo());
  ask('firstRechargeNews', (net) => net.getFirstFlushInfo());
  ask('dailyTaskNews', (net) => net.dailyTaskList());
  ask('noviceGoalNews', (net) => net.getNoviceGoal());
}
