import type { Line } from './MiniGame';

/** A socket in the form of browsers, with its listeners as properties. */
export interface BrowserLine {
  send(text: string): void;
  close(): void;
  onopen: (() => void) | null;
  onmessage: ((message: { data: string | ArrayBuffer }) => void) | null;
  onerror: (() => void) | null;
  onclose: (() => void) | null;
}

export const lineOf = (line: BrowserLine): Line => ({
  send: ({ data }) => line.send(data),
  close: () => line.close(),
  onOpen: (listener) => (line.onopen = listener),
  onMessage: (listener) => (line.onmessage = listener),
  onError: (listener) => (line.onerror = listener),
  onClose: (listener) => (line.onclose = listener),
});
