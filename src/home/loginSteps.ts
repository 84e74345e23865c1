import { game } from '../core/game';
import type { Work } from '../core/LoaderBase';
import { type LoginStep, loginSteps } from '../core/loginSteps';
import { loadPrefab, loadResource } from '../core/zorv';
import { Refining } from '../equipment/Refining';
import { NetProtocol } from '../net/NetProtocol';
import type { Call } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { HomeScene } from './HomeScene';

/** What the server told at the login, for as long as no feature keeps it itself. */
export const answers = new Map<LoginStep, unknown>();

type Keep = (...results: unknown[]) => void;

/** A step that asks the server and keeps the answer. Without `needed` the game goes on whatever comes of it. */
function ask(step: LoginStep, request: (net: NetProtocol, keep: Keep) => Call, needed = true) {
  loginSteps[step] ??= (done) => {
    const keep: Keep = (...results) => answers.set(step, results.at(-1));
    request(NetProtocol.share(), keep).ended((ok) => done(ok || !needed));
  };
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

  ask('hero', (net, keep) => net.infoByHero(keep));
  ask('assistSlots', (net, keep) => net.petPlusPosInfo(keep), false);
  ask('pets', (net, keep) => net.infoByPet(keep));
  ask('mapCastles', (net, keep) => net.castleInfo(keep), false);
  ask('raid', (net, keep) => net.restoreBySligshot(keep), false);

  ask('travel', (net, keep) => net.sysncTravel(keep));
  ask('achievements', (net, keep) => net.userAchievement(keep));
  ask('debrisExchange', (net, keep) => net.activityInfo(0, keep));
  ask('slaves', (net, keep) => net.friendSlave(keep));
  ask('activities', (net, keep) => net.getActivityInfo(keep));
  ask('piggyBank', (net, keep) => net.pigBankInfo(keep));
  ask('mainTask', (net, keep) => net.mainTask(keep), false);
  ask('firstRecharge', (net, keep) => net.getFirstFlushInfo(keep));
  ask('hatching', (net, keep) => net.getPetsBorn(keep));
  ask('petCall', (net, keep) => net.petCallInfo(keep));
  ask('sevenDays', (net, keep) => net.newServerInfo(keep));
  ask('rebate', (net, keep) => net.getRebateInfo(keep));

  ask('offlineIncome', (net, keep) => net.quickStart(keep, 1), false);
  ask('signIn', (net, keep) => net.signInfo(keep));
  ask('firstRechargeNews', (net, keep) => net.getFirstFlushInfo(keep));
  ask('dailyTaskNews', (net, keep) => net.dailyTaskList(keep));
  ask('noviceGoalNews', (net, keep) => net.getNoviceGoal(keep));
}
