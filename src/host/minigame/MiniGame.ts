interface Answers<T> {
  success?(result: T): void;
  /** The arguments differ from host to host. */
  fail?(...words: unknown[]): void;
}

interface SystemInfo {
  /** In units of the host or in the screen's own pixels; touches use the same. */
  windowWidth: number;
  windowHeight: number;
  pixelRatio?: number;
  model: string;
  /** Like "Android 14". */
  system: string;
  /** Like "zh_CN". */
  language: string;
  version: string;
}

export interface Fingers {
  changedTouches: readonly { identifier: number; clientX: number; clientY: number }[];
}

export interface FileSystem {
  readFile(options: { filePath: string } & Answers<{ data: string | ArrayBuffer }>): void;
  readdir(options: { dirPath: string } & Answers<{ files: string[] }>): void;
  access(options: { path: string } & Answers<unknown>): void;
  saveFile(options: { tempFilePath: string; filePath: string } & Answers<unknown>): void;
  unlink(options: { filePath: string } & Answers<unknown>): void;
}

export interface Line {
  send(options: { data: string }): void;
  close(options: object): void;
  onOpen(listener: () => void): void;
  onMessage(listener: (message: { data: string | ArrayBuffer }) => void): void;
  onError(listener: () => void): void;
  onClose(listener: () => void): void;
}

export interface Sound {
  src: string;
  loop: boolean;
  volume: number;
  /** The start and the present position, in seconds. OPPO tells the latter as text. */
  startTime: number;
  readonly currentTime: number | string;
  play(): void;
  stop(): void;
  destroy(): void;
  onEnded(listener: () => void): void;
  onError(listener: () => void): void;
}

export interface Picture {
  src: string;
  readonly width: number;
  readonly height: number;
  onload: (() => void) | null;
  onerror: (() => void) | null;
}

/** The parts of a canvas that the renderer and the painter of texts use. */
export interface Canvas {
  width: number;
  height: number;
  getContext(kind: '2d' | 'webgl' | 'webgl2', options?: object): unknown;
}

/** The calls that all mini-game hosts have in common, as far as the game uses them. */
export interface MiniGame {
  /** Some phones may tell only a part, or nothing. */
  getSystemInfoSync(): Partial<SystemInfo> | undefined;
  /** The host's own buttons, over the game's upper right corner. */
  getMenuButtonBoundingClientRect?(): { bottom: number };
  getNotchHeightSync?(): { height: number };
  /** The first canvas is the screen. */
  createCanvas(): Canvas;
  createImage(): Picture;

  onTouchStart(listener: (fingers: Fingers) => void): void;
  onTouchMove(listener: (fingers: Fingers) => void): void;
  onTouchEnd(listener: (fingers: Fingers) => void): void;
  onTouchCancel(listener: (fingers: Fingers) => void): void;
  onWindowResize?(listener: () => void): void;
  onShow(listener: () => void): void;
  /** Called after a phone call or a video, during which the host has silenced all sounds. */
  onAudioInterruptionEnd?(listener: () => void): void;

  getFileSystemManager(): FileSystem;
  readonly env: { readonly USER_DATA_PATH: string };
  getStorageSync(key: string): string;
  setStorageSync(key: string, text: string): void;
  removeStorageSync(key: string): void;

  request(
    options: {
      url: string;
      method: 'GET' | 'POST';
      header?: Readonly<Record<string, string>>;
      data?: string;
      /** With any value but "json" the answer is not parsed. */
      dataType: 'text';
      responseType: 'text' | 'arraybuffer';
      timeout: number;
    } & Answers<{ statusCode: number; data: unknown }>,
  ): void;
  connectSocket(options: { url: string }): Line | undefined;
  downloadFile(options: { url: string } & Answers<{ statusCode: number; tempFilePath: string }>): void;

  /** Undefined on a phone that plays no sounds. */
  createInnerAudioContext(): Sound | undefined;
  showKeyboard(
    options: {
      defaultValue: string;
      maxLength: number;
      multiple: boolean;
      confirmHold: boolean;
      confirmType: 'done';
      keyboardType: 'text';
    } & Answers<unknown>,
  ): void;
  /** Fails when there is none. */
  hideKeyboard(options: Answers<unknown>): void;
  onKeyboardInput(listener: (typed: { value: string }) => void): void;
  /** Called when the keyboard has closed, for whatever reason. */
  onKeyboardComplete(listener: (typed: { value: string }) => void): void;

  setClipboardData(options: { data: string }): void;
  setKeepScreenOn(options: { keepScreenOn: boolean }): void;
}
