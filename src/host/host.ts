import type { Oppo } from './minigame/Oppo';
import type { Vivo } from './minigame/Vivo';
import type { WeChat } from './minigame/WeChat';
import type { HostDisk } from './native';

/** What the game needs to know of the device and its software. */
export interface HostFacts {
  /** Runs inside a native shell; a quick-game host may say so too. */
  native: boolean;
  platform: 'browser' | 'wechat' | 'oppo' | 'vivo' | 'native';
  os: 'android' | 'ios' | 'other';
  /** The system language, like "zh". */
  language: string;
  browserType: string;
  browserVersion: string;
  /** The device's model, where the host knows it. */
  model?: string;
}

export interface HttpRequest {
  method: 'GET' | 'POST';
  address: string;
  headers?: Readonly<Record<string, string>>;
  body?: string;
  /** Raw bytes in place of text. */
  binary?: boolean;
  /** Milliseconds until the request counts as failed. */
  timeout: number;
}

/** `status` is 0 when no answer came. */
export interface HttpReply {
  status: number;
  text: string;
  bytes?: Uint8Array;
}

export const NO_ANSWER: HttpReply = { status: 0, text: '' };

export interface SocketEvents {
  onOpen(): void;
  onMessage(text: string): void;
  onError(): void;
  onClose(): void;
}

export interface HostSocket {
  readonly state: 'connecting' | 'open' | 'closing' | 'closed';
  send(text: string): void;
  close(): void;
}

/** A picture that the renderer can upload: an image bitmap, an image or a canvas, whatever the host has. */
export type HostPicture = object & {
  readonly width: number;
  readonly height: number;
  /**
   * The same picture with all its pixels, which takes little memory but time to draw; the other one can be closed once
   * it is uploaded.
   */
  readonly packed?: HostPicture;
  close?(): void;
};

export interface TextInput {
  text: string;
  placeholder: string;
  maxLength: number;
  password: boolean;
  /** Where the box stands on the screen, in screen pixels from the upper left. */
  box: { x: number; y: number; width: number; height: number };
  /** In screen pixels. */
  fontSize: number;
  onChange(text: string): void;
  onEnd(text: string): void;
}

export interface WebPage {
  address: string;
  /** The page asks to be closed by going to an address of this scheme. */
  closeScheme: string;
  onClose(): void;
  onError(): void;
}

/** The surface that the game is drawn on, and the touches on it. Sizes and places are in the host's own pixels. */
export interface HostScreen {
  /** What the renderer draws on. The renderer sets its size in device pixels. */
  readonly canvas: HTMLCanvasElement;
  /** Set where a WebGL 2 can be opened that draws nothing. */
  readonly onlyWebGL1?: boolean;
  /** What texts are written in, where that is not the game's own type. */
  readonly type?: string;
  /** `ratio`: device pixels for each of the host's; `top`: how far the host's own buttons reach down from the upper edge. */
  size(): { width: number; height: number; ratio: number; top?: number };
  onResize(callback: () => void): void;
  /** Fingers (a mouse is one of them), counted from the upper left. */
  onTouch(callback: (type: 'start' | 'move' | 'end' | 'cancel', finger: number, x: number, y: number) => void): void;
  /** Called before each frame of the device, with the time in milliseconds. */
  onFrame(callback: (time: number) => void): void;
  /** Loads these letters of the game's type, if they are missing. */
  wantType(letters: string, isBold: boolean): void;
  /** Whether all of these letters have loaded that can. */
  hasType(letters: string, isBold: boolean): boolean;
  /** Calls back with letters that have loaded: texts that were drawn without them have to be drawn again. */
  onType(callback: (letters: string) => void): void;
}

/**
 * A sound in the host's player. It can play several times at once. It begins at the second `from`. `onEnd` is called
 * once, also after a stop, and never before `play` has returned.
 */
