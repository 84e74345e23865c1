import { Actions } from '../battle/Actions';
import { EffectSystem } from '../battle/EffectSystem';
import { type Id, isSame } from '../core/tables/Id';
import { amountOf, type ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { getFormatMS } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { cellsFor } from '../core/widgets/cells';
import { type ItemSlot, showItem, timesText } from '../core/widgets/showItem';
import { randomInt } from '../core/zorv';
import { type Animation, Component, Label, type Node, type TouchEvent } from '../engine';
import type { AnimationListener, Charactar, FigureAnimation } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { Claims, showReceived } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { SlaveRecord } from '../net/operations/mine';
import { loadDisplay } from '../pets/figure';
import { nameByPet } from '../pets/PetBase';
import { PetMan } from '../pets/PetMan';
import { inHand } from './loot';
import { shareDone, Talk, type TalkKind } from './rules';
import { SlavesSystem } from './SlavesSystem';

const FIGURE = 0.3;
/** The height of the ore in the cart. */
const EMPTY = 40;
const FULL = 118;
/** Seconds after a shift until the server is asked what has been dug since the mine was opened. */
const WEIGHED = 0.5;
/** On average one of so many strokes is followed by a rest. */
const REST = 6;

/** A pit of the mine: who digs there, the ore that he brings, and the menu to talk with him. */
export class MinePit extends Component implements AnimationListener {
  heap!: Node;
  cart!: Node;
  digger!: Node;
  tools!: { node: Node; pick: Animation[] };
  says!: { node: Node; name: Label; time: Label };
  loot!: { node: Node; item: ItemSlot[] };
  menu!: Node;
  lock!: { node: Node; price: Label };

  private readonly claims = new Claims();
  /** Who is shown there now. */
  private shown: { id: Id; isPet: boolean } | null = null;
  private figure: Charactar | null = null;
  /** Whether the player has seen the time run in this shift. */
  private isCounting = false;

  private get pos() {
    return this.node.tag;
  }
  private get system() {
    return SlavesSystem.share();
  }
  /** The digger; undefined when the shift is over. */
  private get occupant() {
    const loot = this.system.lootByIndex(this.pos);
    return loot?.st === 0 ? this.system.slaveAt(this.pos) : undefined;
  }

  /** Returns true when the pit is free for somebody new. */
  redraw() {
    const { pos, system, occupant } = this;
    const loot = system.lootByIndex(pos);
    const isLocked = system.isLocked(pos);
    this.lock.node.active = isLocked;
    this.lock.price.text = String(system.unlockPrice());
    this.cart.active = !isLocked;
    if (occupant) this.showDigger(occupant);
    else this.sendHome();
    this.openMenu(!!occupant && this.menu.active);
    this.loot.node.active = !!loot?.st;
    this.fillCart(loot?.st ? 1 : 0);
    if (loot?.st) this.showLoot(loot.items);
    return !occupant && !loot?.st && !isLocked;
  }

  private showLoot(items: readonly ItemAmount[]) {
    const goods = inHand(items);
    const slots = cellsFor(this.loot.item, goods.length, 'item');
    for (const [index, slot] of slots.entries()) showItem(slot, goods[index]!, timesText);
  }

  /** The ore rises behind the cart's front. */
  private fillCart(share: number) {
    this.heap.active = share > 0;
    this.heap.y = EMPTY + (FULL - EMPTY) * share;
  }

  // Who digs

  private showDigger({ id, tp, na }: SlaveRecord) {
    const isPet = !!tp;
    if (this.shown && isSame(this.shown.id, id) && this.shown.isPet === isPet) return;
    this.sendHome();
    const shown = { id, isPet };
    this.shown = shown;
    this.says.name.text = isPet ? get(nameByPet(Number(id))) : (na ?? '');
    const isAlive = () => this.valid && this.shown === shown;
    if (isPet) {
      loadDisplay(Number(id), this.digger, 1, isAlive);
      this.letToolsWork();
      return;
    }
    NetProtocol.share().otherUser(id, (_, reply) => {
      if (!ok(reply) || !isAlive()) return;
      const figure = SpineCreator.share().createHeroByData(reply.ho, this.digger, reply, true);
      this.figure = figure;
      figure.node.scale = FIGURE;
      figure.doAnimate(Actions.dig);
      figure.addAnimationListeners(this);
    });
  }

  private letToolsWork() {
    this.tools.node.active = true;
    for (const [index, pick] of this.tools.pick.entries()) {
      this.scheduleOnce(() => pick.play('petMining'), 0.5 * index + 0.1);
    }
  }

  private sendHome() {
    this.shown = null;
    this.menu.active = this.tools.node.active = false;
    this.figure?.removeAnimationListener(this);
    SpineCreator.share().freeHero(this.figure);
    this.figure = null;
    this.digger.destroyAllChildren();
  }
  override onDisable() {
    this.sendHome();
  }

  onCharactarAnimation(event: FigureAnimation, figure: Charactar) {
    if (event.type === 'event') {
      if (event.eventData === 'hit') this.showFind(figure);
      return;
    }
    const rests = event.animation !== Actions.digIdle && randomInt(1, REST + 1) === 1;
    figure.doAnimate(rests ? Actions.digIdle : Actions.dig);
  }

  /** Ore leaps out of the rock at a stroke. */
  private showFind(figure: Charactar) {
    const effects = EffectSystem.share();
    const find = effects.allocSfx(figure.hangNodeByName('shadow'), figure.position(), 40, 13);
    effects.setSfxPosition(find, { x: 200, y: 20 });
    const label = find.source?.node.getComponent(Label);
    if (label) label.text = '+1';
  }

  /** Shows the time that is left. Returns true when the shift has ended just now. */
  count() {
    const { occupant } = this;
    if (!occupant) return false;
    const left = occupant.et - Network.time();
    const wasCounting = this.isCounting;
    this.isCounting = left > 0;
    if (left > 0) {
      this.says.time.text = format('TID_REMAINDER_1', getFormatMS(left), amountOf(inHand(occupant.pro), ItemId.Ore));
      this.fillCart(shareDone(occupant.et, Network.time()));
      return false;
    }
    if (occupant.tp) PetMan.share().deleteDigById(Number(occupant.id));
    this.system.notifyLoots(this.pos);
    if (wasCounting) this.scheduleOnce(() => this.system.sysncContent(), WEIGHED);
    return true;
  }

  // Talking with him

  private openMenu(isOpen: boolean) {
    this.menu.active = isOpen;
    this.says.node.active = !isOpen && !!this.occupant;
  }
  toggleMenu() {
    if (this.shown) this.openMenu(!this.menu.active);
  }

  interact(_: TouchEvent, kind: TalkKind) {
    const digger = this.occupant;
    this.system.interact(kind, this.pos, (oreChange) => {
      game.toast?.show(`TID_INTERACT_RESULT_${kind + 1}_${caseOf(kind, oreChange)}`);
      if (this.valid) this.openMenu(false);
      if (kind === Talk.early) {
        if (digger?.tp) PetMan.share().deleteDigById(Number(digger.id));
        this.system.notifyLoots(this.pos);
      }
    });
  }

  getSlaveDrop() {
    const loot = this.system.lootByIndex(this.pos);
    if (!loot?.st) return;
    const items = inHand(loot.items);
    const brought = (isDone: boolean) => (isDone ? showReceived(items) : game.toast?.show('TID_SLAVE_GET_FAIL'));
    this.claims.ask(items, () => this.system.getSlaveDrop(this.pos, brought));
  }

  unlock() {
    this.system.unlock();
  }
}

/** The number of the text that tells the outcome of a talk. */
function caseOf(kind: TalkKind, oreChange: number) {
  if (kind === Talk.early) return 1;
  if (kind === Talk.treat) return oreChange > 0 ? 2 : 1;
  return 2 + Math.sign(oreChange);
}
