import { format, get } from '../core/texts/LocalizeService';
import { awaitPicture, loadSpriteFrame } from '../core/zorv';
import { instantiate, loadedAsset } from '../engine';
import { Charactar } from '../hero/Charactar';
import { Charactars } from '../hero/Charactars';
import { SpineCreator } from '../hero/SpineCreator';
import type { HeroRecord } from '../net/records';
import type { Landscape } from '../stage/Landscape';
import { Stages } from '../stage/Stages';
import { Actions } from './Actions';
import { ownDisplay } from './AttackerDisplay';
import { Fight, HERO_SCALE } from './Fight';
import type { Report } from './FightReport';
import type { ResultScreen } from './FightViewListener';
import type { StageFightLoader } from './StageFightLoader';

const tables = { Stages };

/** The description of a fight in a dungeon, which replaces a row of `Stages`. */
export interface StageFightData {
  /** The ids of the monsters, in their order. */
  easy: readonly number[];
  /** The first one is the background. */
  images: readonly string[];
  /** Replace the report and the result screen of a stage. */
  winCallback?: Report;
  winView?: ResultScreen;
  /** Replaces the stage's number. */
  title?: string;
  /** The table whose row is used for the monsters and the background, and not `easy` and `images`. */
  config?: keyof typeof tables;
}

/** Milliseconds from the death of a monster to the next one, and from its entrance to the hero's attack. */
const NEXT = 1200;
const NEXT_TURN = 2500;

const MONSTER_SCALE = 1.36;

/** A fight of the hero against the monsters of a stage, one after the other. */
export class StageFight extends Fight {
  /** Has loaded the pictures of the fight, and releases them at the end. */
  loader: StageFightLoader | null = null;
  /** Reports the win, and shows its rewards when the server has agreed. */
  onWon: ((show: (rewards: object) => void) => void) | null = null;

  protected mStageId = 0;
  private row: Pick<StageFightData, 'easy' | 'images'> | null = null;
  private otherData: StageFightData | undefined;
  private mIndexMonster = 0;
  /** Milliseconds until the next monster enters; null while there is one. */
  private mMakeEnemyTime: number | null = null;

  init(stage: number, data?: StageFightData) {
    this.mStageId = stage;
    this.otherData = data;
    this.row = data && !data.config ? data : (tables[data?.config ?? 'Stages'][stage - 1] ?? null);
  }

  monsters() {
    return this.row?.easy ?? [];
  }
  title() {
    return this.otherData?.title ?? format('TID_FIGHT_STAGE', this.mStageId);
  }
  get winView() {
    return this.otherData?.winView ?? 'FightWinView';
  }
  private isBoss() {
    return this.mIndexMonster === this.multiple() - 1;
  }
  override isDecidedBy(fallen: Charactar) {
    return fallen === this.mainFighter() || this.isBoss();
  }
  override canPaused() {
    return true;
  }
  override multiple() {
    return this.monsters().length;
  }

  displayByAttacker(index: number) {
    if (!index) return ownDisplay();
    const monster = this.monsters()[this.mIndexMonster] ?? 0;
    const name = this.isBoss()
      ? format('TID_FIGHT_BOSS', get(`TID_MONSTER_${monster}`))
      : get(`TID_MONSTER_${monster}`);
    return { name, picture: Charactars[monster]?.spine ?? '', userId: 0, atlas: 'texture/monster' };
  }

  // The scene and its fighters

  /** Creates the scene. Returns false when it has not been loaded. */
  loadScene() {
    const prefab = loadedAsset('prefab', 'widget/StageScene');
    if (!prefab) return false;
    this.mScene = instantiate(prefab);
    const ground = this.mScene.child('bg')!;
    const stage = Stages[this.mStageId - 1];
    if (stage && this.row === stage) this.mScene.getComponent<Landscape>('Landscape')?.show(stage);
    else {
      // All other backgrounds are a single picture.
      ground.destroyAllChildren();
      loadSpriteFrame(`texture/${this.row?.images[0]?.replace('.png', '')}`, awaitPicture(ground));
    }
    this.loadPositions();
    return true;
  }

  createHero(source = Charactar.main, told?: Partial<HeroRecord>) {
    const hero = SpineCreator.share().createClonedHero(this.standOf(1), source);
    this.join(hero, 1, { scale: HERO_SCALE });
    this.accompany(1, told);
  }

  override start() {
    this.nextEnemy();
    super.start();
  }

  private nextEnemy() {
    const { mIndexMonster: index } = this;
    const id = this.monsters()[index]!;
    const creator = SpineCreator.share();
    creator.freeMonster(this.mFighters[1]);
    const monster = creator.createWrestleMonster({ hid: id }, this.standOf(2));
    monster.node.name = `monsterIndex${index}`;
    this.join(monster, 2, { scale: MONSTER_SCALE, enter: true });
    this.resetTime();
    this.play('monsterEnter');
    this.showEntrance(monster, this.isBoss());
    const listener = this.mViewListener;
    listener?.notifyNewRound(this, this.multiple(), index);
    listener?.notifyHealtByFight(this, monster);
    monster.componentByName('Wrestle')?.buffTaker()?.setListen(listener);
  }

  protected override onUpdate(step: number) {
    if (this.mMakeEnemyTime === null) return true;
    this.mMakeEnemyTime -= step;
    if (this.mMakeEnemyTime >= 0) return false;
    this.mMakeEnemyTime = null;
    this.mIndexMonster++;
    this.nextEnemy();
    this.handleTurn(0, NEXT_TURN);
    return true;
  }

  // The end

  protected handleWin() {
    if (!this.isBoss()) {
      this.mMakeEnemyTime = NEXT;
      this.mainFighter().doAnimate(Actions.win);
      this.mainFighter().doAnimateBy(Actions.idle, true);
      return;
    }
    this.celebrate();
    this.onWon?.((rewards) => {
      const result = { rewards, char: this.mainFighter() };
      this.mViewListener?.notifyFightWin(this, result, this.winView, 'stageFightWin');
    });
  }

  protected handleLose() {
    const [char, enemy] = this.mFighters as [Charactar, Charactar];
    this.mViewListener?.notifyFightFail(this, 'stageFightLose', 'FightLoseView', { char, enemy });
  }
  protected handleTimeout() {
    this.over();
    this.handleLose();
  }

  protected onDestroy() {
    const creator = SpineCreator.share();
    creator.freeHero(this.mFighters[0]);
    creator.freeMonster(this.mFighters[1]);
    this.row = null;
    this.loader?.releaseSources();
    this.loader = null;
  }
}
