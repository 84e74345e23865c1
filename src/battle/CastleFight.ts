import type { Id } from '../core/tables/Id';
import type { SoundName } from '../core/tables/SoundTable';
import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { awaitPicture, loadSpriteFrame, releasePrefab, releaseResource } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { instantiate, loadedAsset, type Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { openTab } from '../home/enter';
import { HomeScene } from '../home/HomeScene';
import { host } from '../host/host';
import type { HeroRecord, OtherUserHero } from '../net/records';
import { dataBy } from '../pets/PetBase';
import type { Landscape } from '../stage/Landscape';
import { ScrollMapMan } from '../stage/ScrollMapMan';
import { ownDisplay } from './AttackerDisplay';
import { drawCurtain } from './curtain';
import { Fight, HERO_SCALE } from './Fight';
import { FightSystem } from './FightSystem';
import type { FightResultData, ResultScreen } from './FightViewListener';

/** Shows the result of a duel: the screen, its sound, and its text and reward. */
export type ShowResult = (view: ResultScreen, sound: SoundName, result: FightResultData['result']) => void;
/** Reports the winner to the server, and then shows the result. */
export type WrestleFinish = (fight: CastleFight, won: boolean, show: ShowResult) => void;

const LIMIT = 180_000;

/** These screens are loaded before the curtain opens. */
const SCREENS = ['FightView', 'FightFriendWinView', 'FightFriendLoseView'].map(
  (name) => ({ url: `widget/${name}`, type: 'prefab' }) as const,
);

/** The figures of the opponent's pets are loaded too; those of the player's pets are there already. */
const petFigures = ({ ho }: OtherUserHero) =>
  (ho.pets ?? []).flatMap(({ id = 0 }) => {
    const row = dataBy(id);
    return row ? { url: `spines/${row.spine}`, type: 'skeleton' as const } : [];
  });

/** The backdrops of duels, by their nodes on the home scene: the arena, or the land along the player's road. */
const BACKDROPS = {
  sports: { url: 'texture/arena_ground', type: 'frame' },
  road: { url: 'widget/Country', type: 'prefab' },
} as const;

/** A duel with another player's hero. It takes place on the home scene, and cannot be paused. */
export class CastleFight extends Fight {
  override mLimitTime = LIMIT;
  protected override mKeepScene = true;
  private mFightId: Id = 0;
  private mDefenseUserData: OtherUserHero | null = null;
  private mWrestleFinishCallback: WrestleFinish | null = null;
  /** The part of the home scene where duels take place. */
  private ground: Node | null = null;

  /** Sets up the duel. Returns false when the opponent has no hero, or the home scene is missing. */
  init(id: Id, opponent: OtherUserHero, arena: boolean) {
    const home = HomeScene.share();
    const ground = home.root()?.child('fight') ?? null;
    if (!opponent.ho || !ground) return false;
    this.mFightId = id;
    this.ground = ground;
    this.mScene = ground.child('scene');
    const { sports, road } = BACKDROPS;
    for (const backdrop of this.land()) backdrop.active = backdrop.name === (arena ? 'sports' : 'road');
    if (arena) loadSpriteFrame(sports.url, awaitPicture(ground.child('sports')!));
    this.loadPositions();
    this.meet(opponent);
    home.setUpdater(this);
    drawCurtain(
      (open) => {
        ground.active = true;
        ViewMan.share().clear();
        ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_NONE });
        Utils.share().loaderHelper([...SCREENS, arena ? sports : road, ...petFigures(opponent)], () => {
          if (!arena) this.showCountry();
          open();
        });
      },
      () => this.openScreen(),
    );
    return true;
  }

  private showCountry() {
    const [prefab, road] = [loadedAsset('prefab', BACKDROPS.road.url), this.ground?.child('road')];
    if (!prefab || !road?.valid || FightSystem.share().activeFight() !== this) return;
    const country = road.addChild(instantiate(prefab));
    country.getComponent<Landscape>('Landscape')?.show(ScrollMapMan.share().nextStageData());
  }

  /** Opens the battle screen, or ends the duel when one of its screens is missing. */
  private openScreen() {
    const system = FightSystem.share();
    if (system.activeFight() !== this) return;
    if (SCREENS.every(({ url }) => loadedAsset('prefab', url))) return ViewMan.share().translateView('FightView');
    game.toast?.show('TID_LOAD_FAIL');
    system.killFight();
  }

  protected override land() {
    return this.ground?.children.filter(({ name }) => name in BACKDROPS) ?? [];
  }

  /** Puts both heroes and their pets in place. The opponent's hero chooses its skills by itself. */
  meet(opponent: OtherUserHero, source = Charactar.main, told?: Partial<HeroRecord>) {
    this.mDefenseUserData = opponent;
    const creator = SpineCreator.share();
    const hero = creator.createClonedHero(this.standOf(1), source);
    this.join(hero, 1, { scale: HERO_SCALE });
    this.accompany(1, told);
    const owner = { ca: opponent.ca || 0, ps: opponent.ps };
    const other = creator.createHeroByData(opponent.ho, this.standOf(2), owner);
    this.join(other, 2, { scale: HERO_SCALE, auto: true });
    this.accompany(2, opponent.ho);
  }

  id() {
    return this.mFightId;
  }
  title() {
    return this.mDefenseUserData?.na ?? '';
  }
  displayByAttacker(index: number) {
    const opponent = this.mDefenseUserData;
    if (!index || !opponent) return ownDisplay();
    return { name: opponent.na, picture: opponent.hul, userId: opponent.uid || opponent.suid || 0 };
  }

  // The end

  setWrestleFinishCallback(callback: WrestleFinish) {
    this.mWrestleFinishCallback = callback;
  }

  protected handleWin() {
    this.celebrate();
    this.finish(true, (view, sound, data) => this.mViewListener?.notifyFightWin(this, data, view, sound));
  }
  protected handleLose() {
    this.finish(false, (view, sound, data) => this.mViewListener?.notifyFightFail(this, sound, view, data));
  }
  protected handleTimeout() {
    this.over();
    this.finish(false, (view, _sound, data) => this.mViewListener?.notifyFightTimeout(this, view, data));
  }

  private finish(won: boolean, show: (view: ResultScreen, sound: SoundName, data: FightResultData) => void) {
    this.mWrestleFinishCallback?.(this, won, (view, sound, result) => {
      const [char, enemy] = this.mFighters;
      if (char && enemy) show(view, sound, { char, enemy, ...(result && { result }) });
    });
  }

  /** Returns to the home screen, and opens the next screen from there. */
  onKill(view?: PlainView) {
    const goHome = (open: () => void) => {
      if (this.ground?.valid) this.ground.active = false;
      const views = ViewMan.share();
      views.open({ view: 'HomeView', layer: ZIndex.HomeView, alone: true });
      views.responseEvent({ type: game.evts.HOME_VIEW_COMPLETE });
      openNext(view);
      open();
    };
    drawCurtain(goHome, () => host.after(100, () => this.destroy()));
  }

  protected onDestroy() {
    this.mWrestleFinishCallback = null;
    for (const fighter of this.mFighters) SpineCreator.share().freeHero(fighter);
    HomeScene.share().setUpdater(null);
    if (this.ground?.valid) this.ground.child('road')?.destroyAllChildren();
    for (const { url } of SCREENS) releasePrefab(url);
    const opponent = this.mDefenseUserData;
    for (const { url, type } of opponent ? petFigures(opponent) : []) releaseResource(url, type);
    this.mDefenseUserData = null;
  }
}

/** Opens a tab of the home screen, or another screen on top of it. */
function openNext(view?: PlainView) {
  if (!view || openTab(view)) return;
  const views = ViewMan.share();
  if (view === 'SportsView') views.pushView(view, { challenged: true });
  else views.open({ view, layer: ZIndex.Top });
}
