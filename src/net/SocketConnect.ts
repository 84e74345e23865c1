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
  private mSendQueue: { cmd: number; content: string; callback?: ReplyCallback }[] = [];
  /** Ends the heartbeat. */
  private mScheduler: (() => void) | null = null;
  private mServerTime = 0;
  private mReceivedServerTime = 0;
  /** What the server has said last, whatever the device's clock has done since; 0 while it is not known. */
  toldTime = 0;

  /** `onReady` runs when the messages that waited for the opening have been sent; `again` after the first attempt. */
  createSocketClient(
    address: string,
    handlers: Omit<SocketHandlers, 'onOpen'> & { onOpen(): void; onReady(again: boolean): void },
  ) {
    this.mClient = new WebSocketClient();
    const broken = () => {
      this.mSendQueue = [];
      this.stopHeartBeat();
    };
    this.mClient.connect(address, {
      onMessage: handlers.onMessage,
      onOpen: (again) => {
        handlers.onOpen();
        this.sendCachedMessage();
        handlers.onReady(again);
      },
      onError: () => {
        broken();
        handlers.onError();
      },
      onGiveUp: () => {
        broken();
        handlers.onGiveUp();
      },
    });
  }

  serverAddress() {
    return this.mClient?.serverAddress() ?? '';
  }

  /** Returns false when it could not be sent now; with `queue` it is then sent at the next opening. */
  send(cmd: number, content: string, callback?: ReplyCallback, queue = false) {
    if (!this.mClient) return false;
    if (!this.mClient.send(content)) {
      if (queue) this.mSendQueue.push({ cmd, content, callback });
      return false;
    }
    if (callback) this.mResponseFuncs.set(cmd, callback);
    return true;
  }

  sendCachedMessage() {
    for (let next = this.mSendQueue[0]; next; next = this.mSendQueue[0]) {
      if (!this.send(next.cmd, next.content, next.callback)) {
        console.warn('doesnot send all cached messages.');
        return;
      }
      this.mSendQueue.shift();
    }
  }

  /** The callback for messages of this id. */
  respone(cmd: number) {
    return this.mResponseFuncs.get(cmd);
  }

  /** Sends the frame at each interval. When more than `most` in a row stay unanswered, it stops and calls `lost`. */
  startHeartBeat(cmd: number, content: string, interval: number, most: number, lost: () => void) {
    this.stopHeartBeat();
    let unanswered = 0;
    let sent = 0;
    const answered: ReplyCallback = (n, { r }) => {
      unanswered = 0;
      const time = Number(r);
      if (n === 0 && time > 0) {
        this.toldTime = time;
        this.mReceivedServerTime = host.now();
        this.mServerTime = time + Math.floor((this.mReceivedServerTime - sent) / 2);
      }
      return true;
    };
    const beat = () => {
      if (unanswered > most) {
        console.warn('heart beat lost.');
        return lost();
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

  /** For a socket that is still open, but over which nothing comes any more. */
  redial() {
    this.stopHeartBeat();
    this.mClient?.redial();
  }

  /** The server's clock, or the device's while the server's is not known. */
  time() {
    if (!this.mServerTime) return host.now();
    return this.mServerTime + host.now() - this.mReceivedServerTime;
  }

  close() {
    this.stopHeartBeat();
    this.mClient?.disconnect();
    this.mClient = null;
  }
}
