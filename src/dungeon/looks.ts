/*
 * Brings the game into states in which the dungeons' screens can be looked at. The function page
 * sets a player's level and progress, prepares the server's answer about sweeps and goes to the
 * tab or on to one of its pages. The function fight builds on it, starts a fight and can put the
 * win screen over it. Both return functions, so nothing runs until a look is called by its name.
 */
import { FightSystem } from '../battle/FightSystem';
import { seconds } from '../core/test/waits';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Charactar } from '../hero/Charactar';
import { grown } from '../hero/looks';
import { HomeToggleType } from '../home/HomeToggleType';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { DungeonProgress } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { DungeonDaily } from './DungeonDaily';
import { DungeonKind } from './DungeonList';
import { DungeonSystem } from './DungeonSystem';

/**
 * Highest stage won for each daily type, and floors climbed. The fights below take the stage that
 * comes next: 105 after 104, 204 after 203, and so on.
 */
const LATER: DungeonProgress = { dd: { 1: 104, 2: 203, 3: 302, 4: 402 }, dt: 37 };

/** The dungeons' tab for a player of that level who has come so far, or one of its pages. */
const page =
  (level = 56, { dd, dt }: DungeonProgress = LATER, used = [1, 2, 3, 5], kind?: DungeonKind, from?: number) =>
  async () => {
    // The home screen and a grown hero come first, since the level and the jump to the tab build
    // on them.
    await home.HomeView();
    await grown();
    UserSystem.share().hostUser()?.sysncContent({ ca: level });
    Charactar.main?.setProperty('castle_level', level);
    const dungeons = DungeonSystem.share();
    dungeons.setDailyDungeon(dd);
    dungeons.setTrialDungeon(dt);
    // Has to be prepared before getDailyFromServer asks. The counts stand in the order of the
    // types, so [1, 2, 3, 5] means two sweeps used of type 2.
    reply('dungeon_daily_mod_up', { rs: 0, nm: used });
    dungeons.getDailyFromServer();
    // The tab is opened after half a second and a page 0.3 seconds later, so that each step finds
    // the one before it on the screen. Without a kind, the look stays at the tab.
    host.after(500, () => {
      const toTab = { type: game.evts.HOME_VIEW_TOGGLE, data: { type: HomeToggleType.Dungeon } };
      ViewMan.share().responseEvent(toTab);
      if (kind) host.after(300, () => dungeons.jumpDungeonView(kind, from));
    });
  };

/** In the middle of a fight there, or at its end. */
const fight =
  (
    dt: number,
    begin: (dungeons: DungeonSystem) => void,
    won?: 'DungeonDailyFightWinView' | 'DungeonTrialFightWinView',
  ) =>
  async () => {
    // The first call makes the look, the second runs it. The given number of floors replaces the
    // 37 of LATER.
    await page(56, { ...LATER, dt })();
    // Lets the delayed change of tab at 500 ms pass before the fight begins, so that it cannot
    // come in between.
    await seconds(1.5);
    begin(DungeonSystem.share());
    await seconds(5);
    // There may be no running fight or no fighter in it; then the win screen is left out, as it
    // needs one to show.
    const char = FightSystem.share().activeFight()?.mFighters[0];
    if (won && char) ViewMan.share().translateView(won, { char, rewards: {} });
  };
/**
 * The id has to exist in DungeonDaily, since the result of the search is taken as found.
 */
const stage = (wanted: number) => (dungeons: DungeonSystem) =>
  dungeons.startDailyFight(DungeonDaily.find(({ id }) => id === wanted)!);

const { Daily, Trial } = DungeonKind;

/**
 * A suffix after the dash tells apart several states of one view. The number after the kind is the
 * tab to begin with, counted from 0, so 1 opens the second type.
 */
export const looks = {
  DungeonView: page(),
  'DungeonView-locked': page(21, { dd: {}, dt: 0 }, [0, 0, 0, 0]),
  DungeonDailyView: page(56, LATER, [1, 2, 3, 5], Daily),
  'DungeonDailyView-gold': page(56, LATER, [1, 2, 3, 5], Daily, 1),
  'DungeonDailyView-stones': page(56, LATER, [1, 2, 3, 5], Daily, 2),
  'DungeonDailyView-food': page(56, LATER, [1, 2, 3, 5], Daily, 3),
  'DungeonDailyView-new': page(20, { dd: {}, dt: 0 }, [0, 0, 0, 0], Daily),
  DungeonTrialView: page(56, LATER, [], Trial),
  'DungeonTrialView-new': page(22, { dd: {}, dt: 0 }, [], Trial),
  /** Back from the fight for that floor. */
  'DungeonTrialView-climbed': async () => {
    await page()();
    // The floor handed over, 37, is also the highest one passed, and on that equality
    // DungeonTrialView plays the climb. The 3.2 seconds leave the tab's own steps time to end.
    host.after(3200, () => DungeonSystem.share().jumpDungeonView(Trial, LATER.dt));
  },
  'DungeonTrialView-high': page(99, { dd: {}, dt: 199 }, [], Trial),
  'DungeonFight-yard': fight(0, stage(105)),
  'DungeonFight-vault': fight(0, stage(204)),
  'DungeonFight-mine': fight(0, stage(303)),
  'DungeonFight-orchard': fight(0, stage(403)),
  'DungeonFight-tower': fight(9, (dungeons) => dungeons.startTrailFight()),
  DungeonDailyFightWinView: fight(0, stage(105), 'DungeonDailyFightWinView'),
  DungeonTrialFightWinView: fight(9, (dungeons) => dungeons.startTrailFight(), 'DungeonTrialFightWinView'),
  'DungeonTrialView-done': page(99, { dd: {}, dt: 200 }, [], Trial),
};
