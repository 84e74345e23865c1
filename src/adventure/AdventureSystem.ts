import { deedDone, isLed } from '../core/room';
import { accountService } from '../core/service';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { FriendSystem } from '../friends/FriendSystem';
import { Badge } from '../guide/Badge';
import { Charactar } from '../hero/Charactar';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok, type Reply } from '../net/operation';
import type { AdventureRecord, AdventureTitle, DispatchSlot } from '../net/operations/adventures';
import { PetMan } from '../pets/PetMan';
import { CastleSystem } from '../stage/CastleSystem';
import { CastleBuffType } from '../stage/CastlesNew';
import { Companion } from './AdventureTask';
import { endedAdventures } from './badges';
import {
  durationOf,
  experienceOf,
  extraByItem,
  extraByPets,
  firstTitles,
  powersOf,
  rewardOf,
  successByFriends,
  successByPets,
  taskBy,
} from './rules';

/** The adventure page, while it is shown. */
export interface AdventureListener {
  /** A field has ended. */
  notifyAdventureOk(fid: number): void;
  /** Milliseconds that are left of a running one. */
  notifyTime(fid: number, left: number): void;
  /** All fields may be others. */
  updateListView(): void;
}

interface AdventureTimer {
  id: number;
  time: number;
}

const Tp = { claim: 1, change: 2 } as const;

/** The player's adventures: what waits on each field, what is under way there, and the titles that they earn. */
export class AdventureSystem {
  static readonly share = accountService(() => new AdventureSystem());

  private mAllAdventures: AdventureRecord[] = [];
  /** Of all fields that are under way, or have ended and wait for the player. */
  private mAdvemtures: AdventureTimer[] = [];
  private readonly mTitileData: AdventureTitle[] = firstTitles();
  /** Fields that have ended since, and wait for the player. */
  private readonly mAdventureEnd = new Set<number>();
  private mDisFris: readonly number[] | null = null;
  private mHasCostTime = 0;
  private mListener: AdventureListener | null = null;

  /** The titles add to the hero: the login waits for them, so that nobody sees him grow stronger by coming home. */
  readonly told = this.advenTitle();

  constructor() {
    this.getAdvInfo();
  }

  setListener(listener: AdventureListener | null) {
    this.mListener = listener;
  }

  // What there is

  getAdvData(fid: number) {
    return this.mAllAdventures.find((record) => record.fid === fid);
  }
  getSpecialFood(fid: number) {
    return this.getAdvData(fid)?.gid;
  }
  /** How often the player has changed a task today. */
  getCostTime() {
    return this.mHasCostTime;
  }
  /** Friends who cannot go along now. */
  getFris() {
    return this.mDisFris;
  }
  getTitleData(): readonly AdventureTitle[] {
    return this.mTitileData;
  }
  powerBy() {
    return powersOf(this.mTitileData);
  }
  count() {
    return this.mAdventureEnd.size ? 1 : 0;
  }

  /** What pets (`kind` 0) or friends (1) add to the chance of success on a field. */
  getSuccessOdds(ids: readonly number[], kind: 0 | 1, fid: number) {
    const gd = this.getAdvData(fid)?.gd ?? 0;
    if (kind === 0) return successByPets(gd, ids);
    const friends = ids.flatMap((uid) => FriendSystem.share().infoByFriendId(uid) ?? []);
    return successByFriends(
      gd,
      friends.map(({ ca }) => ca),
    );
  }

  /** The share that a thing (`kind` 0) or pets (1) add to the reward. */
  getDropOdds(ids: readonly number[], kind: 0 | 1, fid?: number) {
    if (kind === 0) return extraByItem(ids[0], fid && this.getSpecialFood(fid));
    return extraByPets(ids.flatMap((id) => PetMan.share().dataByPetId(id) ?? []));
  }

  /** What a field that has ended will bring: things, and at last experience for the title (0). */
  expected({ aid, gd, gs = [], gid, succ }: AdventureRecord): ItemAmount[] {
    const task = taskBy(aid);
    if (!task) return [];
    const idsOf = (wanted: (tp: number) => boolean) => gs.filter(({ tp }) => wanted(tp)).map(({ id }) => id);
    const extra =
      extraByItem(idsOf((tp) => tp === Companion.Item)[0], gid) +
      this.getDropOdds(
        idsOf((tp) => tp === 1 || tp === 3),
        1,
      );
    const castles = CastleSystem.share().getAllCastleBuffByType(CastleBuffType.Adventure, task.tp);
    const outcome = { task, gd, succ: !!succ, extra, castles };
    return [...rewardOf(outcome), { id: 0, nm: experienceOf(outcome) }];
  }

  // What the server tells

  getAdvInfo(callback?: (records: readonly AdventureRecord[]) => void) {
    return NetProtocol.share().adventureInfo(({ is, nm }) => {
      if (is) this.replace(is);
      // With a new day it begins anew.
      this.mHasCostTime = nm ?? this.mHasCostTime;
      callback?.(this.mAllAdventures);
    });
  }

  private replace(records: AdventureRecord[]) {
    this.mAllAdventures = records;
    // It may have been taken on another device.
    for (const { fid, st } of records) if (!st) this.mAdventureEnd.delete(fid);
    this.readTimers();
    Badge.share().notifyBadgeChanged(endedAdventures);
  }

  private readTimers() {
    // What the server calls finished is, whatever the clock here says.
    this.mAdvemtures = this.mAllAdventures
      .filter(({ st }) => st)
      .map(({ fid, st, ft }) => ({ id: fid, time: st === 2 ? 0 : ft }));
  }

