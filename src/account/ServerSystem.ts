import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { service } from '../core/service';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { ServerPart } from '../net/operations/account';
import { settings } from '../net/settings';

/** For store reviewers. */
const REVIEW_ZONE = 6666;
const TEST_ZONE = 9999;

export const isOffered = ({ st }: ServerPart) => st !== 0;
export const bySort = (a: ServerPart, b: ServerPart) => a.sort - b.sort;

/** Knows the zones, which of them the player is in, and where requests go. */
export class ServerSystem {
  static readonly share = service(() => new ServerSystem());

  /** The account host, which all zones share. */
  readonly mOriginHttpAddress = settings.originAddress;
  private mHttpAddress = `${this.mOriginHttpAddress}lobby/`;
  mServers: ServerPart[] = [];
  mIds: readonly number[] = [];
  private mCurrentPart: ServerPart | null = null;
  private mBanned = false;

  /** The result of `askAhead`, for the first call of `serverList`. */
  private ahead: Promise<boolean> | null = null;

  /** Asks for the zones at the start of the game, so that the first screen has them as soon as it opens. */
  askAhead() {
    this.ahead = new Promise((resolve) => this.ask(resolve));
  }

  /** Asks for the zones anew; after a failure the old ones stay. */
  serverList(callback: (ok: boolean) => void) {
    const { ahead } = this;
    this.ahead = null;
    if (ahead) ahead.then((known) => (known ? callback(true) : this.ask(callback)));
    else this.ask(callback);
  }

  private ask(callback: (ok: boolean) => void) {
    const app = App.share();
    const player = { thu: zorvPlatform.idByUser(), t: zorvPlatform.getThirdId() };
    NetProtocol.share().serverList(player, app.chancel(), app.version(), app.LoginByType(), (reply) => {
      if (ok(reply)) {
        const { mCurrentPart: current } = this;
        this.mServers = this.openTo(reply.is);
        this.mBanned = !!reply.stop;
        this.mIds = reply.ids;
        this.mCurrentPart = (current && this.getPartById(current.id)) ?? null;
      }
      callback(ok(reply));
    });
  }

  /** The zones that this build may enter. */
  private openTo(parts: ServerPart[]) {
    if (App.share().isJudge()) {
      const part = parts.find(({ id }) => id === REVIEW_ZONE);
      return part ? [{ ...part, st: 3 }] : [];
    }
    if (parts.some(({ ss }) => ss)) {
      const part = this.getTestService(parts);
      return part ? [part] : [];
    }
    const test = parts.findIndex(({ id }) => id === TEST_ZONE);
    return parts.filter((_, index) => index !== test);
  }

  getTestService(parts: readonly ServerPart[]) {
    return parts.find(({ id }) => id === Number(App.share().serverId()));
  }
  getPartById(id: number | string) {
    return this.mServers.find((part) => part.id === Number(id));
  }
  isBanned() {
    return this.mBanned;
  }

  /** The chosen zone, the one of the last login, or the newest; null while no zone is offered. */
  getCurrentPart(): ServerPart | null {
    if (this.mCurrentPart) return this.mCurrentPart;
    const last = this.getPartById(LocalDataSystem.share().lastServerID() ?? 0);
    if (last && isOffered(last)) return last;
    return this.mServers.sort(bySort).findLast(isOffered) ?? null;
  }

  setCurrentPart(part: ServerPart) {
    if (this.mCurrentPart?.id !== part.id) LocalDataSystem.share().saveLastServerID(part.id);
    this.mCurrentPart = part;
    this.mHttpAddress = part.addr;
  }

  // Where requests go

  /** Whether the zone is for tests: the platform is told nothing of what happens there. */
  isTestServer() {
    return !settings.isLive || this.getCurrentPart()?.id === REVIEW_ZONE;
  }

  getOriginAddress() {
    return this.mOriginHttpAddress;
  }
  getLobbyAddress() {
    return this.mHttpAddress;
  }
}
