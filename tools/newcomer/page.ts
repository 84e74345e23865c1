import '../../src/host/test/setup';
import { FightSystem } from '../../src/battle/FightSystem';
import { director } from '../../src/engine';
import { StepGuide } from '../../src/tutorial/StepGuide';
import { Tutorial } from '../../src/tutorial/Tutorial';
import { places } from '../monkey/eyes';
import { screenNames } from '../monkey/Play';
import { middle, Newcomer } from './Newcomer';
import type { Led, Trouble } from './trouble';

// Plays one newcomer in a process of its own.

/** Seconds without a sign of the guide after which it has failed. */
const LOST = 60;

const trouble = process.argv[2] as Trouble;
const player = new Newcomer();
const { server } = player;
const steps = new Set<string>();
const defeats = new Set<number>();
/** Set when he has to lose every fight. */
let isUnlucky = false;

/** Makes the hero fall at the next blow. */
function weaken() {
  const [hero, enemy] = FightSystem.share().activeFight()?.mFighters ?? [];
  hero?.setProperty('cur_healt', 1);
  enemy?.setProperty('cur_healt', 1e6);
}

/** Loses the first fight of each chapter, and closes the screen of the defeat. */
async function loseFight({ chapter }: Tutorial) {
  if (isUnlucky || (trouble === 'refused' && !defeats.has(chapter))) weaken();
  if (!player.sees('FightLoseView') && !player.sees('FightFriendLoseView')) return;
  defeats.add(chapter);
  await player.waits(1);
  await player.touches({ x: director.width / 2, y: director.height - 60 });
}

/** Makes something go wrong. Returns false when he can go on at once. */
async function meetTrouble() {
  if (trouble === 'refused') server.faults.set('*', { refuse: 1 }, 1);
  if (trouble === 'lost') server.faults.set('*', 'drop', 1);
  if (trouble !== 'interrupted') return false;
  await player.leavesAndComesBack();
  return true;
}

/** Follows the guide until it pauses. */
async function follow() {
  for (let lost = 0; lost < LOST; lost += 0.25) {
    await player.waits(0.25);
    const guide = Tutorial.share();
    if (!guide.script) return;
    await loseFight(guide);
    // When the server has refused a win, the fight is paused, and "continue" reports the win again.
    if (player.sees('FightPauseView')) await player.taps('FightPauseView', 'back.continue');
    const sign = player.sign();
    if (!sign) continue;
    lost = 0;
    const part = Object.keys(StepGuide).find((id) => StepGuide[Number(id)]!.stepData === guide.script);
    const step = `${part ? 'part' : ''}${part ?? guide.chapter}.${guide.finished + 1}`;
    const isNew = !steps.has(step);
    steps.add(step);
    if (isNew && (await meetTrouble())) continue;
    await player.touches(middle(sign), guide.step()?.isShot ? 240 : 0);
  }
  player.failures.push(`nothing leads on from step ${[...steps].at(-1)}, on ${screenNames()}`);
}

/** Makes him an advanced player, for whom all features are open, with enough of everything. */
async function growUp() {
  server.change([...server.players.all()][0]!.id, ({ player: { user, hero, items } }) => {
    Object.assign(user, { pa: 8003, sp: 9999, ca: 26, lv: 30, gd: 900_000 });
    // Strong enough that luck does not decide fights.
    Object.assign(hero!, { sth: 30_000, blk: 30_000 });
    Object.assign(items, { 3703: 5000, 7101: 1, 8101: 1000, 2007: 100_000 });
  });
  await player.leavesAndComesBack();
}

/** Accepts all guides that are offered, on the square and then on the road. */
async function acceptOffers() {
  for (const tab of ['square', 'scroll']) {
    for (let quiet = 0; quiet < 8; quiet += 0.5) {
      await player.waits(0.5);
      const greeting = places().find(({ name }) => /\/(quit|sure)$/.test(name));
      if (player.sees('AlertDialogView')) await player.tapsWords('带我看看');
      else if (greeting) await player.touches(greeting.at);
      if (!Tutorial.share().script) continue;
      quiet = 0;
      await player.waits(0.5);
      await follow();
      await player.leavesAndComesBack();
      await player.taps('HomeView', `back.menu.float.group.${tab}`);
    }
    await player.taps('HomeView', 'back.menu.float.group.scroll');
  }
}

/** Repeats the guide of the arena, and loses the duel. */
async function loseDuel() {
  isUnlucky = true;
  await player.taps('HomeView', 'back.menu.float.group.square');
  Tutorial.share().begin(StepGuide[2]!.stepData);
  await follow();
  if (!player.sees('HomeView')) player.failures.push(`a lost duel leads to ${screenNames()}`);
}

await player.begin();
if (trouble === 'offered') {
  await growUp();
  await acceptOffers();
  await loseDuel();
} else await follow();
// The last answers are still on their way.
await player.waits(20);
const { sp, sp2 } = [...server.players.all()][0]!.user;
const led: Led = { sp, sp2, steps: steps.size, defeats: defeats.size, failures: player.failures };
process.send!(led, () => process.exit());
