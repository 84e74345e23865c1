import { md5 } from 'js-md5';
import { game } from '../core/game';
import { ViewMan } from '../core/ViewMan';
import { type HttpReply, type HttpRequest, host } from '../host/host';
import { decodeFrame, encodeFrame } from './codec';
import { forLog, formText, makeSign, queryOf } from './forms';
import type { Message, ServerReply } from './operation';
import type { SyncBlocks } from './records';
import { SocketConnect } from './SocketConnect';
import { SocketResponse } from './SocketResponse';
import { REQUEST_TIMEOUT, settings } from './settings';
import type { SocketCallback } from './shapes';
import { syncReply } from './syncReply';
import { UserSystem } from './UserSystem';

/** `status` is that of HTTP, 0 without an answer; the reply is null when there is none or it cannot be read. */
type Done = (status: number, reply: ServerReply | null) => void;
type SyncedReply = ServerReply & SyncBlocks;
type Failed = (reply: HttpReply) => void;

const HEARTBEAT = 1;
const HEARTBEAT_INTERVAL = 5000;
/** So many heartbeats in a row may stay without an answer. */
const HEARTBEATS_UNANSWERED = 4;
/** Asked for every few seconds: not worth a line each time. */
const UNLOGGED = 'stage_pro_get/1';
/** Its `yn` counts the draws of opponents, not the quick battles. */
const OWN_YN = 'pvp_search/1';

/** The client's one way to the game server: signed commands, simple requests, downloads, and the socket. */
class GameNetwork {
  readonly error = { unknown: 0, connect: 1, protocol: 2, loginOther: 3 } as const;
  /** Where the game server is; the zone list enters itself here. */
  addresses = {
    getOriginAddress: () => settings.originAddress,
    getBaseAddress: () => settings.originAddress,
    getLobbyAddress: () => `${settings.originAddress}lobby/`,
  };

  private mSession: string | null = null;
  private connection: SocketConnect | null = null;
  private connected = false;
  private delaySysner = false;
  private heldReply: SyncedReply | null = null;

  // The session

  setSession(session: string | null) {
    this.mSession = session;
  }
  session() {
    return this.mSession;
  }
  valid() {
    return !!this.mSession;
  }

  // Commands

  httpByCmd(name: string, version: number | undefined, message: Message | null, done?: Done, get = false) {
    const address = `${this.addresses.getLobbyAddress()}${name}/${version || 1}`;
    this.httpSend(get ? 'GET' : 'POST', address, this.mSession, null, message, done);
  }

  /** The signed text and the body are the same text. */
  httpSend(
    method: 'GET' | 'POST',
    address: string,
    session: string | null,
    uid: string | null,
    message: Message | null,
    done?: Done,
    failed?: Failed,
  ) {
    const body = makeSign({ msg: message && formText(message), sn: session || null });
    const headers: Record<string, string> = {
      sign: md5(body + (uid ?? '')),
      'X-Requested-With': 'XMLHttpRequest',
      'content-type': 'application/x-www-form-urlencoded',
    };
    if (uid) headers.uid = uid;
    this.log(address, 'request', forLog(message));
    this.request({ method, address, headers, body: body || undefined }, done, failed);
    return true;
  }

  makeSign = makeSign;

  // Simple requests

  /** False when no field has a value: then nothing is sent. */
  simpleHttp(address: string, fields: Message, done?: Done, get = false, failed?: Failed) {
    const query = queryOf(fields);
    if (!query) {
      console.error(`request simple http fail: make sign error, ${address}`);
      return false;
    }
    this.log(address, 'request', forLog(fields));
    this.request({ method: get ? 'GET' : 'POST', address: `${address}?${query}` }, done, failed);
    return true;
  }
  simpleHttpByCmd(path: string, fields: Message, done?: Done, get?: boolean, failed?: Failed) {
    return this.simpleHttp(this.addresses.getLobbyAddress() + path, fields, done, get, failed);
  }
  simpleHttpByCmdBaseAddress(path: string, fields: Message, done?: Done, get?: boolean, failed?: Failed) {
    return this.simpleHttp(this.addresses.getBaseAddress() + path, fields, done, get, failed);
  }

  /** Raw bytes, or null. */
  download(base: string, path: string | null, query: string | null, done: (bytes: Uint8Array | null) => void) {
    const address = base + (path ?? '') + (query ? `?${query}` : '');
    const headers = { Accept: 'text/html', 'Accept-Charset': 'utf-8', 'Accept-Encoding': 'gzip,deflate' };
    host.http(
      {
        method: 'GET',
        address,
        headers: host.facts.native ? headers : undefined,
        binary: true,
        timeout: REQUEST_TIMEOUT,
      },
      ({ status, bytes }) => done(status >= 200 && status < 300 && bytes ? bytes : null),
    );
  }

  private request(request: Omit<HttpRequest, 'timeout'>, done?: Done, failed?: Failed) {
    const address = withoutQuery(request.address);
    host.http({ ...request, timeout: REQUEST_TIMEOUT }, (answer) => {
      const reply = this.read(address, answer);
      if (reply) this.takeSync(answer.status, address.endsWith(OWN_YN) ? { ...reply, yn: undefined } : reply);
      done?.(answer.status, reply);
      if (answer.status === 0) {
        console.error(`http error! code:${answer.status}  response:${answer.text}`);
        failed?.(answer);
      }
    });
  }

