/*
 * Shows the levels and prices of the six slots and asks the server to raise one. A change of User
 * leads to redraw, which reads stock and levels afresh, so the view keeps little more than the
 * chosen slot. A press on raise plays the strike, chooses the slot and goes through oneByOne;
 * after a success, raised adds the effects, while the new numbers come by way of redraw. The
 * handlers for clicks count slots from 1, the private methods from 0.
 */
import { EffectSystem } from '../battle/EffectSystem';
import { follow } from '../core/changes';
import { deedDone } from '../core/room';
import { ExchangeType } from '../core/tables/Enum';
import { ItemId } from '../core/tables/ItemId';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { type PlainView, ViewMan, type Views } from '../core/views/ViewMan';
import { burst, cheer } from '../core/widgets/burst';
import { INK } from '../core/widgets/inks';
import { type Animation, Button, type Label, type Node, type TouchEvent } from '../engine';
import { Charactar } from '../hero/Charactar';
import { FigureScreen } from '../hero/FigureScreen';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import type { BackpackItemCell } from './BackpackItemCell';
import { strengtheningCost } from './rules';
import { strike } from './strike';
import { slotBonus } from './words';

/**
 * One row of the list, with the nodes under the names they have in the layout. The star nodes are
 * the lit ones; the dark ones behind them are never touched.
 */
interface SlotRow {
  node: Node;
  light: Node;
  worn: BackpackItemCell;
  lv: Label;
  star: Node[];
  cost: { item: Node; num: Label };
  glow: Node;
  add: { node: Node; words: Label };
}

/** A flash on what has been raised. */
const RAISED = 39;

/** The smith strengthens the hero's six slots. Their levels stay when other items are put on. */
export class EquView extends FigureScreen<Views['EquView']> {
  heroNode!: Node;
  burst!: Node;
  anvil!: Animation;
  stones!: { number: Label };
  desc!: {
    icon: BackpackItemCell;
    name: Label;
    prop_1: Label;
    value_1: Label;
    next: Node;
    prop_2: Label;
    value_2: Label;
    max: Node;
  };
  touch_!: SlotRow[];

  private readonly oneByOne = new OneByOne();
  /** The chosen slot, from 0. */
  private slot = 0;

  private get equipment() {
    return Charactar.main?.componentByName('EquComponent');
  }
  /**
   * Gives level, grade and stars. Without a hero or his equipment it is level 0, shown as grade 1
   * without stars.
   */
  private levelOf(slot: number) {
    return this.equipment?.partInfoByIndex(slot) ?? [0, 1, 0];
  }

  override onLoad() {
    this.showFigure(this.heroNode);
    // The data is a slot from 1 or the name of a screen to go back to. Whatever is not a number
    // begins with the first slot.
    this.select(null, typeof this.data === 'number' ? this.data : 1);
    follow(this, [User], () => this.redraw());
  }

  private redraw() {
    this.stones.number.text = String(this.stock());
    for (const slot of this.touch_.keys()) this.showRow(slot);
    this.showDescription();
  }

  private stock() {
    return UserSystem.share().hostUser()?.numByItem(ItemId.StrengtheningStone) ?? 0;
  }

  private showRow(slot: number) {
    const { light, worn, lv, star, cost, glow, add } = this.touch_[slot]!;
    const [level, grade, stars] = this.levelOf(slot);
    // There is no price at the last level. This one value then decides about the icon, the text,
    // the glow and the button.
    const price = strengtheningCost(slot, level);
    const enough = !!price && this.stock() >= price.nm;
    worn.setItem(this.equipment?.displayInfoByIndex(slot)[0] ?? 0);
    lv.text = `lv.${grade}`;
    // With 3 stars the indexes 0, 1 and 2 are lit.
    for (const [index, lit] of star.entries()) lit.active = index < stars;
    light.active = slot === this.slot;
    cost.item.active = !!price;
    cost.num.text = price ? String(price.nm) : get('TID_HAD_MAX_LV');
    // Without a price the stone's icon is hidden, and the text moves left into its room.
    cost.num.node.x = price ? -18 : -62;
    // Red means too few stones; the notice of the last level is no lack and keeps the plain
    // colour.
    cost.num.node.color = enough || !price ? INK.plain : INK.bad;
    // With five stars the next raise goes to a new grade, so the button has other words.
    add.words.text = get(stars < 5 ? 'TID_UPGRADE_2' : 'TID_UPGRADE_1');
    glow.active = enough;
    // Missing stones do not disable the button: the press is what leads to the screen for buying
    // them.
    add.node.getComponent(Button)!.interactable = !!price;
  }