  /** The player has risen: fields may have opened. What has ended here is not begun again. */
  lvUpupdate() {
    return NetProtocol.share().adventureInfo(({ is, nm }) => {
      for (const record of is ?? []) {
        const held = this.getAdvData(record.fid);
        if (held) this.catchUp(held, record);
        else this.mAllAdventures.push(record);
      }
      if (is) this.readTimers();
      this.mHasCostTime = nm ?? this.mHasCostTime;
      this.mListener?.updateListView();
    });
  }

  private catchUp(held: AdventureRecord, { aid, gs, gd, na, ft, st }: AdventureRecord) {
    const told = { aid: aid || held.aid, gd: gd || held.gd, na: na || held.na, gs: gs ?? held.gs ?? [] };
    Object.assign(held, told, { ft, st: held.st === 2 ? 2 : st });
  }

  advenTitle(callback?: (titles: readonly AdventureTitle[]) => void) {
    return NetProtocol.share().adventureTitle(({ is }) => {
      for (const title of is ?? []) this.raiseTitle(title);
      callback?.(this.mTitileData);
      Charactar.main?.resolveProperties();
    });
  }

  private raiseTitle({ tp, lv, ep }: AdventureTitle) {
    const title = this.mTitileData.find((held) => held.tp === tp);
    if (title) Object.assign(title, { lv, ep });
  }

  /** Also the friends who have just been sent cannot go. */
  getAdvFriends(callback?: () => void) {
    return NetProtocol.share().adventureFriends(({ is }) => {
      const sent = this.mAllAdventures.flatMap(({ st, gs = [] }) => (st === 1 ? gs.filter(({ tp }) => tp === 2) : []));
      if (is) this.mDisFris = [...is, ...sent.map(({ id }) => id)];
      callback?.();
    });
  }

  // What the player does

  advenBegin(fid: number, gs: readonly DispatchSlot[], callback?: (reply: Reply<AdventureRecord>) => void) {
    return NetProtocol.share().adventureBegin(fid, gs, (reply) => {
      if (ok(reply)) {
        const task = taskBy(this.getAdvData(fid)?.aid ?? 0);
        const ft = isLed() && fid === 1 && task ? Network.time() + durationOf(fid, task, true) : reply.ft;
        this.sysncAdventures({ ...reply, ft }, gs);
        deedDone();
      }
      callback?.(reply);
    });
  }

  /** A field has ended: by itself, or at once for gems (`f` 1). */
  advenEnd(fid: number, f: 0 | 1 = 0, callback?: (reply: Reply) => void) {
    return NetProtocol.share().adventureFinish(fid, f, (reply) => {
      if (f && ok(reply)) {
        this.stopTimer(fid);
        this.finish(fid);
        this.mListener?.notifyAdventureOk(fid);
        this.markEnd(fid);
      }
      callback?.(reply);
    });
  }

  /** Takes what a field has brought (`tp` 1), or changes its task (2). Either way another one waits there then. */
  advenFinish(fid: number, tp: 1 | 2, callback?: (reply: Claimed) => void) {
    return NetProtocol.share().adventureClaim(fid, tp, (reply) => {
      if (ok(reply)) {
        const { ts, is, nm } = reply;
        if (ts) this.raiseTitle(ts);
        this.stopTimer(fid);
        this.mAdventureEnd.delete(fid);
        if (is) this.sysncAdventures(is);
        this.mHasCostTime = nm || this.mHasCostTime;
        if (tp === Tp.claim) {
          Badge.share().notifyBadgeChanged(endedAdventures);
          deedDone();
        }
      }
      callback?.(reply);
    });
  }

  private sysncAdventures(record: AdventureRecord, gs?: readonly DispatchSlot[]) {
    const { fid, aid, gd, na, ft, gid, succ, st } = record;
    const held = this.getAdvData(fid);
    if (held) {
      const news = {
        aid: aid || held.aid,
        gd: gd || held.gd,
        na: na || held.na,
        ft: ft || held.ft,
        gid: gid || held.gid,
      };
      Object.assign(held, news, { st, succ: succ ?? held.succ, gs: gs ? [...gs] : held.gs });
    }
    if (!st) return;
    this.stopTimer(fid);
    this.mAdvemtures.push({ id: fid, time: ft });
  }

  // Time

  /** Whoever looks at the page sees each field end; otherwise a red dot tells of it, and the page hears later. */
  update(now: number) {
    for (const { id, time } of [...this.mAdvemtures]) {
      if (time > now) {
        this.mListener?.notifyTime(id, time - now);
        continue;
      }
      this.markEnd(id);
      if (!this.mListener) continue;
      this.stopTimer(id);
      const isNews = this.getAdvData(id)?.st === 1;
      this.finish(id);
      this.mListener.notifyAdventureOk(id);
      if (isNews) this.advenEnd(id);
    }
  }

  private markEnd(fid: number) {
    if (this.mAdventureEnd.has(fid)) return;
    this.mAdventureEnd.add(fid);
    Badge.share().notifyBadgeChanged(endedAdventures);
  }
  private stopTimer(fid: number) {
    this.mAdvemtures = this.mAdvemtures.filter(({ id }) => id !== fid);
  }
  private finish(fid: number) {
    const record = this.getAdvData(fid);
    if (record) record.st = 2;
  }
}

/** The answer of a claim. */
export type Claimed = Parameters<NonNullable<Parameters<NetProtocol['adventureClaim']>[2]>>[0];
