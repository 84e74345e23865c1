import { eachRoom, joinedRooms } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { decodeFrame, encodeFrame } from './codec';
import { forLog, withoutQuery } from './forms';
import { HttpNetwork } from './HttpNetwork';
import type { WireFields } from './operation';
import { pushed } from './pushes';
import { SocketConnect } from './SocketConnect';
import type { SocketCallback } from './shapes';
import { hostUser } from './User';

const HEARTBEAT = 1;
const HEARTBEAT_INTERVAL = 5000;
const HEARTBEATS_UNANSWERED = 4;

/** The client's one way to the game server: requests, and the socket with its pushes and the game clock. */
class GameNetwork extends HttpNetwork {
  readonly error = { unknown: 0, connect: 1, protocol: 2, loginOther: 3 } as const;
  private connection: SocketConnect | null = null;
  private connected = false;

  override setSession(session: string | null, marked?: boolean) {
    if (!session) this.connection?.close();
    super.setSession(session, marked);
  }

  /** `opened` is called at every opening, and after every attempt that fails. */
  createCommonSocket(address: string, opened?: (ok: boolean) => void) {
    this.connection?.close();
    const from = withoutQuery(address);
    const connection = new SocketConnect();
    this.connection = connection;
    connection.createSocketClient(address, {
      onOpen: () => {
        this.startHeartbeat();
        ViewMan.share().responseEvent({ type: game.evts.ONLINE_DIRTY });
        opened?.(true);
      },
      onReady: (again) => {
        this.connected = true;
        eachRoom('the open line', ({ online }) => online?.(again));
      },
      onMessage: (frame) => this.receive(connection, from, frame),
      onError: () => opened?.(false),
      onGiveUp: () => {
        if (!this.mSession) return;
        this.connected = false;
        console.error(`socket disconnect : ${from}`);
        this.displayError(this.error.connect);
      },
    });
  }

  /** Returns whether the message was sent. */
  sendCommon(message: WireFields & { m: number }, callback?: SocketCallback<WireFields>, queue = false) {
    if (!this.mSession || !this.connection) {
      console.warn(`Network send common fail, ${this.mSession ? 'socket' : 'session'} null`);
      return false;
    }
    console.log('socket message', forLog(message));
    return this.connection.send(message.m, encodeFrame(message), callback, queue);
  }

  private receive(connection: SocketConnect, from: string, frame: string) {
    if (!this.mSession || !frame) return;
    const message = decodeFrame(frame) as WireFields | null;
    if (!message) return console.error(`decode message failed while receiveing : ${frame.length} characters`);
    const [m, n] = [Number(message.m), Number(message.n ?? 0)];
    if (!m) return;
    if (m !== HEARTBEAT) console.log(from, 'message', forLog(message));
    const rooms = joinedRooms().filter(({ pushes }) => pushes && m in pushes);
    this.news.tell(rooms, message as { rv?: number });
    const callback = connection.respone(m);
    if (callback?.(n, message)) return;
    if (!pushed(m, message, n) && !callback)
      console.warn(`do not response socket < ${from} > message: ${forLog(message)}`);
  }

  private startHeartbeat() {
    const i = hostUser()?.contentBy(game.User_base.id);
    const frame = encodeFrame({ v: 1, m: HEARTBEAT, i });
    this.connection?.startHeartBeat(HEARTBEAT, frame, HEARTBEAT_INTERVAL, HEARTBEATS_UNANSWERED);
  }

  close() {
    this.connection?.close();
    this.connection = null;
    this.connected = false;
  }

  connectedBySocket() {
    return this.connected;
  }

  /** The server's time when it told it last, whatever the device's clock has done since; 0 while it is not known. */
  toldTime() {
    return this.connection?.toldTime ?? 0;
  }
  /** The game clock: milliseconds of the server's time, or of the device's while the server's is not known. */
  time() {
    return this.connection?.time() ?? host.now();
  }

  /** The player has logged in elsewhere: here he can go on only with a new login. */
  leave() {
    this.close();
    this.displayError(this.error.connect);
  }

  /** Tells the player that the connection is lost, unless that is shown already. */
  displayError(code: number) {
    const views = ViewMan.share();
    if (views.isOpenNetError()) return;
    views.responseEvent({ type: game.evts.NET_ERROR, data: code });
    views.openNetError();
  }
}

export const Network = new GameNetwork();

declare module '../core/room' {
  interface Room {
    /** The line to the game server is open; `again` when it was before, and news has been lost meanwhile. */
    online?(again: boolean): void;
  }
}
