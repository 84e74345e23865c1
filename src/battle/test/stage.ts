import { computerPlayers, type WholeHero } from '../../../gameserver/computerPlayers';
import { newGame } from '../../../gameserver/onTestHost';
import { ask } from '../../../gameserver/test/ask';
import { listen } from '../../account/test/client';
import { SceneSession } from '../../core/app/SceneSession';
import loadingLayout from '../../core/loading/LoadingView.layout';
import alertLayout from '../../core/popups/AlertDialogView.layout';
import { resetRooms } from '../../core/room';
import { provideLayouts } from '../../core/test/layouts';
import { runBareScene } from '../../core/test/scene';
import { type GameEvent, game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import { loadResource, seekNode } from '../../core/zorv';
import { Node } from '../../engine';
import { tap } from '../../engine/test/scene';
import { Charactar } from '../../hero/Charactar';
import { SpineCreator } from '../../hero/SpineCreator';
import { HomeScene } from '../../home/HomeScene';
import homeLayout from '../../home/HostScene.layout';
import { play, playUntil } from '../../host/test/play';
import upgrade from '../../locks/UpgradeView.layout';
import { mineToday } from '../../mine/pits.server';
import { MINE_LEVEL } from '../../mine/rules';
import { NetProtocol } from '../../net/NetProtocol';
import type { ArenaState } from '../../net/operations/arena';
import type { HeroRecord } from '../../net/records';
import friendLose from '../FightFriendLoseView.layout';
import friendWin from '../FightFriendWinView.layout';
import lose from '../FightLoseView.layout';
import pause from '../FightPauseView.layout';
import { FightSystem } from '../FightSystem';
import fightView from '../FightView.layout';
import win from '../FightWinView.layout';
import { StageFightLoader } from '../StageFightLoader';
import scene from '../StageScene.layout';

export const opened = (name: string) => ViewMan.share().activedView(name);

/** The stats of a hero who wins each of these fights. */
export const strong = { sth: 2000, blk: 2000, doe: 2000, crt: 2000 };
const [weakest] = computerPlayers as [WholeHero];

/** Creates a player with a hero at home, on a new server. Events for the home screen are noted. */
export async function newPlayer(hero: Partial<HeroRecord>, level = 1) {
  SceneSession.share().closeWorld();
  resetRooms();
  ViewMan.share().clear();
  ViewMan.share().clearGlobalEvent();
  const started = await newGame();
  provideLayouts({
    ...{ FightView: fightView, FightPauseView: pause, FightWinView: win, FightLoseView: lose, StageScene: scene },
    ...{ FightFriendWinView: friendWin, FightFriendLoseView: friendLose },
    ...{
      AlertDialogView: alertLayout,
      LoadingView: loadingLayout,
      HomeView: {},
      UpgradeView: upgrade,
      SportsView: {},
      MineView: {},
    },
  });
  runBareScene();
  for (const figure of ['men', 'women']) loadResource(`spines/${figure}`, 'skeleton', 1);
  await play();
  const { user, server, id } = started;
  server.change(id, ({ player }) => {
    player.user.ca = level;
  });
  user.setContentBy(game.User_base.castle_level, level);
  Charactar.main = SpineCreator.share().createHero({ hid: 1, ...hero }, new Node(), user);
  SceneSession.share().openWorld();

  const heard: GameEvent['type'][] = [];
  for (const type of [game.evts.HOME_VIEW_NONE, game.evts.HOME_VIEW_COMPLETE, game.evts.STAGE_FIGHT_WIN]) {
    ViewMan.share().registeGlobalEvent({ type, handler: () => heard.push(type) });
  }
  return { ...started, heard, asked: listen(started.host) };
}

/** Brings a player home, and notes the calls that callers of duels get. */
export async function atHome(record: object) {
  const player = await newPlayer(record, MINE_LEVEL);
  player.server.change(player.id, (act) => {
    mineToday(act).opponents = [weakest.suid!];
  });
  provideLayouts({ HostScene: homeLayout });
  HomeScene.share().init(() => {});
  await play();
  const told: unknown[] = [];
  const done = (...values: unknown[]) => told.push(values);
  const above = await ask<ArenaState>((heard) => NetProtocol.share().requestSportsInfomation(heard, 0));
  return {
    ...player,
    told,
    capture: () => FightSystem.share().startSlaveWrestle(weakest, 100, 1, 'MineView' as never, done),
    challenge: () => FightSystem.share().startSportsWrestle(() => {}, done, above!.is![0]!),
  };
}

/** Opens the battle screen of the player's next stage. */
export async function enterStage({ server, id, user }: Awaited<ReturnType<typeof newPlayer>>, stage: number) {
  server.change(id, ({ player, now }) => {
    player.user.lv = stage - 1;
    player.idle.gt = now;
  });
  user.setContentBy(game.User_base.stageLevel, stage - 1);
  user.hangingTime = 1;
  const ended: (string | undefined)[] = [];
  const fight = FightSystem.share().createFightByStage(stage, (_, view) => ended.push(view));
  fight.loader = new StageFightLoader();
  ViewMan.share().translateView('LoadingView', { loader: fight.loader });
  await playUntil(() => opened('FightView'));
  await play();
  return { fight, ended };
}

export const touch = (view: string, path: string) => tap(seekNode(path, opened(view)!)!.toWorld());
