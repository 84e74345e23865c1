import { changed } from '../core/changes';
import { Patience } from '../core/Patience';
import { accountService } from '../core/service';
import { BasicConfig } from '../core/tables/BasicConfig';
import { ActColId, ActvityId } from '../core/tables/Enum';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { DAY, dayStart, MINUTE } from '../core/time';
import { host } from '../host/host';
import { Claims, showReceived } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import type { Call } from '../net/operation';
import { ok } from '../net/operation';
import type { ActivityRecord, PiggyBank } from '../net/operations/events';
import type { Pushes } from '../net/pushes';
import { playerLevel, UserSystem } from '../net/UserSystem';
import { OpenOrders } from '../platform/OpenOrders';
import { Cards, cardBy } from '../shop/cards';
import { ProductKind } from '../shop/GemStore';
import { cardHere } from '../shop/products';
import { tellNoGift } from './refusals';
import {
  CARD_ACTIVITIES,
  countOpen,
  EXCHANGES,
  isOffer,
  isOpen,
  isRunning,
  isUsedUp,
  isWelfare,
  type Means,
  ONLINE_GIFT,
  SlotState,
} from './rules';

const { DailyGift, PingBank } = ActvityId;
/** The places of the cards' ends in the server's list. */
const ENDS = [0, 1, 3];
/** The first and the longest pause before something is asked again. */
const SOON = 3000;
const LATE = 10 * MINUTE;
const Platform = { ios: 1, android: 2 } as const;

/** The timed activities of the server: what runs, what can be claimed there, and the cards and savings beside them. */
export class ActivitySystem {
  static readonly share = accountService(() => new ActivitySystem());

  private mShowData: readonly ActivityRecord[] = [];
  /** The server has told what runs. */
  isKnown = false;
  private readonly cardEnds = new Map<number, number>();
  private piggyBank: PiggyBank | null = null;
  /** How many openings the player has paid for, as far as is known here. */
  private paidOpenings = 0;
  private readonly claims = new Claims();
  /** The day for which the gift for the time online was last asked for. */
  private begun = 0;
  /** After a refusal that gift is asked for again at this time, and each time after a longer pause. */
  private again = 0;
  private readonly patience = new Patience(SOON, LATE);

  // What runs

  /** Asks for all that runs. Calls back in any case, also after a failure. */
  getActInfo(done?: () => void) {
    const request = NetProtocol.share().getActivityInfo((reply) => {
      this.mShowData = reply.is.filter((record) => record.op && isRunning(record, Network.time()));
      this.isKnown = true;
      for (const [index, { activity }] of Cards.entries()) {
        const end = reply.dt[ENDS[index]!];
        if (end) this.cardEnds.set(activity, end);
      }
      changed(ActivitySystem);
    });
    request.ended((answered) => {
      const pause = this.patience.after(answered);
      if (!answered) {
        this.begun = 0;
        this.again = Network.time() + pause;
      }
      done?.();
    });
  }

  /** The special offers that this store has, or the welfare, as they are shown one beside the other. */
  offers() {
    const isSold = ({ id }: ActivityRecord) => !CARD_ACTIVITIES.includes(id) || !!cardHere(id) || this.cardEnd(id) > 0;
    return this.running(isOffer)
      .filter(isSold)
      .sort((a, b) => b.sort - a.sort || b.ed - a.ed);
  }
  welfare() {
    const isNeeded = ({ id }: ActivityRecord) => id !== ActColId.Recycling || this.checkValue(id) > 0;
    return this.running(isWelfare)
      .filter(isNeeded)
      .sort((a, b) => b.sort - a.sort);
  }
  private running(isMeant: (id: number) => boolean) {
    return this.mShowData.filter((record) => isMeant(record.id) && this.isThere(record));
  }

  getActData(id: number) {
    return this.mShowData.find((record) => record.id === id && this.isThere(record)) ?? null;
  }

  /** On this device, and not all claimed yet. */
  private isThere(record: ActivityRecord) {
    const { os } = host.facts;
    const isHere = !record.plat || (os !== 'other' && Platform[os] === record.plat);
    return isHere && (!isOffer(record.id) || this.mayPay()) && !isUsedUp(record);
  }

  /** On iPhones in WeChat payments wait for a level that the server names. */
  mayPay() {
    const { platform, os } = host.facts;
    return platform !== 'wechat' || os !== 'ios' || this.checkIosValid();
  }
  private checkIosValid() {
    const config = BasicConfig.share();
    const [level = ''] = (config.contentBy(config.getData().sdm_prams) ?? '').split('|');
    const reached = playerLevel();
    return reached >= Number.parseInt(level, 10);
  }

  // What waits to be claimed

