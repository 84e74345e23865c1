import { LAST_LEVEL } from '../core/tables/Level';
import { User_base, type UserBlock } from '../core/tables/User_base';
import { format, get } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { loadURLAvatar } from '../core/zorv';
import { Component, type Label, type Node, type ProgressBar } from '../engine';
import { LockSystem } from '../guide/LockSystem';
import { Charactar } from '../hero/Charactar';
import { UserSystem } from '../net/UserSystem';
import { Vit } from '../net/Vit';
import type { HomeViewToggle } from './HomeViewToggle';
import { Purse } from './Purse';

const NUMBERS = ['gold', 'gem', 'power'] as const;

/** What of a hero's record is seen in his face. */
const LOOKS = ['hid', 'h', 'e', 'm'];

/** Who the player is, and what the player has. */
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
  /** Full stamina is lost stamina. */
  vitTip!: Node;

  private numbers = new Map<string, NumberRolling>();

  override onEnable() {
    Vit.share().addListener(this);
    this.notifyVit();
  }
  override onDisable() {
    Vit.share().removeListener(this);
  }

  override update(dt: number) {
    for (const rolling of this.numbers.values()) rolling.update(dt);
  }

  responseEvent(event: GameEvent) {
    const { evts } = game;
    if (event.type === evts.USER_DIRTY) this.refreshChanged(event.data);
    if (event.type === evts.LEVEL_UPGRADE) this.refreshInfo();
    if (event.type === evts.COMBAT_POWER_FLOAT) this.numbers.get('power')?.start(powerNow());
    if (event.type === evts.GAINED) this.getComponent(Purse)?.receive(event.data, this.numbers);
    if (event.type === evts.CHARS_PROPS_DIRTY && LOOKS.some((look) => look in (event.data ?? {}))) this.notifyHead();
    this.refreshLevel();
  }

  private get user() {
    return UserSystem.share().hostUser();
  }

  /** All of it, at once. */
  refreshInfo() {
    const { user } = this;
    if (!user) return;
    this.name.text = user.contentBy(User_base.name);
    const now = { gold: user.contentBy(User_base.gold), gem: user.contentBy(User_base.gem), power: powerNow() };
    for (const kind of NUMBERS) {
      const rolling = new NumberRolling(this[kind].number.node, kind === 'gold');
      rolling.start(now[kind], now[kind]);
      this.numbers.set(kind, rolling);
    }
    this.refreshLevel();
    this.refreshExp();
    this.notifyVit();
    this.notifyHead();
  }

  private refreshLevel() {
    this.level.text.text = format('TID_FRIEND_UPGRADE_2', this.user?.contentBy(User_base.castle_level) ?? 1);
  }

  private refreshChanged(changed: UserBlock) {
    const { user } = this;
    if (!user) return;
    if ('gd' in changed) this.numbers.get('gold')?.start(user.contentBy(User_base.gold));
    if ('gm' in changed) this.numbers.get('gem')?.start(user.contentBy(User_base.gem));
    if ('dm' in changed || 'ca' in changed) this.refreshExp();
    // A higher level holds more stamina.
    if ('ca' in changed) this.notifyVit();
    if (changed.na) this.name.text = changed.na;
    if ('hul' in changed) this.notifyHead();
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

  notifyVit() {
    const vit = Vit.share();
    this.vitValue.text = `${vit.get()}/${vit.max()}`;
    this.vitBar.progress = Math.min(1, vit.get() / vit.max());
    this.refreshVitTip();
  }

  /** Only where it can be spent. */
  set showsVit(shown: boolean) {
    this.vit.node.active = shown;
    this.refreshVitTip();
  }

  /** While it is full, a tap leads to where much of it is spent. */
  private refreshVitTip() {
    const isOpen = LockSystem.share().checkOpenView('AdventureView');
    this.vitTip.active = this.vit.enabled = isOpen && Vit.share().checkVitMax();
  }

  openSettings() {
    ViewMan.share().pushView('SettingView');
  }
}

const powerNow = () => Charactar.main?.propertyByName('combat_power') ?? 0;
