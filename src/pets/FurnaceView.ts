import { follow } from '../core/changes';
import { iconByItem } from '../core/tables/DataCenter';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { burst } from '../core/widgets/burst';
import { INK } from '../core/widgets/inks';
import type { Strip } from '../core/widgets/Strip';
import { type ItemSlot, showItem, timesText } from '../core/widgets/showItem';
import { Utils } from '../core/zorv/Utils';
import { Animation, Component, type EditBox, type Label, type Node, type TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { PetItemsExchange } from './PetItemsExchange';

const FAINT = 70;

/** Something that can go into the furnace. */
export class FurnaceSource extends Component {
  slot!: ItemSlot;
  name!: Label;
  select!: Node;
}

/** One of the things that can come of it. */
interface Plan {
  node: Node;
  select: Node;
  slot: ItemSlot;
  name: Label;
  can: Node;
  no: Node;
}

const held = (id: number) => UserSystem.share().hostUser()?.numByItem(id) ?? 0;

/** Changes what is left of pets and what raises them into one another. */
export class FurnaceView extends Screen {
  top!: Strip;
  templete!: FurnaceSource;
  selected!: { slot: ItemSlot; name: Label; need: Label };
  option!: Plan[];
  num!: EditBox;
  effect!: { node: Node; in: Node; out: Node };
  burst!: Node;

  private readonly sources = Object.values(PetItemsExchange);
  private readonly oneByOne = new OneByOne();
  private source = this.sources[0]!;
  /** The chosen one of the things that can be made of it, from 0. */
  private plan = 0;
  private times = 1;
  /** An exchange is under way, or is being shown. */
  private working = false;

  /** What the chosen plan takes for each time, and what it brings. */
  private get chosen() {
    return { cost: this.source.num[this.plan]!, made: this.source.items[this.plan]! };
  }

  private canPay(times: number) {
    return held(this.source.id) >= this.chosen.cost * times;
  }

  override onLoad() {
    this.top.scrollview.show(this.sources, this.templete, ({ node, slot, name, select }, { id }) => {
      node.tag = id;
      showItem(slot, { id, nm: held(id) }, timesText);
      name.text = get(`TID_ITEM_${id}`);
      select.active = id === this.source.id;
    });
    this.setTimes(1);
    follow(this, [User], () => this.working || this.redraw());
  }

  // What is shown

  private redraw() {
    this.showPlans();
    this.top.scrollview.refill();
    const { id } = this.source;
    showItem(this.selected.slot, { id });
    this.selected.name.text = get(`TID_ITEM_${id}`);
  }

  private setTimes(times: number) {
    this.times = times;
    this.num.text = String(times);
    this.showPlans();
  }

  private showPlans() {
    const { source, times, selected } = this;
    const stock = held(source.id);
    for (const [index, { select, slot, name, can, no }] of this.option.entries()) {
      const isChosen = index === this.plan;
      const { id, nm } = source.items[index]!;
      const count = isChosen ? times : 1;
      const enough = stock >= source.num[index]! * count;
      showItem(slot, { id, nm: nm * count });
      name.text = get(`TID_ITEM_${id}`);
      slot.icon.opacity = enough ? 255 : FAINT;
      select.active = isChosen;
      can.active = enough;
      no.active = !enough;
    }
    const needed = this.chosen.cost * times;
    selected.need.text = `${stock}/${needed}`;
    selected.need.node.color = stock >= needed ? INK.plain : INK.bad;
  }

  // What the player does

  choose({ currentTarget }: TouchEvent) {
    if (this.working) return;
    this.source = PetItemsExchange[currentTarget.tag] ?? this.source;
    this.setTimes(1);
    this.redraw();
  }

  choosePlan(_: TouchEvent, plan: number) {
    if (this.working) return;
    if (held(this.source.id) < this.source.num[plan]!) return game.toast?.show('TID_FURNACE_NO_ENOUGH');
    this.plan = plan;
    this.setTimes(1);
  }

  count(_: TouchEvent, by: number) {
    if (this.working) return;
    const times = this.times + by;
    if (times < 1) return game.toast?.show('TID_PET_CALL_BUY_MIN');
    if (by > 0 && !this.canPay(times)) return game.toast?.show('TID_FURNACE_MAX');
    this.setTimes(times);
  }

  explain({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(this.source.id, currentTarget);
  }

  help() {
    ViewMan.share().pushView('HelpView', { title: 'TID_FURNACE_DESC', text: 'TID_FURNACE_TEXT' });
  }

  /** The number that has been typed counts. */
  convert() {
    if (this.working) return;
    const { text } = this.num;
    const typed = Number.parseInt(text, 10);
    this.times = Math.max(0, typed || 0);
    if (!text) return game.toast?.show('TID_FURNACE_NO_IN');
    if (!this.times) return game.toast?.show('TID_FURNACE_LESS');
    const { source, plan, times } = this;
    const { cost, made } = this.chosen;
    if (held(source.id) < cost * times) return game.toast?.show('TID_FURNACE_NO_ENOUGH');
    this.oneByOne.ask(() => {
      this.working = true;
      const request = NetProtocol.share().petExchange(String(source.id), plan, times);
      request.ended((ok) => {
        if (ok && this.awake) this.burn(plan, { id: made.id, nm: made.nm * times });
        else this.working = false;
      });
      return request;
    });
  }

  private burn(plan: number, made: { id: number; nm: number }) {
    const { node, in: goesIn, out } = this.effect;
    Utils.share().changeTextureByImage(goesIn, iconByItem(this.source.id));
    Utils.share().changeTextureByImage(out, iconByItem(made.id));
    node.active = true;
    game.audio?.play('fireing');
    node.getComponent(Animation)?.play(`FurnaceView_${plan + 1}`, {
      onEnd: (finished) => {
        this.working = false;
        if (!finished) return;
        ViewMan.share().pushView('RewardItemView', { items: [made] });
        node.active = false;
        burst(this.burst);
        this.setTimes(1);
        this.redraw();
      },
    });
  }
}
declare module '../core/views/ViewMan' {
  interface Views {
    FurnaceView: undefined;
  }
}