  private showDescription() {
    const { icon, name, prop_1, value_1, next, prop_2, value_2, max } = this.desc;
    const [level] = this.levelOf(this.slot);
    const isLast = !strengtheningCost(this.slot, level);
    icon.setItem(this.equipment?.displayInfoByIndex(this.slot)[0] ?? 0);
    name.text = get(`TID_EQU_PART_${this.slot + 1}`);
    // Both blocks are filled even at the last level, where the second is hidden afterwards, so
    // slotBonus has to cope with a level past the last. At level 5 of slot 4 they show +28 and
    // +33.
    for (const [words, value, of] of [
      [prop_1, value_1, level],
      [prop_2, value_2, level + 1],
    ] as const) {
      const [stat, amount] = slotBonus(this.slot, of);
      words.text = stat;
      value.text = `+${amount}`;
    }
    next.active = !isLast;
    max.active = isLast;
  }

  // What the player does; slots count from 1 here

  select(_: TouchEvent | null, slot: number) {
    this.slot = slot - 1;
    // Moves just the light and leaves the rest of the rows alone, since choosing changes neither
    // levels nor stock.
    for (const [index, { light }] of this.touch_.entries()) light.active = index === this.slot;
    this.showDescription();
  }

  explain({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(ItemId.StrengtheningStone, currentTarget);
  }

  raise(_: TouchEvent | null, slot: number) {
    strike(this.anvil, 'equipUpgrade');
    // The card must describe the slot that is being raised, because raised cheers the value shown
    // there.
    this.select(null, slot);
    this.oneByOne.ask(() => {
      // Level and stock are read when the question is run, not when the view was last drawn, so a
      // raise just finished is already counted in the price.
      const cost = strengtheningCost(slot - 1, this.levelOf(slot - 1)[0]);
      // buyStones returns nothing, so in this case no request is handed to oneByOne.
      if (this.stock() < (cost?.nm ?? 0)) return this.buyStones();
      return NetProtocol.share().upgradeEqu(slot, (raised) => {
        // The player may have closed the view before the answer came, and then there are no nodes
        // left to cheer.
        if (raised && this.awake) this.raised(slot - 1);
      });
    });
  }

  private buyStones(): undefined {
    ViewMan.share().pushView('ExchangeView', { id: ExchangeType.stonePrimary });
    game.toast?.show('TID_LACK_UPGRADE_ITEM');
  }

  private raised(slot: number) {
    const { node, lv, worn } = this.touch_[slot]!;
    // In front of the other rows, since the flash is larger than its own.
    for (const other of node.parent!.children) other.z = Number(other === node);
    // The flash goes on the worn item's cell; its z order was set above, before it appears.
    EffectSystem.share().allocSfx(worn.node, { x: 0, y: 0 }, RAISED);
    for (const better of [worn.node, lv.node, this.desc.value_1.node]) cheer(better);
    burst(this.burst);
    this.cheerUp();
    game.audio?.play('equipUpgradeComplete');
    game.toast?.show('TID_UPGRADE_SUCCESS');
    deedDone();
  }
  /** Goes back to the screen from which the player has come. */
  override close() {
    super.close();
    if (typeof this.data === 'string') ViewMan.share().open({ view: this.data as PlainView });
  }
}
