import { Actions } from '../battle/Actions';
import { EffectSystem } from '../battle/EffectSystem';
import { follow } from '../core/changes';
import { deedDone } from '../core/room';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Utils } from '../core/zorv/Utils';
import type { Label, Node, ProgressBar, RichText, TouchEvent } from '../engine';
import { OneByOne } from '../net/OneByOne';
import type { Call, ServerReply } from '../net/operation';
import { User } from '../net/User';
import { askForGems } from '../shop/askForGems';
import type { FigureAction } from './Charactar';
import { HeroScreen } from './HeroScreen';
import type { LearningComponent } from './LearningComponent';
import type { Learnable } from './rules';

export type Answer = (reply?: ServerReply | null) => void;

/** A flash on what has been raised. */
const RAISED = 39;

interface Cell {
  node: Node;
  /** Shown while it is selected. */
  light: Node;
  skill_lv: Label;
  progress: ProgressBar;
  /** Shown while a point can be spent here. */
  glow: Node;
  /** Replaces the button at the last level. */
  text_bg: Node;
  cost: Node;
}

/** The screen of skills or talents; each point raises one of them by a level. */
export abstract class LearningView extends HeroScreen {
  root!: { reset: { node: Node; number: Label } };
  pointNum!: Label;
  desc!: { icon: Node; name: Label; lv: Label; richtext: RichText };
  /** The cells, in the order of `rows`. */
  cell!: Cell[];

  /** The skills or talents, in the order of the cells. */
  protected abstract readonly rows: readonly Learnable[];
  /** As in the names of pictures ("skill1") and, in capitals, of text keys ("TID_SKILL_1"). */
  protected abstract readonly kind: 'skill' | 'talent';

  private selected = 0;
  /** The one that is described: the selected one, or the one that was raised last. */
  private shown = 0;
  private readonly oneByOne = new OneByOne();

  protected abstract get learnt(): LearningComponent | undefined;
  /** Gems for taking all points back. */
  protected abstract get resetCost(): number;
  /** The animation of the hero after learning it. */
  protected actionOf(_id: number): FigureAction {
    return Actions.crit;
  }
  /** Describes its effect at a level; 0 means not learnt. */
  protected abstract describe(id: number, level: number): string;
  protected abstract raiseLevel(id: number, answer: Answer): Call;
  protected abstract takeBack(answer: Answer): Call;

  private get words() {
    return this.kind.toUpperCase();
  }
  private levelOf(id: number) {
    return this.learnt?.pointById(id) ?? 0;
  }
  private cellOf(id: number) {
    return this.cell[this.rows.findIndex((row) => row.id === id)]!;
  }

  override onLoad() {
    super.onLoad();
    this.root.reset.number.text = String(this.resetCost);
    this.select(null, this.rows[0]!.id);
    follow(this, [User], () => {
      this.show(this.shown);
      this.redraw();
    });
  }

  select(_: TouchEvent | null, id: number) {
    this.selected = id;
    for (const row of this.rows) this.cellOf(row.id).light.active = row.id === id;
    this.show(id);
  }

  private show(id: number) {
    this.shown = id;
    const { icon, name, lv, richtext } = this.desc;
    const level = this.levelOf(id);
    Utils.share().changeTextureByImage(icon, `${this.kind}${id}`);
    name.text = get(`TID_${this.words}_${id}`);
    lv.text = `lv.${level}`;
    richtext.text = this.describe(id, level);
  }

  private redraw() {
    const { rows } = this;
    this.pointNum.text = String(this.learnt?.restPoint() ?? 0);
    this.root.reset.node.active = rows.some(({ id }) => this.levelOf(id) > 0);
    for (const row of rows) {
      const { id, maxlv } = row;
      const { skill_lv, progress, glow, text_bg, cost } = this.cellOf(id);
      const level = this.levelOf(id);
      skill_lv.text = `lv${level}`;
      glow.active = !!this.learnt && !this.learnt.obstacle(row);
      text_bg.active = cost.active = level >= maxlv;
      progress.progress = level / maxlv;
    }
  }

  raise(_: TouchEvent | null, id: number) {
    this.oneByOne.ask(() => {
      const obstacle = this.learnt?.obstacle(this.rows.find((row) => row.id === id)!);
      if (!obstacle) return this.raiseLevel(id, this.celebrate(id));
      return void game.toast?.show(obstacle === 'points' ? `TID_LACK_${this.words}_POINT` : 'TID_HAD_MAX_LV');
    });
  }

  private celebrate(id: number) {
    const isNew = !this.levelOf(id);
    return this.whenDone(() => {
      this.show(id);
      this.changed('TID_UPGRADE_SUCCESS');
      this.rejoice(isNew ? this.actionOf(id) : undefined);
      deedDone();
      const cell = this.cellOf(id).node;
      for (const other of cell.parent!.children) other.z = Number(other === cell);
      EffectSystem.share().allocSfx(cell, { x: 0, y: 0 }, RAISED);
    });
  }

  reset() {
    const done = this.whenDone(() => {
      this.show(this.selected);
      this.changed('TID_RESET_OK');
    });
    askForGems(`TID_RESET_${this.words}_ASK`, this.resetCost, () => this.oneByOne.ask(() => this.takeBack(done)));
  }

  /** Called when the server has changed the hero. */
  private changed(message: string) {
    this.redraw();
    game.toast?.show(message);
  }
}
