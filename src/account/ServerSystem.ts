import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { service } from '../core/service';
import { Network } from '../net/Network';
import { ok, type Reply } from '../net/operation';
import type { Flag } from '../net/records';
import { settings } from '../net/settings';

/** One zone, with a game server of its own. */
export interface ServerPart {
  id: number;
  /** 0 not offered, 1 in maintenance, 2 full, 3 smooth. */
  st: number;
  na: string;
  /** Its number, like "(1区)". */
  na2: string;
  /** Commands are appended to it. */
  addr: string;
  /** Newer zones have higher ones. */
  sort: number;
  /** Recommended. */
  boom?: Flag;
  /** While one zone has it, this build may only enter its test zone. */
  ss?: Flag;
  /** "1|1.1.18": only that version of the client may enter. */
  cu?: string;
}

interface ServerList {
  /** An operator's slip can leave a hole in it. */
  is?: (ServerPart | null)[] | null;
  /** The player is banned. */
  stop?: Flag;
  /** Where the player has a hero. */
  ids?: number[] | null;
}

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

  /** Asks for the zones anew; after a failure the old ones stay. */
  serverList(callback: (ok: boolean) => void) {
    const app = App.share();
    const asked = {
      ch: app.chancel(),
      ver: app.version(),
      tp: app.LoginByType(),
      thu: zorvPlatform.idByUser(),
      t: zorvPlatform.getThirdId(),
    };
    const answered = (_: number, reply: Reply<ServerList> | null) => {
      if (ok(reply)) this.take(reply);
      callback(ok(reply));
    };
    Network.simpleHttp(`${this.mOriginHttpAddress}auth/bulletin/server/list`, asked, answered);
  }

  private take({ is, stop, ids }: ServerList) {
    this.mServers = this.openTo((is ?? []).filter((part) => part !== null));
    this.mBanned = !!stop;
    this.mIds = ids ?? [];
    const { mCurrentPart: current } = this;
    this.mCurrentPart = (current && this.getPartById(current.id)) ?? null;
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

  /** Where the player is, was last, or is best off; nothing while no zone is offered. */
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

  /** Nothing that happens there counts for the platform. */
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
