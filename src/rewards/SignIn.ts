import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { MINUTE } from '../core/time';
import { host } from '../host/host';
import type { Paid } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { SignInfo } from '../net/operations/rewards';
import { tellRefusal } from '../net/refusal';
import { UserSystem } from '../net/UserSystem';
import { GRAND_PRIZE, newcomerState } from './rules';

/** As the server tells the two sign-ins apart. */
const [DAILY, NEWCOMER] = [0, 1];

/** The sign-in of every day, and that of a new player's first days. */
export class SignIn {
  static readonly share = accountService(() => new SignIn());

  /** Nothing until the server has told it. */
  info: SignInfo | null = null;
  private toldAt = Number.NEGATIVE_INFINITY;

  /** Calls back in any case, since the login waits for it. */
  load(done?: () => void) {
    const request = NetProtocol.share().signInfo((reply) => {
      if (!ok(reply)) return;
      this.info = reply;
      this.toldAt = host.now();
      const user = UserSystem.share().hostUser();
      if (user) user.miniAddState = reply.scl ?? user.miniAddState;
      changed(SignIn);
    });
    request.ended(() => done?.());
  }

  /** Asks again, but not for what the login has just told. */
  look() {
    if (Math.abs(host.now() - this.toldAt) > MINUTE) this.load();
  }

  /** Today's reward waits. */
  canSign() {
    return !!this.info?.id && !this.info.get;
  }
  /** Whether any of a newcomer's rewards is left, today or later. */
  isNewcomer() {
    return !!this.info && newcomerState(this.info, GRAND_PRIZE) !== 'claimed';
  }
  /** Whether a newcomer's reward of today waits. */
  canSignAsNewcomer() {
    const { id1 = 0, get1 = 0 } = this.info ?? {};
    return id1 > 0 && id1 <= GRAND_PRIZE && !get1;
  }

  signDaily(isDoubled: boolean, paid: Paid) {
    return this.sign(DAILY, { get: 1 }, paid, Number(isDoubled));
  }
  signAsNewcomer(paid: Paid) {
    return this.sign(NEWCOMER, { get1: 1 }, paid);
  }

  /** A refusal is told, and changes nothing. */
  private sign(kind: number, change: Partial<SignInfo>, paid: Paid, doubled = 0) {
    return NetProtocol.share().signByGet(
      (reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        if (this.info) this.info = { ...this.info, ...change };
        changed(SignIn);
        paid(reply.rw);
      },
      kind,
      doubled,
    );
  }
}
