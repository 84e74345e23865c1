import { changed } from '../core/changes';
import { deedDone, isNewcomer } from '../core/room';
import { accountService } from '../core/service';
import type { Id } from '../core/tables/Id';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { FriendSystem } from '../friends/FriendSystem';
import { Charactar } from '../hero/Charactar';
import { fill } from '../net/blanks';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok, type Reply } from '../net/operation';
import {
  type AdventureRecord,
  type AdventureTitle,
  adventureRecord,
  type DispatchSlot,
  type FieldChange,
} from '../net/operations/adventure';
import { PetMan } from '../pets/PetMan';
import { CastleSystem } from '../stage/CastleSystem';
import { CastleBuffType } from '../stage/CastlesNew';
import { Companion } from './AdventureTask';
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

const Tp = { claim: 1, change: 2 } as const;

/** A field is finished when the server says so, or when its time is over here. */
const hasEnded = ({ st, ft }: AdventureRecord) => st === 2 || (st === 1 && ft <= Network.time());

/** Takes over an answer about one field. Zeros in it mean "unchanged", but for the state and the outcome. */
function merged(held: AdventureRecord, { st, succ = held.succ, ...news }: FieldChange): AdventureRecord {
  const told = Object.fromEntries(Object.entries(news).filter(([, value]) => value));
  return { ...held, ...told, st, succ };
}

/** The player's adventures: what waits on each field, what is under way there, and the titles that they earn. */
export class AdventureSystem {
  static readonly share = accountService(() => new AdventureSystem());

  private mAllAdventures: AdventureRecord[] = [];
  private readonly mTitleData: AdventureTitle[] = firstTitles();
  private mDispatchedFriends: readonly Id[] | null = null;
  private mHasCostTime = 0;

  /** The login waits for the titles: they add to the hero's power, which would otherwise rise on the home screen. */
  readonly told = this.advenTitle();

  constructor() {
    this.getAdvInfo();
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
    const away = this.mAllAdventures.flatMap(({ st, gs }) => (st === 1 ? gs : []));
    const friends = away.flatMap(({ tp, id }) => (tp === Companion.Friend ? id : []));
    return this.mDispatchedFriends && [...this.mDispatchedFriends, ...friends];
  }
  getTitleData(): readonly AdventureTitle[] {
    return this.mTitleData;
  }
  powerBy() {
    return powersOf(this.mTitleData);
  }
  count() {
    return this.mAllAdventures.some(hasEnded) ? 1 : 0;
  }

  /** What pets (`kind` 0) or friends (1) add to the chance of success on a field. */
  getSuccessOdds(ids: readonly Id[], kind: 0 | 1, fid: number) {
    const gd = this.getAdvData(fid)?.gd ?? 0;
    if (kind === 0) return successByPets(gd, ids.map(Number));
    const friends = ids.flatMap((uid) => FriendSystem.share().infoByFriendId(uid) ?? []);
    return successByFriends(
      gd,
      friends.map(({ ca }) => ca),
    );
  }

  /** The share that a thing (`kind` 0) or pets (1) add to the reward. */
  getDropOdds(ids: readonly Id[], kind: 0 | 1, fid?: number) {
    const known = ids.map(Number);
    if (kind === 0) return extraByItem(known[0], fid && this.getSpecialFood(fid));
    return extraByPets(known.flatMap((id) => PetMan.share().dataByPetId(id) ?? []));
  }

  /** What a field that has ended will bring: things, and at last experience for the title (0). */
  expected({ aid, gd, gs, gid, succ }: AdventureRecord): ItemAmount[] {
    const task = taskBy(aid);
    if (!task) return [];
    const idsOf = (wanted: (tp: number) => boolean) => gs.filter(({ tp }) => wanted(tp)).map(({ id }) => Number(id));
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
    return NetProtocol.share().adventureInfo(({ is, nm = this.mHasCostTime }) => {
      if (is) this.replace(is.map((news) => ({ ...this.known(news), ...news })));
      this.mHasCostTime = nm;
      callback?.(this.mAllAdventures);
    });
  }