  private read(address: string, { status, text }: HttpReply) {
    if (status < 200 || status > 206) {
      console.error(`http response error, code: ${status} ${address}`);
      return null;
    }
    const reply = parse(text);
    if (reply) this.log(address, 'reply', forLog(reply));
    else console.error(`http response without a reply, code: ${status} ${address}`);
    return reply;
  }

  private log(address: string, ...what: string[]) {
    if (!address.includes(UNLOGGED)) console.log(address, ...what);
  }

  // The reply sync

  /** Applies the sync blocks of a reply, or of a push that carries them. */
  sysner() {
    return (_status: number, reply: SyncedReply) => this.applySync(reply);
  }

  /** While it is held back, a reply waits until the next one comes or the hold ends. */
  setDelaySysner(on: boolean) {
    this.delaySysner = on;
    if (!on) this.releaseHeld();
  }
  isDelaySysner() {
    return this.delaySysner;
  }
  sysnerCache(_status: number, reply: SyncedReply) {
    this.releaseHeld();
    this.heldReply = reply;
  }
  private releaseHeld() {
    const held = this.heldReply;
    this.heldReply = null;
    if (held) this.applySync(held);
  }

  private takeSync(status: number, reply: SyncedReply) {
    if (this.delaySysner) this.sysnerCache(status, reply);
    else this.applySync(reply);
  }
  /** Whoever asked must hear of the answer, even when a feature fails over it. */
  private applySync(reply: SyncedReply) {
    try {
      syncReply(reply);
    } catch (error) {
      console.error('reply sync failed:', error);
    }
  }

  // The socket

  /** `opened` hears of every opening, and of every attempt that fails. */
  createCommonSocket(address: string, opened?: (ok: boolean) => void) {
    this.connection?.close();
    const connection = new SocketConnect();
    this.connection = connection;
    connection.createSocketClient(address, {
      onOpen: () => {
        this.startHeartbeat();
        ViewMan.share().responseEvent({ type: game.evts.ONLINE_DIRTY });
        opened?.(true);
      },
      onReady: () => {
        this.connected = true;
      },
      onMessage: (frame) => this.receive(connection, frame),
      onError: () => opened?.(false),
      onGiveUp: () => {
        if (!this.mSession) return;
        this.connected = false;
        console.error(`socket disconnect : ${withoutQuery(address)}`);
        this.displayError(this.error.connect);
      },
    });
  }

  /** True when the message has gone out. The callback then hears of every later message of its id. */
  sendCommon(message: Message & { m: number }, callback?: SocketCallback<Message>, queue = false) {
    if (!this.mSession || !this.connection) {
      console.warn(`Network send common fail, ${this.mSession ? 'socket' : 'session'} null`);
      return false;
    }
    console.log('socket message', forLog(message));
    return this.connection.send(message.m, encodeFrame(message), callback, queue);
  }

  private receive(connection: SocketConnect, frame: string) {
    if (!this.mSession || !frame) return;
    const message = decodeFrame(frame) as (Message & { m?: number; n?: number }) | null;
    if (!message) return console.error('decode message failed while receiveing : ', frame);
    const { m, n = 0 } = message;
    const from = withoutQuery(connection.serverAddress());
    if (!m) return;
    if (m !== HEARTBEAT) console.log(from, 'message', forLog(message));
    if (connection.respone(m)?.(n, message)) return;
    const push = SocketResponse[m];
    if (push) push(n, message as never);
    else console.warn(`do not response socket < ${from} > message: ${forLog(message)}`);
  }

  startHeartbeat(uid = UserSystem.share().hostUser()?.contentBy(game.User_base.id)) {
    const frame = encodeFrame({ v: 1, m: HEARTBEAT, i: uid });
    this.connection?.startHeartBeat(HEARTBEAT, frame, HEARTBEAT_INTERVAL, HEARTBEATS_UNANSWERED, () =>
      this.stopHeartbeat(),
    );
  }
  stopHeartbeat() {
    this.connection?.stopHeartBeat();
  }

  close() {
    if (!this.mSession) return;
    this.connection?.close();
    this.connection = null;
    this.connected = false;
  }

  connectedBySocket() {
    return this.connected;
  }

  /** The game clock: milliseconds of the server's time, or of the device's while the server's is not known. */
  time() {
    return this.connection?.time() ?? host.now();
  }

  removeMessageCallback(name: string) {
    this.connection?.removeCumtomMessageCallback(name);
  }

  /** Tells the player that the connection is lost, unless that shows already. */
  displayError(code: number) {
    const views = ViewMan.share();
    if (views.isOpenNetError()) return;
    views.responseEvent({ type: game.evts.NET_ERROR, data: code });
    views.openNetError();
  }
}

export const Network = new GameNetwork();

/** Queries hold sessions: they do not belong in the log. */
const withoutQuery = (address: string) => address.replace(/\?.*/, '');

function parse(text: string): ServerReply | null {
  try {
    const reply: unknown = JSON.parse(text);
    return reply && typeof reply === 'object' ? (reply as ServerReply) : null;
  } catch {
    return null;
  }
}
