import { host } from '../host/host';
import type { WireFields } from './operation';
import type { SocketCallback } from './shapes';
import { type SocketHandlers, WebSocketClient } from './WebSocketClient';

type ReplyCallback = SocketCallback<WireFields>;

/** A connection to the game socket: callbacks by message id, the heartbeat and the server's clock. */
export class SocketConnect {
  private mClient: WebSocketClient | null = null;
  /** By message id; each stays until a newer send of the id replaces it. */
  private readonly mResponseFuncs = new Map<number, ReplyCallback>();
  private mSendQueue: [cmd: number, content: string, callback?: ReplyCallback][] = [];
  private mScheduler: (() => void) | null = null;
  /** The server's time when it told it last, and by how much its clock is ahead of the device's. */
  toldTime = 0;
  private ahead = 0;

  createSocketClient(address: string, handlers: SocketHandlers) {
    this.mClient = new WebSocketClient();
    const broken = (tell: () => void) => () => {
      this.mSendQueue = [];
      this.stopHeartBeat();
      tell();
    };
    this.mClient.connect(address, {
      ...handlers,
      onOpen: () => {
        handlers.onOpen();
        this.sendCachedMessage();
      },
      onError: broken(handlers.onError),
      onGiveUp: broken(handlers.onGiveUp),
    });
  }

  /** Returns false when it could not be sent now; with `queue` it is then sent at the next opening. */
  send(cmd: number, content: string, callback?: ReplyCallback, queue = false) {
    const isSent = !!this.mClient?.send(content);
    if (isSent && callback) this.mResponseFuncs.set(cmd, callback);
    if (!isSent && this.mClient && queue) this.mSendQueue.push([cmd, content, callback]);
    return isSent;
  }
  sendCachedMessage() {
    while (this.mSendQueue[0] && this.send(...this.mSendQueue[0])) this.mSendQueue.shift();
    if (this.mSendQueue.length) console.warn('doesnot send all cached messages.');
  }

  respone(cmd: number) {
    return this.mResponseFuncs.get(cmd);
  }

  /** Sends the frame at each interval. When more than `most` in a row stay unanswered, the socket is dialled anew. */
  startHeartBeat(cmd: number, content: string, interval: number, most: number) {
    this.stopHeartBeat();
    let unanswered = 0;
    let sent = 0;
    const answered: ReplyCallback = (n, { r }) => {
      unanswered = 0;
      const time = Number(r);
      if (n === 0 && time > 0) {
        this.toldTime = time;
        this.ahead = time + Math.floor((host.now() - sent) / 2) - host.now();
      }
      return true;
    };
    const beat = () => {
      if (unanswered > most) {
        console.warn('heart beat lost.');
        this.stopHeartBeat();
        // It is still open, but nothing comes any more.
        return this.mClient?.redial();
      }
      unanswered++;
      sent = host.now();
      this.send(cmd, content, answered);
    };
    this.mScheduler = host.every(interval, beat);
    beat();
  }
  stopHeartBeat() {
    this.mScheduler?.();
    this.mScheduler = null;
  }

  time() {
    return host.now() + this.ahead;
  }

  close() {
    this.stopHeartBeat();
    this.mClient?.disconnect();
    this.mClient = null;
  }
}