  /** The field as it is known so far. */
  private known({ fid }: FieldChange): AdventureRecord {
    return this.getAdvData(fid) ?? fill(adventureRecord, { fid });
  }

  /** Replaces all fields. */
  private replace(records: AdventureRecord[]) {
    this.mAllAdventures = records;
    changed(AdventureSystem);
  }

  /** A new level may have opened fields. One that has ended here does not go back to running. */
  lvUpupdate() {
    return NetProtocol.share().adventureInfo(({ is = [], nm = this.mHasCostTime }) => {
      const told = is.map((news) => {
        const held = this.known(news);
        return merged(held, held.st === 2 ? { ...news, st: 2 } : news);
      });
      const others = this.mAllAdventures.filter(({ fid }) => told.every((record) => record.fid !== fid));
      this.replace([...others, ...told]);
      this.mHasCostTime = nm;
    });
  }

  advenTitle(callback?: (titles: readonly AdventureTitle[]) => void) {
    return NetProtocol.share().adventureTitle(({ is }) => {
      for (const title of is) this.raiseTitle(title);
      callback?.(this.mTitleData);
      Charactar.main?.resolveProperties();
    });
  }

  private raiseTitle({ tp, lv, ep }: AdventureTitle) {
    const title = this.mTitleData.find((held) => held.tp === tp);
    if (title) Object.assign(title, { lv, ep });
  }

  getAdvFriends(callback?: () => void) {
    return NetProtocol.share().adventureFriends(({ is }) => {
      this.mDispatchedFriends = is ?? this.mDispatchedFriends ?? [];
      callback?.();
    });
  }

  // What the player does

  advenBegin(fid: number, gs: readonly DispatchSlot[], callback?: (reply: Reply<AdventureRecord>) => void) {
    return NetProtocol.share().adventureBegin(fid, gs, (reply) => {
      if (ok(reply)) {
        const task = taskBy(this.getAdvData(fid)?.aid ?? 0);
        const ft = isNewcomer() && fid === 1 && task ? Network.time() + durationOf(fid, task, true) : reply.ft;
        this.take({ ...reply, ft, gs: [...gs] });
        deedDone();
      }
      callback?.(reply);
    });
  }

  /** Tells the server that a field has ended, or ends it for gems (`f` 1). */
  advenEnd(fid: number, f: 0 | 1 = 0, callback?: (reply: Reply) => void) {
    return NetProtocol.share().adventureFinish(fid, f, (reply) => {
      if (f && ok(reply)) this.take({ fid, st: 2 });
      callback?.(reply);
    });
  }

  /** Claims a field's reward (`tp` 1), or changes its task (2). Either way a new task waits there afterwards. */
  advenFinish(fid: number, tp: 1 | 2, callback?: (reply: Claimed) => void) {
    return NetProtocol.share().adventureClaim(fid, tp, (reply) => {
      if (ok(reply)) {
        const { ts, is, nm = this.mHasCostTime } = reply;
        if (ts) this.raiseTitle(ts);
        this.take(is);
        this.mHasCostTime = nm;
        if (tp === Tp.claim) deedDone();
      }
      callback?.(reply);
    });
  }

  private take(news: Pick<AdventureRecord, 'fid' | 'st'> & Partial<AdventureRecord>) {
    this.mAllAdventures = this.mAllAdventures.map((held) =>
      held.fid === news.fid ? merged(held, { ...held, ...news }) : held,
    );
  }

  /** Ends all fields whose time is over, here and on the server. The open page calls it. */
  seeEnds() {
    for (const record of this.mAllAdventures) {
      if (record.st !== 1 || !hasEnded(record)) continue;
      this.take({ fid: record.fid, st: 2 });
      this.advenEnd(record.fid);
    }
  }
}

/** The answer of a claim. */
export type Claimed = Parameters<NonNullable<Parameters<NetProtocol['adventureClaim']>[2]>>[0];
