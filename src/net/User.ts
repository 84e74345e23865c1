import { changed } from '../core/changes';
import { service } from '../core/service';
import { Item } from '../core/tables/Item';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { levelRow } from '../core/tables/Level';
import { Sundry } from '../core/tables/Sundry';
import type { UserBlock, UserField } from '../core/tables/User_base';
import { game } from '../core/views/game';
import { type Bag, hasRoomFor, keptInBag, kindsIn } from './bag';
import type { CastleRecord } from './operations/stage';
import type { RefinedItem } from './records';

type Counts = Record<number, number>;

/** A map without a prototype, so that keys from the server can be anything. */
const emptyMap = <T>(): Record<string, T> => Object.create(null);

/** Items of this group are never marked as new. */
const NEVER_NEW = 12;

/**
 * What the client knows of the player: the fields as the server sends them, the bag, and the idle stage. Each change is
 * told by `changed(User)`.
 */
export class User {
  private readonly mData = emptyMap<unknown>();
  /** Item ids with their counts; absent until the server has sent the bag. */
  mItems?: Counts;
  mNewItems: Record<number, true> = emptyMap();
  readonly mTravelItems: Counts = emptyMap();
  private readonly mRefinedItems: Counts = emptyMap();
  private mHangingTime = 0;
  private mQuickedTimes = 0;
  private mMiniAddState = 0;
  private mCastles: CastleRecord[] | null = null;
  private mIsEntered = false;

  constructor(content: UserBlock) {
    this.sysncContent(content);
  }

  // Fields

  sysncContent(content?: UserBlock) {
    if (content) Object.assign(this.mData, content);
    changed(User);
  }
  /** The field's default when the record has none or an empty one. */
  contentBy<T>(field: UserField<T>): T {
    return (this.mData[field.key] as T) || field.def;
  }
  setContentBy<T>(field: UserField<T>, value: T) {
    this.mData[field.key] = value;
    changed(User);
  }

  /** Experience to the next level. */
  maxExp() {
    return levelRow(this.contentBy(game.User_base.castle_level)).exp;
  }

  /** Returns whether the address is a new one, which the server then has to be told. */
  updateAvatarUrl(address: string) {
    const isNew = this.contentBy(game.User_base.avatar_url) !== address;
    if (isNew) this.setContentBy(game.User_base.avatar_url, address);
    return isNew;
  }

  // The bag

  /** The first list is the whole bag; later ones hold new counts, and what has grown is marked as new. */
  sysncItems(items?: readonly ItemAmount[]) {
    if (!items) return;
    const before = this.mItems;
    this.mItems ??= emptyMap<number>();
    for (const { id, nm } of items) {
      if (before) this.mark(id, nm);
      this.mItems[id] = nm;
    }
    changed(User);
  }

  private mark(id: number, count: number) {
    if (count <= 0) delete this.mNewItems[id];
    else if (count > this.numByItem(id) && keptInBag(id, Item.rows) && Item.rows[id]?.bag !== NEVER_NEW)
      this.mNewItems[id] = true;
  }

  /** The count of an item, or the player's gold, for which some things are exchanged. */
  numByItem(id: number) {
    return id === ItemId.Gold ? this.contentBy(game.User_base.gold) : (this.mItems?.[id] ?? 0);
  }

  newItems() {
    return this.mNewItems;
  }
  /** Removes the mark of a new item, and returns whether it had one. */
  newItemsByBadge(id: number) {
    const marked = !!this.mNewItems[id];
    delete this.mNewItems[id];
    if (marked) changed(User);
    return marked;
  }

  sysncTravelItems(items?: readonly ItemAmount[]) {
    for (const { id, nm } of items ?? []) this.mTravelItems[id] = nm;
    changed(User);
  }

  /** The refining experience of each refined piece. */
  get refinedItems(): Readonly<Counts> {
    return this.mRefinedItems;
  }
  sysncRefinedItems(pieces: readonly RefinedItem[], gone: readonly number[]) {
    for (const { id, ep } of pieces) this.mRefinedItems[id] = ep;
    for (const id of gone) delete this.mRefinedItems[id];
    changed(User);
  }

  /** Whether there is room for rewards; the player is told when there is not. */
  bagState(rewards: readonly ItemAmount[]) {
    const stamina = rewards.reduce((sum, { id, nm }) => sum + (id === ItemId.Stamina ? nm : 0), 0);
    const { maxVit } = levelRow(this.contentBy(game.User_base.castle_level));
    if (stamina && stamina + this.contentBy(game.User_base.vit) > maxVit) {
      game.toast?.show('TID_VIT_HAS_MAX');
      return false;
    }
    const kinds = rewards.map(({ id }) => id).filter((id) => id !== ItemId.Stamina);
    if (hasRoomFor(kinds, this.bag, Item.rows)) return true;
    game.toast?.show('TID_GOODS_HAS_MAX');
    return false;
  }
  bagFull() {
    return kindsIn(this.bag, Item.rows) > 0.9 * Sundry.knapsackMax.value;
  }
  private get bag(): Bag {
    return { items: this.mItems ?? {}, refined: this.refinedItems };
  }

  // The world

  /** The time since which the player idles on the current stage. */
  get hangingTime() {
    return this.mHangingTime;
  }
  set hangingTime(time: number) {
    this.mHangingTime = time;
    changed(User);
  }
  /** Quick battles today. */
  get quickedTimes() {
    return this.mQuickedTimes;
  }
  set quickedTimes(times: number) {
    this.mQuickedTimes = times;
    changed(User);
  }
  /** The reward for adding the game to the host's mini programs: 1 claimable, 2 claimed. */
  get miniAddState() {
    return this.mMiniAddState;
  }
  set miniAddState(state: number) {
    this.mMiniAddState = state;
    changed(User);
  }

  get castlesInformation(): readonly CastleRecord[] | null {
    return this.mCastles;
  }
  set castlesInformation(castles: CastleRecord[] | null) {
    for (const castle of castles ?? []) castle.lv = Math.max(1, castle.lv);
    this.mCastles = castles;
    changed(User);
  }

  /** Whether the player has entered the world; a call with true sets that. */
  isEntered(entered = false) {
    this.mIsEntered ||= entered;
    return this.mIsEntered;
  }
}

const kept = service(() => ({ user: null as User | null }));

/** Features read it through `UserSystem`. */
export const hostUser = () => kept().user;
export function setHostUser(user: User | null) {
  kept().user = user;
}
