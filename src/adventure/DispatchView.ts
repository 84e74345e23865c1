/*
 * Keeps the team as a list of typed places, of which one is selected, and offers candidates for
 * the selected place's kind. A tap on a candidate replaces the staff, then select moves on to the
 * next free place, redraws slots and totals, and either refills the list or shows another one. The
 * order matters: staff must be up to date before select, since everything drawn is derived from
 * staff and selected. The done button sends the filled places to the server, and the popup closes
 * only on a good reply.
 */
import { isNewcomer } from '../core/room';
import { iconByQuality } from '../core/tables/DataCenter';
import { type Id, isSame } from '../core/tables/Id';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { Sundry } from '../core/tables/Sundry';
import { format, get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { cheer } from '../core/widgets/burst';
import type { ListView } from '../core/widgets/ListView';
import { awaitPicture, bindNodeLongTouchEvent, loadSpriteFrameAtlas } from '../core/zorv';
import type { Button, Label, Node, TouchEvent } from '../engine';
import type { BackpackItemCell } from '../equipment/BackpackItemCell';
import type { BagRow } from '../equipment/BagRow';
import { host } from '../host/host';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
import type { DispatchSlot } from '../net/operations/adventure';
import type { FriendRecord } from '../net/operations/friends';
import { tellRefusal } from '../net/refusal';
import { loadDisplay } from '../pets/figure';
import type { AdventurePlace } from './AdventurePlace';
import { AdventureSystem } from './AdventureSystem';
import { type AdventureTaskRow, Companion } from './AdventureTask';
import { friendsAtHome, goodsFor, markerOf, petsFor, toldStrength } from './candidates';
import type { DispatchLine, FriendLine } from './lines';
import { chanceOf, durationOf, taskBy } from './rules';
import { showCompanion } from './showCompanion';
import { idsOf, isStaffed, nextFree, percent, placeOf, put, type Staff, staffFor } from './staff';

const GUIDE = 33;
const COLUMNS = 5;
/** Milliseconds in which a second tap on the same button is a double tap, and does not undo the first one. */
const DOUBLE_TAP = 1000;
/** Seconds until a held item explains itself. */
const HOLD = 0.3;
/** What the food that a field asks for adds. */
const BONUS = percent(Sundry.advRandomItemIncr.value);

/**
 * The parts of one team place, as the layout's slot pattern names them. adds shows what the
 * companion in it contributes.
 */
interface Slot {
  node: Node;
  quality: Node;
  icon: Node;
  empty: Label;
  select: Node;
  adds: Label;
}

const { Item: Thing, GroundPet, Friend, FlyingPet } = Companion;

/** Chooses the team for an adventure, and shows its cost, its chance and what the team adds. */
export class DispatchView extends Popup<{ id: number; disId: number }> {
  place!: AdventurePlace;
  task!: Label;
  gs0!: Slot;
  gs1!: Slot;
  item!: Slot;
  labelSuccess!: Label;
  labelPlus!: Label;
  guide!: Node;
  /** What the field asks for. */
  wish!: { node: Node; words: Label };
  scro!: ListView;
  pets!: DispatchLine;
  friends!: FriendLine;
  bag!: BagRow;
  nobody!: { node: Node; text: Label };
  vit!: Label;
  takes!: Label;
  btnDone!: Button;

  private readonly adventures = AdventureSystem.share();
  private readonly oneByOne = new OneByOne();
  private staff: Staff = [];
  /**
   * An index into both staff and slots, which must therefore keep the same order.
   */
  private selected = 0;
  /**
   * The friends in the order of the rows. A friend's button carries only its index here, so this
   * must change together with the list.
   */
  private friendsShown: readonly FriendRecord[] = [];
  private tapped: { id: Id; at: number } = { id: 0, at: 0 };

  /**
   * The cast assumes that disId names an existing task; onLoad reads its fields at once.
   */
  private get row() {
    return taskBy(this.data.disId) as AdventureTaskRow;
  }
  /** Whom the list offers. */
  private get kind() {
    return this.staff[this.selected]!.tp;
  }
  /**
   * 0 stands for a field that asks for nothing, which keeps the wish hidden.
   */
  private get food() {
    return this.adventures.getSpecialFood(this.data.id) ?? 0;
  }
  /** The nodes of the places, in the order of the staff. */
  private get slots() {
    // With two places gs1 is skipped, so index 1 is then the thing's slot and not the second
    // pet's.
    return this.staff.length > 2 ? [this.gs0, this.gs1, this.item] : [this.gs0, this.item];
  }

  override onLoad() {
    const { id } = this.data;
    const { row } = this;
    const { na = 0 } = this.adventures.getAdvData(id) ?? {};
    // Has to come before redraw and showList, as kind and slots read it.
    this.staff = staffFor(row);
    this.task.text = `${format('TID_ADVENTURE_LV', row.lv)} ${format(`TID_ADVENTURE_TYPE_${row.tp}`, get(`TID_ADVENTURE_TARGET_${na}`))}`;
    this.vit.text = `x${row.vit}`;
    this.takes.text = downFormat(durationOf(id, row, isNewcomer()));
    this.gs1.node.active = this.staff.length > 2;
    // With a single pet its place and that for the thing still stand side by side.
    if (!this.gs1.node.active) this.item.node.x = this.gs1.node.x;
    loadDisplay(GUIDE, this.guide, 0.7, () => this.awake);
    this.redraw();
    this.showList();
    // Friends who are on an adventure are left out once the server has named them.
    this.adventures.getAdvFriends(() => this.awake && this.kind === Friend && this.showList());
  }

  // What is shown

  private redraw() {
    const { staff, slots, row } = this;
    for (const [index, slot] of slots.entries()) this.drawSlot(slot, staff[index]!, index === this.selected);
    // Filters by type and not by id, so places that are still empty are passed on and counted too.
    const who = staff.filter(({ tp }) => tp !== Thing);
    this.place.show(row.tp, who, who.length, 'idle');
    this.labelSuccess.text = format('TID_DISPATCH_REFRESH_ADD', percent(this.success));
    this.btnDone.interactable = isStaffed(staff);
    this.labelPlus.text = format('TID_DISPATCH_REFRESH_ADD', percent(this.reward));
  }

  private drawSlot(slot: Slot, { tp, id }: Staff[number], isSelected: boolean) {
    slot.select.active = isSelected;
    // Without an id showCompanion is not called at all; with one, its result decides whether the
    // icon is visible.
    slot.icon.active = !!id && showCompanion(slot, { tp, id });
    // A place that was just emptied gets the plain frame back, or it could keep the one of the
    // companion that left.
    if (!id) loadSpriteFrameAtlas('texture/texture2', iconByQuality(), awaitPicture(slot.quality));
    slot.empty.text = id ? '' : get(`TID_DIS_TYPE_${tp}`);
    // A thing is told by its part in the reward, pets and friends by their part in the success.
    // What a pet adds to the reward shows in its row and in the total, not here.
    const adds = tp === Thing ? this.extraOf(tp, id) : this.successOf(tp, id);
    slot.adds.text = id ? `+${format('TID_DISPATCH_REFRESH_ADD', percent(adds))}` : '';
  }

  /**
   * The second argument tells whose ids these are: 1 for friends, 0 for pets. extraOf has its own
   * coding, with 0 for things and 1 for the rest.
   */
  private successOf(tp: Companion, id: Id) {
    return this.adventures.getSuccessOdds([id], tp === Friend ? 1 : 0, this.data.id);
  }
  private extraOf(tp: Companion, id: Id) {
    return this.adventures.getDropOdds([id], tp === Thing ? 0 : 1, this.data.id);
  }

  /**
   * Pets and friends need separate calls, since one call takes ids of one sort only; chanceOf
   * joins the two results. Things have no part in it.
   */
  private get success() {
    const { adventures, staff, data } = this;
    const pets = adventures.getSuccessOdds(idsOf(staff, GroundPet, FlyingPet), 0, data.id);
    return chanceOf(pets, adventures.getSuccessOdds(idsOf(staff, Friend), 1, data.id));
  }
  /**
   * Starts at 1, the reward without extras: things worth 0.2 and pets worth 0.1 give 1.3. Friends
   * are left out.
   */
  private get reward() {
    const { adventures, staff, data } = this;
    const things = adventures.getDropOdds(idsOf(staff, Thing), 0, data.id);
    return 1 + things + adventures.getDropOdds(idsOf(staff, GroundPet, FlyingPet), 1);
  }

  // Whom to choose from

  private showList() {
    const { kind } = this;
    const isEmpty = kind === Thing ? this.showBag() : kind === Friend ? this.showFriends() : this.showPets();
    // Only for things, only if the field asks for one, and not above an empty list, where the
    // nobody text shows instead.
    this.wish.node.active = kind === Thing && !!this.food && !isEmpty;
    this.wish.words.text = format('TID_DISPATCH_SPECIAL_INFO', get(`TID_ITEM_${this.food}`), BONUS);
    this.nobody.node.active = isEmpty;
    this.nobody.text.text = get(
      { [Thing]: 'TID_DISPATCH_NO_ITEM', [Friend]: 'TID_DISPATCH_NO_FRIEND' }[kind as 0 | 2] ?? 'TID_NO_PET',
    );
  }

  /**
   * Measures a candidate alone, whatever the rest of the team is. extra is a fixed 0 for friends,
   * in line with reward.
   */
  private worthOf(tp: Companion, id: Id) {
    const isChosen = placeOf(this.staff, tp, id) >= 0;
    return { success: this.successOf(tp, id), extra: tp === Friend ? 0 : this.extraOf(tp, id), isChosen };
  }

  private showPets() {
    const { kind } = this;
    const pets = petsFor(kind);
    this.scro.show(pets, this.pets, (line, pet, index) => {
      line.node.name = `list${index}`;
      line.offer(pet, this.worthOf(kind, pet.id), markerOf(pet.id));
    });
    return !pets.length;
  }

  private showFriends() {
    const friends = friendsAtHome();
    this.friendsShown = friends;
    this.scro.show(friends, this.friends, (line, friend, index) => {
      line.node.name = String(index);
      line.btnSelect.btn.tag = index;
      line.offer(friend, this.worthOf(Friend, friend.fuid));
    });
    return !friends.length;
  }

  private showBag() {
    // The thing's place is the last in the staff. An empty one gives 0, so no stock is reduced by
    // the taken one.
    const goods = goodsFor(this.food, Number(this.staff.at(-1)!.id));
    // Each row is represented by the index of its first thing: 12 things in 5 columns give 3 rows
    // that start at 0, 5 and 10. In the last row only two cells find a thing.
    const rows = Array.from({ length: Math.ceil(goods.length / COLUMNS) }, (_, i) => i * COLUMNS);
    this.scro.show(rows, this.bag, (row, first, index) => {
      row.node.name = String(index);
      for (const [column, cell] of row.item.entries()) this.fillCell(cell, goods[first + column]);
    });
    return !goods.length;
  }

  private fillCell(cell: BackpackItemCell, good?: ItemAmount) {
    // Cells past the end of the goods are hidden, and must be shown again when a row is reused for
    // a full line.
    cell.node.active = !!good;
    if (!good) return;
    cell.node.tag = good.id;
    // Marks the thing that the field asks for, not the one that was taken.
    cell.setItem(good.id, good.nm, { selected: good.id === this.food });
    const explain = () => ViewMan.share().showTipsView(good.id, cell.node);
    bindNodeLongTouchEvent(cell.node, () => this.take(good.id), null, null, null, null, explain, HOLD);
  }

  // What the player does

  /** Chooses a place, and lists who can fill it. */
  onCilckTag({ currentTarget }: TouchEvent) {
    this.select(this.slots.findIndex(({ node }) => node === currentTarget));
  }

  private select(at: number) {
    // Read before selected changes, because kind depends on it. If the kind stays the same, a
    // refill is enough to update the marks of who is chosen.
    const { kind } = this;
    this.selected = at;
    this.redraw();
    if (this.kind !== kind) this.showList();
    else this.scro.refill();
  }

  /** Adds a pet or a friend to the team, or takes them out again. */
  choose({ currentTarget }: TouchEvent) {
    const { tag } = currentTarget;
    // For friends the tag is the row's index, for pets it is the id itself.
    const id = this.kind === Friend ? this.friendsShown[tag]!.fuid : tag;
    const now = host.now();
    // An ignored tap does not renew the time: after a tap at 0 ms, one at 600 is dropped, but one
    // at 1100 counts and takes the companion out again.
    if (isSame(id, this.tapped.id) && now - this.tapped.at < DOUBLE_TAP) return;
    this.tapped = { id, at: now };
    const at = placeOf(this.staff, this.kind, id);
    // A new companion goes to the selected place and replaces whoever is there. One already in the
    // team is removed from its own place, which need not be the selected one.
    this.staff = at < 0 ? put(this.staff, this.selected, id) : put(this.staff, at, 0);
    // Must come before select, which may move selected to another place.
    if (at < 0) cheer(this.slots[this.selected]!.node);
    this.select(nextFree(this.staff, this.selected));
  }

  private take(id: number) {
    // Unlike in choose, a second tap does not take the thing out; it can only be replaced by
    // another.
    if (placeOf(this.staff, Thing, id) >= 0) return;
    if (id === this.food) game.toast?.show(format('TID_DISPATCH_SPECIAL', BONUS));
    this.staff = put(this.staff, this.staff.length - 1, id);
    cheer(this.item.node);
    this.select(nextFree(this.staff, this.selected));
    // The refill in select would still use the old goods. They are gathered anew because the taken
    // thing counts one less and the replaced one is back.
    if (this.kind === Thing) this.showList();
  }

  onBtnDisClick() {
    if (!isStaffed(this.staff)) return game.toast?.show('TID_DISPATCH_CANNOT_DONE');
    // Empty places are left out, so the server gets only real companions, each with its type.
    const gs = this.staff
      .filter(({ id }) => id)
      .map(({ tp, id }): DispatchSlot => ({ tp, id, ft: toldStrength(tp, id) }));
    this.oneByOne.ask(() => {
      const request = this.adventures.advenBegin(this.data.id, gs, (reply) => {
        tellRefusal(reply);
        if (ok(reply)) this.close();
      });
      // holdBusy is called as soon as the request exists, and what it returns is handed to ended.
      // A refused request leaves the popup open with its team.
      request.ended(holdBusy());
      return request;
    });
  }
}