export interface HostSound {
  play(options: { loop: boolean; volume: number; from?: number; onEnd?: () => void }): HostPlayback;
  dispose(): void;
}
export interface HostPlayback {
  volume: number;
  /** In seconds from the beginning of the sound. */
  readonly position: number;
  stop(): void;
}

/** The functions that the native shell can call, by name. */
export type NativeAnswers = Readonly<Record<string, (...values: never[]) => void>>;

/**
 * Everything that differs from host to host. Only this folder uses `document`, `window` or a host's object; the rest of
 * the client runs wherever there is a `Host`.
 */
export interface Host {
  readonly facts: HostFacts;
  /** The address that the game was opened with; empty where there is none. */
  pageAddress(): string;

  /** Milliseconds since 1970 by the device. */
  now(): number;
  /** Uniform in [0, 1). Tests seed it. */
  random(): number;
  /** From the system's secure source. */
  randomBytes(count: number): Uint8Array;
  /** Timers that do not depend on frames; the result stops them. */
  every(milliseconds: number, callback: () => void): () => void;
  after(milliseconds: number, callback: () => void): () => void;

  readonly storage: {
    get(key: string): string | null;
    /** Returns false when the device does not store it: then it lasts until the page is closed. */
    set(key: string, text: string): boolean;
    remove(key: string): void;
  };

  /** Calls back exactly once, with status 0 after the time-out at the latest. */
  http(request: HttpRequest, done: (reply: HttpReply) => void): void;
  socket(address: string, events: SocketEvents): HostSocket;

  /** The game's own files, by their path below the resources folder. */
  readonly resources: {
    text(path: string): Promise<string>;
    bytes(path: string): Promise<Uint8Array>;
    /** `detail`: the share of its width and height that is enough. */
    picture(path: string, detail?: number): Promise<HostPicture>;
    sound(path: string): Promise<HostSound>;
  };
  /** A picture from elsewhere: https only, without credentials; or one that lies in its address ("data:"). */
  remotePicture(address: string): Promise<HostPicture>;

  /** For painting out of sight. */
  createCanvas(width: number, height: number): HTMLCanvasElement;
  /** Null where the client runs without a screen. */
  readonly screen: HostScreen | null;
  /** Whether `editText` shows the text in the box itself; otherwise the keyboard has a line of its own for it. */
  readonly typesInBox: boolean;
  /** Lets the player type over the game; the result ends it. */
  editText(input: TextInput): () => void;
  /** Returns false when the host refuses. */
  copyText(text: string): boolean;
  openPage(address: string): void;
  /** Shows a page over the game; the result closes it. */
  showPage(page: WebPage): () => void;
  /**
   * Calls `hear` with messages of the page that frames the game, if it is of this origin; the result sends it one. Null
   * without such a page.
   */
  parentFrame?(origin: string, hear: (text: string) => void): ((text: string) => void) | null;
  keepScreenOn(on: boolean): void;
  restart(): void;
  /**
   * In browsers: loads the page anew if there is a line, since files of this release are gone for good. `hasWorked`: it has
   * shown something; otherwise this is done only once.
   */
  renew?(hasWorked: boolean): void;

  /** Calls a static method of the native shell. The answer can be undefined, late, or never come. */
  callNative?(className: string, method: string, ...values: (string | number | boolean)[]): Promise<unknown>;
  /** Gives the native shell functions by which it answers later. */
  hearNative?(answers: NativeAnswers): void;
  /** In the native app only. */
  readonly disk?: HostDisk;
  /** In the WeChat mini-game only: its accounts, payments, shares and videos. */
  readonly wechat?: WeChat;
  /** In OPPO's quick game only, and likewise VIVO's. */
  readonly oppo?: Oppo;
  readonly vivo?: Vivo;
}

/** The host that the client runs on. */
export let host: Host;

/** Called once, before anything else of the client runs. */
export function useHost(chosen: Host) {
  host = chosen;
}