  private means(): Means {
    const user = UserSystem.share().hostUser();
    return {
      now: Network.time(),
      numByItem: (id) => user?.numByItem(id) ?? 0,
      cardEnd: (id) => this.cardEnd(id),
    };
  }
  isOpen(record: ActivityRecord, slot: number) {
    return isOpen(record, slot, this.means());
  }

  /** How many rewards of an activity can be claimed now. */
  checkValue(id: number) {
    const record = this.getActData(id);
    if (!record) return 0;
    if (id !== PingBank) return countOpen(record, this.means());
    const { cl = 0, nm = 0, gd = 0 } = this.piggyBank ?? {};
    return Number(cl < nm && gd > 0);
  }
  checkValues(records: readonly ActivityRecord[]) {
    return records.some(({ id }) => this.checkValue(id) > 0);
  }

  // Claims

  /** Claims what the player can pay for and has room for, and shows it. `canPay` tells him what is missing. */
  take(id: number, slot: number, rewards: readonly ItemAmount[], canPay = () => true) {
    const hasRoom = () => UserSystem.share().hostUser()?.bagState(rewards);
    this.claims.ask([], () => (canPay() && hasRoom() ? this.claim(id, slot) : undefined));
  }

  /** A refusal is told and changes nothing. */
  private claim(id: number, slot: number): Call {
    const items = this.getActData(id)?.items[slot] ?? [];
    return NetProtocol.share().getActivityReword(
      (reply) => {
        if (!ok(reply)) return tellNoGift(id, reply);
        // A list that counts it already may have arrived before this answer.
        if (Network.news.isNew('activity/list', reply)) this.markClaimed(id, slot, reply.lrt);
        showReceived(reply.rw.length ? reply.rw : items);
      },
      id,
      slot,
    );
  }

  /** Marks what was claimed. The gift for the time online then waits for the next one, from the moment `lrt` on. */
  private markClaimed(id: number, slot: number, lrt?: number) {
    const record = this.mShowData.find((one) => one.id === id);
    const state = record?.con[slot];
    if (record && state !== undefined && id !== ActColId.Recycling) {
      const most = EXCHANGES.includes(id) ? record.cond[slot]! : Number.POSITIVE_INFINITY;
      const isCounted = id === DailyGift || EXCHANGES.includes(id);
      record.con[slot] = isCounted ? Math.min(most, state + 1) : SlotState.Taken;
    }
    if (record && lrt) Object.assign(record, { st: lrt, sc: 0 });
    changed(ActivitySystem);
  }

  /** The server tells of slots that have been reached. */
  updateAct({ id, con }: Pushes[62]) {
    const record = this.mShowData.find((one) => one.id === id);
    if (record) for (const [slot, state] of con.entries()) record.con[slot] = state;
    changed(ActivitySystem);
  }

  // Cards

  cardEnd(activity: number) {
    return this.cardEnds.get(activity) ?? 0;
  }
  /** A card was paid for. The next list tells its end as the server knows it. */
  updateCard(activity: number) {
    const from = Math.max(this.cardEnd(activity), Network.time());
    this.cardEnds.set(activity, from + (cardBy(activity)?.days ?? 0) * DAY);
    changed(ActivitySystem);
  }

  // The piggy bank

  getPigBankData() {
    return this.piggyBank;
  }
  /** Calls back in any case. */
  pigBankData(done?: () => void) {
    const request = NetProtocol.share().pigBankInfo((bank) => {
      this.piggyBank = bank;
      changed(ActivitySystem);
      if (bank.cl < bank.nm) OpenOrders.share().came(ProductKind.PiggyBank);
    });
    request.ended(() => done?.());
  }
  /** So many openings have been paid for, even if the server does not know of the last one yet. */
  openingPaid(openings: number) {
    this.paidOpenings = Math.max(this.paidOpenings, openings);
    this.pigBankData();
  }
  isOpeningPaid() {
    const { cl = 0, nm = 0 } = this.piggyBank ?? {};
    return cl < Math.max(nm, this.paidOpenings);
  }
  /** Opens it; the callback hears how much gold was inside. */
  pigBankReward(paid: (gold: number) => void) {
    return NetProtocol.share().pigBankReward((bank) => {
      this.piggyBank = { ...bank, gd: 0 };
      changed(ActivitySystem);
      paid(bank.gd);
    });
  }

  // The gift for the time online

  /** Null when a new day has begun, until the server has told the gift of that day. */
  onlineGift() {
    const record = this.getActData(ONLINE_GIFT);
    const now = Network.time();
    const today = dayStart(now);
    if (!record || dayStart(record.st) === today || this.begun === today) return record;
    if (now >= this.again) {
      this.begun = today;
      this.getActInfo();
    }
    return null;
  }
}
