import { App } from '../core/app/App';
import { follow } from '../core/changes';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { isLed } from '../core/room';
import { User_base } from '../core/tables/User_base';
import { format } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { INK } from '../core/widgets/inks';
import { showItem } from '../core/widgets/showItem';
import { Animation, Component, type Label, type Node, type ProgressBar } from '../engine';
import { LockSystem } from '../locks/LockSystem';
import { Claims } from '../net/Claims';
import { ok } from '../net/operation';
import type { MainTaskRecord } from '../net/operations/tasks';
import { UserSystem } from '../net/UserSystem';
import type { MainTaskRow } from './MainTask';
import { MainTaskSystem } from './MainTaskSystem';
import { goOn } from './ways';

const GREEN = 0x09e951;
const RED = 0xe90909;
/** The green is as bright as the parchment. A black rim would make a blot of small digits. */
const GREEN_RIM = { color: INK.good, width: 4 };

/** The banner of the main task on the square. A tap on it leads to the task, or claims the reward. */
export class MainTaskView extends Component {
  root!: Node;
  words!: Label;
  progress!: Label;
  p!: ProgressBar;
  reward!: { quality: Node; icon: Node; number: Label };
  claim!: Node;

  private readonly claims = new Claims();
  private isDone = false;

  override onLoad() {
    this.lower(LocalDataSystem.share().get('ui_scale_progress') ?? 0);
  }

  override start() {
    follow(this, [MainTaskSystem], () => this.updateData());
    this.slideIn(() => this.opened());
  }

  /** Called when the banner has opened, or its clip was stopped. Now new levels can open buttons. */
  private opened() {
    const level = UserSystem.share().hostUser()?.contentBy(User_base.castle_level);
    if (!isLed() && level) LockSystem.share().notifyLocks(level);
  }

  /** Shows the present task, which glows when it has arrived. */
  private slideIn(arrived?: () => void) {
    if (!this.updateData()) return;
    this.getComponent(Animation)?.play('taskopen', {
      onEnd: () => {
        arrived?.();
        if (this.isDone) this.shine();
      },
    });
  }

  responseEvent(event: GameEvent) {
    const { HOME_VIEW_NONE, HOME_VIEW_INFOMATION_ONLY, UI_SCALE } = game.evts;
    if (event.type === UI_SCALE) this.lower(event.data);
    if (event.type === HOME_VIEW_NONE || event.type === HOME_VIEW_INFOMATION_ONLY) ViewMan.share().popView(this.node);
  }

  /** Moves the banner down together with the panels at the top. */
  private lower(share: number) {
    this.root.y = -App.share().uiScale() * share;
  }

  /** Updates the banner. If there is no task any more, this closes it and returns false. */
  private updateData() {
    const tasks = MainTaskSystem.share();
    const [row, record] = [tasks.getMainData(), tasks.getTypeData()];
    if (!row || !record) {
      this.quit();
      return false;
    }
    const [first] = row.items;
    if (first) showItem(this.reward, first, (nm) => `*${nm}`);
    this.updateTask(row, record);
    return true;
  }

  private updateTask({ ftype, schedule }: MainTaskRow, { sc }: MainTaskRecord) {
    this.isDone = sc >= schedule;
    this.words.text = format(`TID_MAIN_${ftype}`, schedule);
    this.progress.text = `(${Math.min(sc, schedule)}/${schedule})`;
    this.progress.node.color = this.isDone ? GREEN : RED;
    this.progress.outline = this.isDone ? GREEN_RIM : null;
    this.p.progress = sc / schedule;
    this.claim.active = this.isDone;
    if (this.isDone) this.shine();
  }

  private shine() {
    const animation = this.getComponent(Animation);
    if (!animation?.isPlaying()) animation?.play('taskshine');
  }

  press() {
    const record = MainTaskSystem.share().getTypeData();
    if (!record) return;
    if (this.isDone) return this.claimReward();
    goOn(record.ftp);
  }

  private claimReward() {
    const tasks = MainTaskSystem.share();
    this.claims.ask(tasks.getMainData()?.items ?? [], () =>
      tasks.getMashTaskReward((reply) => {
        if (!ok(reply)) return;
        if (reply.gs.length) ViewMan.share().pushView('RewardItemView', { items: reply.gs });
        if (this.valid) this.slideIn();
      }),
    );
  }

  private quit() {
    const leave = () => ViewMan.share().popView(this.node);
    if (!this.getComponent(Animation)?.play('taskclose', { onEnd: leave })) leave();
  }
}
