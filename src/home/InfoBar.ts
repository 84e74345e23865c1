import { follow } from '../core/changes';
import { LAST_LEVEL } from '../core/tables/Level';
import { User_base } from '../core/tables/User_base';
import { format, get } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { loadURLAvatar } from '../core/zorv';
import { Component, type Label, type Node, type ProgressBar } from '../engine';
import { Charactar } from '../hero/Charactar';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { Vit } from '../net/Vit';
import type { HomeViewToggle } from './HomeViewToggle';
import { IncomeFloats } from './IncomeFloats';
import { Purse } from './Purse';

const NUMBERS = ['gold', 'gem', 'power'] as const;

/** The fields of a hero's record that change the picture of the head. */
const LOOKS = ['hid', 'h', 'e', 'm'];

/** The bar at the top, with the player's name, level and resources. */
export class InfoBar extends Component {
  head!: Node;
  name!: Label;
  level!: { text: Label };
  exp!: ProgressBar;
  expValue!: Label;
  gold!: { number: Label };
  gem!: { number: Label };
  power!: { number: Label };
  vit!: HomeViewToggle;
  vitValue!: Label;
  vitBar!: ProgressBar;
  /** The note for full stamina, which does not grow any more. */
  vitTip!: Node;

  private readonly numbers = new Map<string, NumberRolling>();

  override onLoad() {
    follow(this, [User], () => this.showPlayer());
  }

  override update(dt: number) {
    for (const rolling of this.numbers.values()) rolling.update(dt);
  }

  responseEvent(event: GameEvent) {
    const { evts } = game;
    if (event.type === evts.LEVEL_UPGRADE) this.refreshInfo();
    if (event.type === evts.COMBAT_POWER_FLOAT) this.run('power', powerNow());
    if (event.type === evts.GAINED) this.getComponent(Purse)?.receive(event.data);
    if (event.type === evts.STAGE_ONLINE_REWARD) this.getComponent(IncomeFloats)?.showIncome(event.data);
    if (event.type === evts.CHARS_PROPS_DIRTY && LOOKS.some((look) => look in (event.data ?? {}))) this.notifyHead();
  }

  private get user() {
    return UserSystem.share().hostUser();
  }

  /** Updates everything, without rolling numbers. */
  refreshInfo() {
    const { user } = this;
    if (!user) return;
    const now = { gold: user.contentBy(User_base.gold), gem: user.contentBy(User_base.gem), power: powerNow() };
    for (const kind of NUMBERS) {
      const rolling = new NumberRolling(this[kind].number.node, kind === 'gold');
      rolling.start(now[kind], now[kind]);
      this.numbers.set(kind, rolling);
    }
    this.showPlayer();
    this.notifyHead();
  }

  private showPlayer() {
    const { user } = this;
    if (!user) return;
    this.name.text = user.contentBy(User_base.name);
    this.level.text.text = format('TID_FRIEND_UPGRADE_2', user.contentBy(User_base.castle_level));
    this.run('gold', user.contentBy(User_base.gold));
    this.run('gem', user.contentBy(User_base.gem));
    this.refreshExp();
    this.showStamina();
  }

  private run(kind: (typeof NUMBERS)[number], amount: number) {
    const number = this.numbers.get(kind);
    if (number && number.target !== amount) number.start(amount);
  }

  private refreshExp() {
    const { user } = this;
    if (!user) return;
    const [exp, most] = [user.contentBy(User_base.castle_damage), user.maxExp()];
    const isLast = user.contentBy(User_base.castle_level) >= LAST_LEVEL;
    this.expValue.text = isLast ? get('TID_REFINING_12') : format('TID_HOMEVIEW_1', exp, most);
    this.exp.progress = isLast ? 1 : exp / most;
  }

  private notifyHead() {
    const { user, head } = this;
    const { id, avatar_url } = User_base;
    if (user) loadURLAvatar(head, user.contentBy(avatar_url), head.width, head.height, user.contentBy(id));
  }

  // Stamina

  private showStamina() {
    const vit = Vit.share();
    this.vitValue.text = `${vit.get()}/${vit.max()}`;
    this.vitBar.progress = Math.min(1, vit.get() / vit.max());
    // While it is full, a tap on it opens the adventures, which cost a lot of stamina.
    this.vitTip.active = this.vit.enabled = vit.checkVitMax();
  }

  /** Set on tabs where stamina can be spent. */
  set showsVit(shown: boolean) {
    this.vit.node.active = shown;
  }

  openSettings() {
    ViewMan.share().pushView('SettingView');
  }
}

const powerNow = () => Charactar.main?.propertyByName('combat_power') ?? 0;
