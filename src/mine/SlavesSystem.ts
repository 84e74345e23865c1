import { changed } from '../core/changes';
import { alert } from '../core/popups/AlertDialog';
import { accountService } from '../core/service';
import { BasicConfig } from '../core/tables/BasicConfig';
import { type Id, isSame } from '../core/tables/Id';
import { amountOf, type ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne, outcome } from '../net/OneByOne';
import { ok } from '../net/operation';
import type { MineCounters, SlaveRecord, Talked } from '../net/operations/mine';
import type { Flag, OtherUserHero } from '../net/records';
import { reasonFor, tellRefusal } from '../net/refusal';
import { playerGems } from '../net/UserSystem';
import { PetMan } from '../pets/PetMan';
import { askForGems } from '../shop/askForGems';
import { openGems } from '../shop/products';
import { LAST_PIT, OPPONENTS, Talk, type TalkKind } from './rules';
import { sayWhy } from './sayWhy';

/** The goods of a pit. They can be fetched once `st` is set. */
interface SlaveLoot {
  pos: number;
  items: readonly ItemAmount[];
  st: Flag;
}

type Found = (opponents: readonly OtherUserHero[]) => void;

const NO_GOLD = 8;
const NOTHING: MineCounters = { cnum: 0, rnum: 0, inum: 0, fnum: 0, fatk: 0, gold: 0 };

const oreIn = (items: readonly ItemAmount[]) => amountOf(items, ItemId.Ore);
const priceOf = (key: 'friend_operate_price' | 'unlock_slave_pos', index: number) => {
  const config = BasicConfig.share();
  return config.contentBy(config.getData()[key])?.[index] ?? 0;
};

/** The player's mine: who digs in its pits, what they have dug, and what is left of the day's limits. */
export class SlavesSystem {
  static readonly share = accountService(() => new SlavesSystem());

  /** By pit, from the first one on. */
  private mCaughtSlaves: (SlaveRecord | undefined)[] = [];
  private mSlavesLoots: readonly SlaveLoot[] = [];
  /** Opponents to choose from, and how often others were drawn today. */
  private mSlaves: readonly OtherUserHero[] = [];
  private mRefreshTimes = 0;
  /** The next draw may cost something else than was told: an answer was lost, or a new day has begun. */
  private isInDoubt = false;
  private counters = NOTHING;
  private mUnlock3 = false;
  private readonly oneByOne = new OneByOne();

  /** Asks for the pits, then for the counters. `done` is always called, with whether the pits have come. */
  sysncContent(done: (ok: boolean) => void = () => {}) {
    const net = NetProtocol.share();
    net.friendSlave((_, info) => {
      if (!ok(info)) return done(false);
      net.friendSlaveInfo((_, counters) => {
        if (ok(counters)) this.counters = counters;
        changed(SlavesSystem);
        done(true);
      });
      this.mUnlock3 = !!info.p3;
      this.take(info.is);
    });
  }

  private take(diggers: readonly SlaveRecord[]) {
    this.mCaughtSlaves = [];
    for (const digger of diggers) {
      this.mCaughtSlaves[digger.pos - 1] = digger;
      if (digger.tp && digger.st) PetMan.share().deleteDigById(Number(digger.id));
    }
    this.mSlavesLoots = diggers.map(({ pos, pro, st }) => ({ pos, items: pro, st }));
    changed(SlavesSystem);
  }

  // The day's limits

  getCatchTimes() {
    return this.counters.cnum;
  }
  getRefreshTimes() {
    return this.mRefreshTimes;
  }
  /** Raids on castles that the player has begun. */
  getAttackTimes() {
    return this.counters.fatk;
  }
  interactTimes() {
    return this.counters.inum;
  }
  /** Ore that the mine has brought today. */
  collectedToday() {
    return this.counters.gold;
  }

  // Pits

  slaveAt(pos: number) {
    return this.mCaughtSlaves[pos - 1];
  }
  lootByIndex(pos: number) {
    return this.mSlavesLoots.find((loot) => loot.pos === pos);
  }
  isLocked(pos: number) {
    return pos === LAST_PIT && !this.mUnlock3;
  }
  unlockPrice() {
    return priceOf('unlock_slave_pos', 1);
  }

  /** The server has pushed new goods of a pit. */
  dropBySlaves(pos: number, items: readonly ItemAmount[], st: Flag) {
    this.mSlavesLoots = [...this.mSlavesLoots, { pos, items, st }];
    changed(SlavesSystem);
  }
  /** The shift in a pit is over. */
  notifyLoots(pos: number) {
    this.changeLoot(pos, { st: 1 });
  }
  private changeLoot(pos: number, news: Partial<SlaveLoot>) {
    const first = this.lootByIndex(pos);
    this.mSlavesLoots = this.mSlavesLoots.map((loot) => (loot === first ? { ...loot, ...news } : loot));
    changed(SlavesSystem);
  }

  /** Brings the goods of a pit home. `done` is not called while it is unknown whether they have come. */
  getSlaveDrop(pos: number, done: (ok: boolean) => void) {
    const call = NetProtocol.share().getSlaveDrop(pos, (_, reply) => {
      if (ok(reply)) {
        const first = this.lootByIndex(pos);
        this.mSlavesLoots = this.mSlavesLoots.filter((loot) => loot !== first);
        this.tellGold(reply.gold);
        changed(SlavesSystem);
      }
    });
    const areGone = () => !this.lootByIndex(pos)?.st;
    outcome(call, areGone, (isDone, isSure) => isSure && done(isDone));
    return call;
  }
  private tellGold(gold: number) {
    if (gold) this.counters = { ...this.counters, gold };
  }

