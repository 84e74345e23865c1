import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { Image } from '@napi-rs/canvas';
import type {
  Host,
  HostFacts,
  HostPicture,
  HostPlayback,
  HostSocket,
  HostSound,
  HttpReply,
  HttpRequest,
  SocketEvents,
  TextInput,
  WebPage,
} from '../host';

const RESOURCES = fileURLToPath(new URL('../../../build/res/', import.meta.url));

interface Timer {
  at: number;
  /** 0: only once. */
  interval: number;
  callback: () => void;
}

/** A sound that plays now; `stop` stands for its end too. */
export interface Playing extends HostPlayback {
  path: string;
  loop: boolean;
}

/** A host without a screen: its clock stands still until `advance`, its chance is seeded, its network is a function. */
export class TestHost implements Host {
  readonly facts: HostFacts = {
    native: false,
    platform: 'browser',
    os: 'other',
    language: 'zh',
    browserType: 'chrome',
    browserVersion: '120',
  };
  address = 'https://game.test/';
  time = Date.UTC(2024, 0, 1, 4);
  seed = 1;
  readonly stored = new Map<string, string>();
  /** Stand in for the built resources, by path. */
  readonly files = new Map<string, string | Uint8Array>();
  /** The other end of `http`; without a reply the request runs into its time-out. It must not wait for the clock. */
  answer: (request: HttpRequest) => HttpReply | null | Promise<HttpReply | null> = () => null;
  /** Milliseconds that a reply is under way. */
  latency = 0;
  /** The other end of `socket`. */
  connect: (address: string, events: SocketEvents) => HostSocket = () => ({ state: 'closed', send() {}, close() {} });

  // What the game has done to its host
  readonly playing = new Set<Playing>();
  /** The paths of all sounds played so far. */
  readonly heard: string[] = [];
  typing: TextInput | null = null;
  page: WebPage | null = null;
  readonly opened: string[] = [];
  copied = '';
  awake = false;
  restarts = 0;

  private readonly timers = new Set<Timer>();
  private readonly watchers: ((visible: boolean) => void)[] = [];

  pageAddress() {
    return this.address;
  }

  // Time and chance

  now() {
    return this.time;
  }

  /** Moves the clock on and runs the timers that fall due, each at its own moment. */
  advance(milliseconds: number) {
    const end = this.time + milliseconds;
    for (;;) {
      let next: Timer | undefined;
      for (const timer of this.timers) if (timer.at <= end && (!next || timer.at < next.at)) next = timer;
      if (!next) break;
      this.time = next.at;
      if (next.interval) next.at += next.interval;
      else this.timers.delete(next);
      next.callback();
    }
    this.time = end;
  }

  every(milliseconds: number, callback: () => void) {
    return this.addTimer(callback, milliseconds, Math.max(1, milliseconds));
  }
  after(milliseconds: number, callback: () => void) {
    return this.addTimer(callback, milliseconds, 0);
  }
  private addTimer(callback: () => void, delay: number, interval: number) {
    const timer = { at: this.time + Math.max(0, delay), interval, callback };
    this.timers.add(timer);
    return () => {
      this.timers.delete(timer);
    };
  }

  /** Mulberry32: the same seed gives the same game. */
  random() {
    this.seed = (this.seed + 0x6d2b79f5) | 0;
    let t = Math.imul(this.seed ^ (this.seed >>> 15), 1 | this.seed);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  }
  randomBytes(count: number) {
    return Uint8Array.from({ length: count }, () => Math.floor(this.random() * 256));
  }

  readonly storage = {
    get: (key: string) => this.stored.get(key) ?? null,
    set: (key: string, text: string) => {
      this.stored.set(key, text);
    },
    remove: (key: string) => {
      this.stored.delete(key);
    },
  };

  // Network

  http(request: HttpRequest, done: (reply: HttpReply) => void) {
    let open = true;
    const end = (reply: HttpReply) => {
      if (!open) return;
      open = false;
      done(reply);
    };
    const fail = () => end({ status: 0, text: '' });
    this.after(request.timeout, fail);
    const answered = Promise.resolve(request)
      .then((asked) => this.answer(asked))
      .then((reply) => reply && this.after(this.latency, () => end(reply)), fail);
    this.wait(answered);
  }

  socket(address: string, events: SocketEvents) {
    return this.connect(address, events);
  }

  private readonly busy = new Set<Promise<unknown>>();

  private wait<T>(work: Promise<T>) {
    const watched: Promise<unknown> = work.catch(() => {}).finally(() => this.busy.delete(watched));
    this.busy.add(watched);
    return work;
  }

  /** Ends when the other end has done its part of all that it was asked. */
  async settled() {
    while (this.busy.size) await Promise.all(this.busy);
  }

  // Resources

  readonly resources = {
    text: async (path: string) => Buffer.from(this.file(path)).toString('utf8'),
    bytes: async (path: string) => new Uint8Array(Buffer.from(this.file(path))),
    picture: async (path: string) => this.decode(this.file(path)),
    sound: async (path: string) => {
      this.file(path);
      return this.sound(path);
    },
  };

  private file(path: string): string | Uint8Array {
    return this.files.get(path) ?? readFileSync(RESOURCES + path);
  }

  private async decode(data: string | Uint8Array): Promise<HostPicture> {
    const image = new Image();
    image.src = Buffer.from(data);
    await image.decode();
    return image;
  }

  private sound(path: string): HostSound {
    return {
      play: ({ loop, volume, onEnd }) => {
        const stop = () => {
          if (this.playing.delete(playing)) this.after(0, () => onEnd?.());
        };
        const playing = { path, loop, volume, stop };
        this.heard.push(path);
        this.playing.add(playing);
        return playing;
      },
      dispose() {},
    };
  }

  /** Looks among `files` for the address. */
  async remotePicture(address: string) {
    const data = this.files.get(address);
    if (!data) throw new Error(`no picture at ${address}`);
    return this.wait(this.decode(data));
  }

  // The screen

  readonly screen = null;

  editText(input: TextInput) {
    this.typing = input;
    return () => {
      if (this.typing === input) this.typing = null;
    };
  }

  /** Types into the open text box and leaves it. */
  type(text: string) {
    const input = this.typing;
    this.typing = null;
    input?.onChange(text);
    input?.onEnd(text);
  }

  copyText(text: string) {
    this.copied = text;
  }
  openPage(address: string) {
    this.opened.push(address);
  }
  showPage(page: WebPage) {
    this.page = page;
    return () => {
      if (this.page === page) this.page = null;
    };
  }
  keepScreenOn(on: boolean) {
    this.awake = on;
  }
  onVisible(callback: (visible: boolean) => void) {
    this.watchers.push(callback);
  }
  /** The player leaves the game or comes back. */
  show(visible: boolean) {
    for (const callback of this.watchers) callback(visible);
  }
  restart() {
    this.restarts++;
  }

  callNative?: Host['callNative'];
}
