import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { createCanvas, Image } from '@napi-rs/canvas';
import type {
  Host,
  HostFacts,
  HostPicture,
  HostPlayback,
  HostSocket,
  HostSound,
  HttpReply,
  HttpRequest,
  NativeAnswers,
  SocketEvents,
  TextInput,
  WebPage,
} from '../host';
import type { Oppo } from '../minigame/Oppo';
import type { Vivo } from '../minigame/Vivo';
import type { WeChat } from '../minigame/WeChat';
import { Clock } from './Clock';
import type { TestDisk } from './TestDisk';
import type { TestScreen } from './TestScreen';
import { registerType } from './type';

const RESOURCES = fileURLToPath(new URL('../../../build/res/', import.meta.url));

/** A sound that plays now; `stop` stands for its end too. */
export interface Playing extends HostPlayback {
  path: string;
  loop: boolean;
}

/** Null for no answer; `delay` replaces the host's `latency`. */
type Answer = (HttpReply & { delay?: number }) | null;

/**
 * A host without a screen: its clock stands still until `advance`, random numbers are seeded, the network is a
 * function.
 */
export class TestHost extends Clock implements Host {
  readonly facts: HostFacts = {
    native: false,
    platform: 'browser',
    os: 'other',
    language: 'zh',
    browserType: 'chrome',
    browserVersion: '120',
  };
  address = 'https://game.test/';
  readonly stored = new Map<string, string>();
  /** Set when the device stores nothing from now on. */
  forgets = false;
  /** Replace the built resources, by path. */
  readonly files = new Map<string, string | Uint8Array>();
  /** Answers `http`; without a reply the request times out. It must not wait for the clock. */
  answer: (request: HttpRequest) => Answer | Promise<Answer> = () => null;
  /** Milliseconds that each reply takes. */
  latency = 0;
  /** The other end of `socket`. */
  connect: (address: string, events: SocketEvents) => HostSocket = () => ({ state: 'closed', send() {}, close() {} });

  private readonly unkept = new Map<string, string>();

  // What the game has done to its host
  readonly playing = new Set<Playing>();
  /** The paths of all sounds played so far. */
  readonly heard: string[] = [];
  typing: TextInput | null = null;
  page: WebPage | null = null;
  readonly opened: string[] = [];
  copied = '';
  refusesCopies = false;
  awake = false;
  restarts = 0;

  pageAddress() {
    return this.address;
  }

  randomBytes(count: number) {
    return Uint8Array.from({ length: count }, () => Math.floor(this.random() * 256));
  }

  readonly storage = {
    get: (key: string) => this.unkept.get(key) ?? this.stored.get(key) ?? null,
    set: (key: string, text: string) => {
      if (this.forgets) this.unkept.set(key, text);
      else this.stored.set(key, text);
      return !this.forgets;
    },
    remove: (key: string) => {
      this.stored.delete(key);
      this.unkept.delete(key);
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
      .then((reply) => reply && this.after(reply.delay || this.latency, () => end(reply)), fail);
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

  /** Resolves when `answer` has finished with all requests. */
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
    return this.files.get(path) ?? readFileSync(this.disk?.fileOfPage(`res/${path}`) ?? RESOURCES + path);
  }

  private async decode(data: string | Uint8Array): Promise<HostPicture> {
    const image = new Image();
    image.src = Buffer.from(data);
    await image.decode();
    return image;
  }

  private sound(path: string): HostSound {
    return {
      play: ({ loop, volume, from = 0, onEnd }) => {
        const began = this.now() - 1000 * from;
        const stop = () => {
          if (this.playing.delete(playing)) this.after(0, () => onEnd?.());
        };
        const position = () => (this.now() - began) / 1000;
        const playing = {
          ...{ path, loop, volume, stop },
          get position() {
            return position();
          },
        };
        this.heard.push(path);
        this.playing.add(playing);
        return playing;
      },
      dispose() {},
    };
  }

  /** Takes the picture from `files` by its address, unless the address contains it. */
  async remotePicture(address: string) {
    const [, inside] = /^data:image\/\w+;base64,(.*)/.exec(address) ?? [];
    const data = inside ? Buffer.from(inside, 'base64') : this.files.get(address);
    if (!data) throw new Error('no picture there');
    return this.wait(this.decode(data));
  }

  // The screen

  createCanvas(width: number, height: number) {
    registerType();
    return createCanvas(width, height) as unknown as HTMLCanvasElement;
  }
  /** Has to be set before anything listens to its touches. The engine draws nothing on it. */
  screen: TestScreen | null = null;

  readonly typesInBox = true;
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
    if (this.refusesCopies) return false;
    this.copied = text;
    return true;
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
  restart() {
    this.restarts++;
  }

  /** Set by tests with a page around the game. */
  parentFrame?: Host['parentFrame'];

  callNative?: Host['callNative'];
  /** The functions by which the native shell can answer. */
  answers: Readonly<Record<string, (...values: unknown[]) => void>> = {};
  hearNative(answers: NativeAnswers) {
    this.answers = answers as typeof this.answers;
  }
  /** Set for a native app. */
  disk?: TestDisk;
  /** One of these is set for a mini-game, together with `facts`. */
  wechat?: WeChat;
  oppo?: Oppo;
  vivo?: Vivo;
}