  /** Buys the last pit. */
  unlock() {
    const order = () =>
      NetProtocol.share().unlockFriendSlave((_, reply) => {
        if (reply?.rs) sayWhy(reply.rs, reasonFor(reply.rs));
        if (!ok(reply)) return;
        this.mUnlock3 = true;
        changed(SlavesSystem);
      });
    const buy = () => {
      if (this.unlockPrice() > playerGems()) openGems();
      else this.oneByOne.ask(order);
      return true;
    };
    const buttons = [{ text: 'TID_CANCEL' }, { text: 'TID_CONFIRM', click: buy }] as const;
    const text = format('TID_SURE_OPEN', this.unlockPrice());
    this.oneByOne.ask(() => void alert({ text, buttons, close: true }));
  }

  // Talks with those who dig

  /** `done` is called with the change of the digger's ore. */
  interact(kind: TalkKind, pos: number, done: (oreChange: number) => void) {
    if (this.interactTimes() <= 0) return game.toast?.show('TID_HELP_LIMIT');
    const talk = () =>
      NetProtocol.share().friendSlaveInteract(kind, pos, (_, reply) => {
        if (reply?.rs === NO_GOLD) game.toast?.show('TID_LACK_GOLD');
        else tellRefusal(reply);
        if (ok(reply)) done(this.settle(kind, pos, reply));
      });
    // What it costs is certain only when the last one has been answered.
    this.oneByOne.ask(() =>
      kind === Talk.joke ? talk() : void this.judgeInteract(kind, () => this.oneByOne.ask(talk)),
    );
  }

  /** Asks the player first; when the talk costs gems, with its price. */
  private judgeInteract(kind: TalkKind, proceed: () => void) {
    if (kind === Talk.treat) return askForGems('TID_MOLEST_REWARD', priceOf('friend_operate_price', 1), proceed);
    if (!this.counters.fnum) return askForGems('TID_MOLEST_TIPS', priceOf('friend_operate_price', 0), proceed);
    const agree = () => {
      proceed();
      return true;
    };
    alert({ text: 'TID_MOLEST_TIPS_FREE', buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: agree }] });
  }

  private settle(kind: TalkKind, pos: number, told: Talked) {
    const { inum, fnum, gold, pro } = told;
    this.counters = { ...this.counters, inum, ...(kind === Talk.early && { fnum }) };
    this.tellGold(gold);
    const digger = told.pos ? this.slaveAt(told.pos) : undefined;
    const change = digger && oreIn(pro) ? oreIn(pro) - oreIn(digger.pro) : 0;
    if (digger) digger.pro = pro;
    if (told.pos) this.changeLoot(pos, { items: pro });
    if (kind === Talk.early) this.mCaughtSlaves[pos - 1] = undefined;
    changed(SlavesSystem);
    return change;
  }

  // Who comes next

  /** The three opponents; the server is asked when one is missing. Without an answer the list is empty. */
  getSlavesInfo(done: Found) {
    if (this.mSlaves.length >= OPPONENTS) done(this.mSlaves);
    else this.search(0, done);
  }
  /** Draws other opponents. */
  refresh(done: Found) {
    return this.search(1, done);
  }
  private search(anew: Flag, done: Found) {
    this.mSlaves = [];
    return NetProtocol.share().slaveSearch(anew, (reply) => {
      this.isInDoubt = !reply;
      if (ok(reply)) {
        this.mSlaves = reply.is;
        const { yn = this.mRefreshTimes } = reply;
        this.mRefreshTimes = anew ? yn || this.mRefreshTimes : yn;
      } else if (reply) sayWhy(reply.rs, 'TID_SLAVE_ERROR');
      done(this.mSlaves);
    });
  }
  /** Asks for all that may have changed unnoticed. */
  askAnew() {
    this.sysncContent();
    if (this.isInDoubt) this.search(0, () => changed(SlavesSystem));
  }
  /** Those who are known; none while they are asked for. */
  opponents() {
    return this.mSlaves;
  }
  deleteSlave(id: Id | undefined) {
    this.mSlaves = this.mSlaves.filter(({ suid }) => !isSame(suid, id));
  }
  /** A new day: others come, and whether draws are free again is for the server to say. */
  clearSlaves() {
    this.isInDoubt ||= this.mSlaves.length > 0;
    this.mSlaves = [];
  }

  /** Sends one of the player's pets into a pit, and tells whether it is there. */
  setPetSlave(pos: number, petId: number, power: number, done: (isThere: boolean) => void) {
    let refusal: number | undefined;
    const call = NetProtocol.share().slavePet(pos, petId, power, (reply) => {
      refusal = reply?.rs;
      if (ok(reply)) this.sysncContent();
    });
    const isThere = () => isSame(this.slaveAt(pos)?.id, petId);
    outcome(call, isThere, (isDone, isSure) => {
      if (!isDone && isSure) sayWhy(refusal, 'TID_SLAVE_PET_ERROR');
      done(isDone);
    });
  }
}
