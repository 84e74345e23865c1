import { alert } from '../core/popups/AlertDialog';
import { deedDone, isLed } from '../core/room';
import { ItemId } from '../core/tables/ItemId';
import { AnimHelper } from '../core/views/AnimHelper';
import { type GameEvent, game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { ResourceAction } from '../core/widgets/ResourceAction';
import { bindNodeTouchEvent } from '../core/zorv';
import {
  call,
  cloneNode,
  director,
  fadeOut,
  type Label,
  type Node,
  parallel,
  runAction,
  type Skeleton,
  scaleTo,
  sequence,
  type TouchEvent,
  type Vec,
} from '../engine';
import { CloudControl } from '../home/CloudControl';
import { HomeScene } from '../home/HomeScene';
import { playerGems, UserSystem } from '../net/UserSystem';
import { type Aim, DOTS, draw, flies, foresee, restOf, shoot } from './aim';
import type { RaidCastle, Tower } from './RaidCastle';
import { lootOf, Supply } from './rules';
import type { ShotPanelView } from './ShotPanelView';
import { SligshotControl } from './SligshotControl';
import { SligshotSystem } from './SligshotSystem';
import { UniformMotion } from './UniformMotion';

const CLOUDS = { x: -100, y: 1500, width: 1400, height: 400 };
/** Seconds between two places of a flying stone, on slow phones too: it comes down at the same place on all. */
const STEP = 1 / 60;
/** What it keeps of its size from one to the next, as it flies away, and the degrees that it turns. */
const SHRINKS = 0.991;
const SPIN = 9;
/** It leaves dust behind at each of so many places. */
const DUSTY = 2;
const SETTLES = 0.35;
const MUCH = 10_000;
/** Seconds in which the ore flies to the purse. */
const FLIGHT = 0.6;

type Finger = Pick<TouchEvent, 'id'>;

interface Count {
  node: Node;
  num: Label;
}

/** Somebody's castle, and the slingshot: the towers that fall pay in ore. */
export class SlingshotFightView extends Screen {
  Sky!: Node;
  fight!: RaidCastle;
  coins!: Skeleton;
  effect!: { node: Node; bitfont_3: Label };
  role!: ShotPanelView;
  shot!: Node;
  bullet!: Node;
  holder!: { node: Node; slot1: Node; slot2: Node };
  band1!: Node;
  band2!: Node;
  porter!: Node;
  /** Until the first stone flies the hero says how it is done. */
  bubble!: Node;
  puff!: Node;
  previewbullet!: Node;
  /** Where the stone comes down, as the sight shows it. */
  point!: Node;
  item!: Count;
  support!: Count;
  gem!: Count;
  gold!: Count & { icon: Node };

  private readonly motion = new UniformMotion();
  private readonly clouds = new CloudControl();
  private control!: SligshotControl;
  private dots: readonly Node[] = [];
  private gems!: NumberRolling;
  private ore!: NumberRolling;

  /** Draws the stone; others have no say. */
  private finger: number | null = null;
  private aim: Aim | null = null;
  /** A stone has come down, and the next one is not ready yet. */
  private attacking = true;
  private over = false;
  /** Seconds that the stone has still to fly. */
  private due = 0;
  /** Stones left, as last counted. */
  private times = 0;
  /** New players see where they aim without a sight. */
  private learns = false;

  private get raid() {
    return SligshotSystem.share();
  }
  private countOf(id: number) {
    return UserSystem.share().hostUser()?.numByItem(id) ?? 0;
  }
  private get level() {
    return UserSystem.share().hostUser()?.contentBy(game.User_base.castle_level) ?? 1;
  }

  override onLoad() {
    this.clouds.create(this.Sky, { x: 0, y: 0 }, CLOUDS);
    this.gems = new NumberRolling(this.gem.num.node);
    this.ore = new NumberRolling(this.gold.num.node);
    this.dots = Array.from({ length: DOTS }, () => this.shot.addChild(cloneNode(this.previewbullet), 1));
    this.learns = isLed();
    this.role.setChangeCastleCallback(() => this.showCastle());
    this.showCastle();
    this.showGems();
    this.ore.start(this.countOf(ItemId.Ore), this.countOf(ItemId.Ore));
    this.showSights();
    bindNodeTouchEvent(
      this.node,
      (touch) => this.onTouchEnd(touch),
      (touch) => this.onTouchBegin(touch),
      (touch) => this.onTouchMoved(touch),
      (touch) => this.onTouchEnd(touch),
    );
    const { holder, band1, band2 } = this;
    this.control = new SligshotControl(this.bullet, holder.node, [
      { node: band1, end: holder.slot1 },
      { node: band2, end: holder.slot2 },
    ]);
    for (const sound of ['fire', 'shot_on']) game.audio?.loadAudio(sound);
    HomeScene.share().disactive();
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_NONE });
    game.audio?.playMusic('castleFight');
  }

  override start() {
    this.refreshItem(true);
  }

  /** The castle of whoever is the target now. */
  private showCastle() {
    const { target = [], player, isClose } = this.raid;
    this.role.open();
    if (isClose) this.role.setOperateDisable();
    this.fight.build(target, player.level);
  }

  responseEvent({ type, data }: GameEvent) {
    if (type === game.evts.USER_DIRTY && data.gm !== undefined) this.showGems();
    if (type !== game.evts.ITEMS_DIRTY) return;
    this.showSights();
    // While a stone's landing is shown the next one is on its way anyhow.
    if (!this.attacking && this.raid.times > this.times) this.refreshItem(true);
  }
  private showGems() {
    const gems = playerGems();
    this.gems.start(gems, this.gem.num.text ? null : gems);
  }
  private showSights() {
    this.support.num.text = String(this.countOf(Supply.sight));
  }

  // Drawing the stone. The answers tell whoever leads new players whether the finger did something.

  private get isBusy() {
    return this.over || this.motion.activeState || this.control.porterActive || this.control.isRelease;
  }

  /** A finger that comes too early waits for the stone. */
  onTouchBegin({ id }: Finger) {
    this.finger ??= id;
    if (this.isBusy || id !== this.finger) return false;
    this.aim = null;
    return true;
  }

  onTouchMoved({ id, delta }: Finger & Pick<TouchEvent, 'delta'>) {
    if (this.isBusy || id !== this.finger || !this.bullet.active) return false;
    const { shot, bullet } = this;
    const move = { x: delta.x / shot.scaleX, y: delta.y / shot.scaleY };
    const aim = draw(bullet.position, move, shot);
    if (!aim) return undefined;
    this.aim = aim;
    this.control.setAngle(aim.angle);
    bullet.setPosition(aim.position.x, aim.position.y);
    this.showWay(aim);
    return true;
  }

  onTouchEnd({ id }: Finger) {
    if (id !== this.finger) return false;
    this.finger = null;
    if (this.over) return false;
    this.showWay(null);
    const { aim } = this;
    if (this.isBusy || !aim) return false;
    this.aim = null;
    const isShot = flies(aim) && this.times > 0;
    if (isShot) this.fire(aim);
    else {
      const rest = restOf(this.shot);
      this.bullet.setPosition(rest.x, rest.y);
    }
    this.control.resetPosition();
    return isShot;
  }

  /** Where a stone will fly, for whoever has a sight. */
  private showWay(aim: Aim | null) {
    const way = aim && (this.learns || this.countOf(Supply.sight)) ? foresee(aim) : [];
    const end = way.at(-1);
    for (const [index, dot] of this.dots.entries()) {
      const at = way[index];
      dot.active = !!at && at !== end;
      if (at) dot.setPosition(at.x, at.y);
      if (aim) dot.rotation = -90 - (aim.angle * 180) / Math.PI;
    }
    this.point.active = !!end;
    if (end) this.point.setPosition(end.x, end.y);
  }

  private fire(aim: Aim) {
    const { bullet } = this;
    this.bubble.active = false;
    this.role.setOperateDisable();
    game.audio?.play('fire');
    let places = 0;
    shoot(this.motion, aim, (at, done) => {
      if (places++ % DUSTY === 0) this.leaveDust(at);
      bullet.setPosition(at.x, at.y);
      bullet.scale *= SHRINKS;
      bullet.rotation += SPIN;
      if (!done) return;
      bullet.active = false;
      this.land(bullet.toWorld());
    });
  }

  private leaveDust({ x, y }: Vec) {
    const puff = this.shot.addChild(cloneNode(this.puff), 1);
    puff.setPosition(x, y);
    puff.scale = this.bullet.scale;
    puff.active = true;
    const gone = call(() => puff.destroy());
    runAction(puff, sequence(parallel(scaleTo(SETTLES, 0.3), fadeOut(SETTLES)), gone));
  }

  // A stone comes down

  private land(world: Vec) {
    if (this.attacking || this.over) return;
    this.attacking = true;
    this.fight.strike(world);
    const tower = this.fight.towerAt(world);
    if (tower) this.raze(tower);
    else this.raid.attack(null, null, () => this.node.valid && this.refreshItem());
  }

  /** The server is told which tower it was, however many others fall before it answers. */
  private raze(tower: Tower) {
    const gain = lootOf(this.level, this.fight.fallen);
    game.audio?.play('shot_on');
    this.burst(tower.node, gain);
    this.fight.fall(tower);
    this.control.cheer();
    this.raid.attack(tower.place, null, () => this.node.valid && this.showOre());
  }

  /** Coins spring out of the tower, and the ore flies to where it is counted. */
  private burst(tower: Node, gain: number) {
    const from = tower.toWorld();
    for (const node of [this.coins.node, this.effect.node]) {
      const { x, y } = node.parent!.toLocal(from);
      node.setPosition(x, y);
      node.active = true;
    }
    this.effect.bitfont_3.text = `x${gain}`;
    game.audio?.play(gain >= MUCH ? 'firegold3' : 'firegold2');
    this.coins.setAnimation(0, gain >= MUCH ? 'many' : 'less', false);
    const { scene } = director;
    if (scene) {
      const flights = ResourceAction.share();
      const icon = this.gold.icon;
      const jump = () => icon.valid && flights.endWidgetRunAction(icon);
      flights.run(scene.toLocal(from), scene.toLocal(icon.toWorld()), 500, FLIGHT, 1, jump, 'item2007');
    }
    new AnimHelper(this.node).playAnim('gold', () => {
      this.coins.node.active = this.effect.node.active = false;
      this.refreshItem();
    });
  }
  private showOre() {
    this.ore.start(this.countOf(ItemId.Ore));
  }

  // The next stone, or the end

  private refreshItem(force = false) {
    if (this.over || (!this.attacking && !force)) return;
    this.attacking = false;
    this.times = this.raid.times;
    this.item.num.text = String(this.times);
    if (this.fight.isRazed) return this.finish(false);
    if (this.times > 0) this.reload();
    else this.announceEnd();
  }

  private reload() {
    // One stone at a time, though more have been bought.
    if (this.control.porterActive || this.bullet.active) return;
    this.control.createPorter(this.porter);
    this.control.transport(() => this.times > 0 && deedDone());
  }

  private announceEnd() {
    if (isLed()) return this.finish(true);
    const buy = () => {
      const callbackFun = () => this.node.valid && this.refreshItem(true);
      ViewMan.share().pushView('ExchangeView', { id: game.ExchangeType.bullet, callbackFun });
      return true;
    };
    alert({ text: 'TID_LACK_BULLET', buttons: [{ text: 'TID_BUY_BULLET', click: buy }, this.leave] });
  }

  /** The player may go whenever he likes. */
  giveUp() {
    if (this.over) return;
    if (!this.times) this.announceEnd();
    else alert({ text: 'TID_RAID_LEAVE', buttons: [{ text: 'TID_RAID_STAY' }, this.leave] });
  }
  private readonly leave = {
    text: 'TID_GOTO_END',
    click: () => {
      this.finish(true);
      return true;
    },
  };

  /** Once all shots have counted. */
  private finish(withServer: boolean) {
    if (this.over) return;
    this.over = true;
    const letGo = ViewMan.share().holdNetBusy();
    this.raid.settled(() => {
      this.raid.finish(withServer, (ended) => {
        letGo();
        if (!this.node.valid) return;
        if (!ended) return this.askAgain();
        this.role.setOperateDisable();
        new AnimHelper(this.node).playAnim('hide', () => ViewMan.share().pushView('SligshotOverView'));
      });
    });
  }

  /** The server has not heard of the end. */
  private askAgain() {
    const again = () => {
      this.over = false;
      this.finish(true);
      return true;
    };
    alert({ text: 'TID_LOAD_FAIL', buttons: [{ text: 'TID_RETRY', click: again }] });
  }

  buySight() {
    ViewMan.share().pushView('ExchangeView', { id: game.ExchangeType.sight, noClose: true });
  }

  override update(dt: number) {
    for (this.due += dt; this.due >= STEP; this.due -= STEP) this.motion.update(STEP);
    this.control.update();
    this.gems.update(dt);
    this.ore.update(dt);
  }

  /** Gives back what belongs to others. */
  quit() {
    this.motion.stop();
    this.control.destroy();
    this.clouds.destroy();
  }
  override onDestroy() {
    this.quit();
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    SlingshotFightView: SlingshotFightView;
  }
}
