import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { type Id, isSame } from '../core/tables/Id';
import { host } from '../host/host';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { outcome } from '../net/OneByOne';
import { type Call, ok, type Reply } from '../net/operation';
import type { RaidRecord } from '../net/operations/raid';
import { UserSystem } from '../net/UserSystem';
import { Supply, TOWERS } from './rules';

/** How often a hit is sent before it counts as lost, and the milliseconds after which it is not sent again. */
const ATTEMPTS = 10;
const PATIENCE = 10_000;
const PIECE = 'raid';

const REVENGE = 2;

type Answer = Reply<RaidRecord> | null;

/** The player's raid, as the server keeps it. */
export class SligshotSystem {
  static readonly share = accountService(() => new SligshotSystem());

  /** Null before the first raid. When a raid ends, its id is removed and its totals stay. */
  private mData: RaidRecord | null = null;
  /** Whether the castle can no longer be changed for another one. */
  private mNeedClose = false;
  /** Whether the server is asked for another raid, and that is not settled yet. */
  private begins = false;
  /** The number of shots that the server has not answered yet, and what runs after the last answer. */
  private underWay = 0;
  private settling: (() => void)[] = [];

  get id() {
    return this.mData?.wid || null;
  }
  /** Changes with the castle that is raided, and with the reason for that. */
  get castle() {
    const { wid, way, suid } = this.mData ?? {};
    return [wid, way, suid].join();
  }
  get player() {
    const { na = '', suid = 0, ca = 0, hul = '' } = this.mData ?? {};
    return { name: na, userId: suid, level: ca, hul };
  }
  get rate() {
    return this.mData?.d || 1;
  }
  /** The towers that stand, each by its place on the castle. */
  get target() {
    return this.mData?.pp;
  }
  /** Stones that are left, with those in the bag, and without those whose shots are not answered yet. */
  get times() {
    const inBag = UserSystem.share().hostUser()?.numByItem(Supply.shell) ?? 0;
    return (this.mData?.fn ?? 0) + inBag - this.underWay;
  }
  get isClose() {
    return this.mNeedClose;
  }
  get statements() {
    const { tnm = 0, tgd = 0, ldr = 0 } = this.mData ?? {};
    return { number: tnm, gold: tgd, reward: ldr };
  }

  // Beginning a raid. Each callback gets the server's answer, or null without one.

  /** Looks for a raid that was left open. */
  restore(callback: (found: boolean | null) => void) {
    NetProtocol.share().restoreBySligshot((reply) => {
      if (!ok(reply)) return callback(null);
      const { pp, way } = reply;
      if (way === REVENGE || (pp && pp.length !== TOWERS)) this.mNeedClose = true;
      if (pp?.length) this.hold({ ...reply, pp });
      callback(!!pp?.length);
    });
  }

  /** A castle that the server picks; an open raid goes on. */
  search(d: number | null, callback: (reply: Answer) => void) {
    if (this.id) return callback({ rs: 0 });
    this.open((done) => NetProtocol.share().searchBySligshot(null, d, done), callback);
  }

  revenge(userId: Id, d: number, callback: (reply: Answer) => void) {
    this.open(
      (done) => NetProtocol.share().revengeBySligshot(userId, d, done),
      (reply) => {
        if (ok(reply)) this.mNeedClose = true;
        callback(reply);
      },
    );
  }

  /** Attacks `suid` for the bounty that `duid` has set on him. */
  wanted(suid: Id, duid: Id, callback: (reply: Answer) => void) {
    this.open((done) => NetProtocol.share().wantedBySligshot(suid, duid, this.rate, done), callback);
  }

  private open(ask: (done: (reply: Answer) => void) => Call, callback: (reply: Answer) => void) {
    const { castle } = this;
    let answer: Answer = null;
    const call = ask((reply) => {
      answer = reply;
      if (ok(reply)) this.hold(reply);
    });
    this.begins = true;
    const isOther = () => this.castle !== castle;
    outcome(call, isOther, (isDone) => {
      this.begins = false;
      callback(answer ?? (isDone ? { rs: 0 } : null));
    });
  }
  private hold(reply: Reply<RaidRecord> & RaidRecord) {
    if (!Network.news.isNew(PIECE, reply)) return;
    this.mData = { ...reply };
    changed(SligshotSystem);
  }

  /** After a lost answer: the castle and the stones can be others by now. */
  askAnew() {
    if (this.id || this.begins) this.restore(() => {});
  }

  // Shots

  /**
   * Sends a shot: at the tower of that place, or a miss, which goes out only once, since the server could not tell it from
   * the next one. `told` is called in any case.
   */
  attack(place: number | undefined, told: () => void) {
    const wid = this.id;
    if (!this.mData || !wid) return;
    this.underWay++;
    const last = host.now() + PATIENCE;
    const tell = (attempts: number) => {
      NetProtocol.share().attackBySligshot(wid, place, null, (reply) => {
        if (!ok(reply) && attempts > 1 && host.now() < last) return tell(attempts - 1);
        this.underWay--;
        this.take(wid, reply);
        told();
        if (!this.underWay) for (const settled of this.settling.splice(0)) settled();
      });
    };
    tell(place === undefined ? 1 : ATTEMPTS);
  }

  /** Ignores an answer that is older than what is known. */
  private take(wid: Id, reply: Answer) {
    if (isSame(wid, this.id) && ok(reply) && Network.news.isNew(PIECE, reply)) Object.assign(this.mData!, reply);
  }

  /** Calls back when all shots have been answered. */
  settled(callback: () => void) {
    if (this.underWay) this.settling.push(callback);
    else callback();
  }

  /** Ends the raid. Without towers left the server has ended it already. Calls back with false without an answer. */
  finish(withServer: boolean, callback: (ended: boolean) => void) {
    const wid = this.id;
    const end = () => {
      if (this.mData) this.mData.wid = undefined;
      this.mNeedClose = false;
      callback(true);
    };
    if (!withServer || !wid) return end();
    NetProtocol.share().finishBySligshot(wid, (reply) => {
      if (!reply) return callback(false);
      this.take(wid, reply);
      // A raid that the server does not know any more is over as well.
      end();
    });
  }
}
