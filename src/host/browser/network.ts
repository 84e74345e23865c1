import {
  type HostPicture,
  type HostSocket,
  type HttpReply,
  type HttpRequest,
  NO_ANSWER,
  type SocketEvents,
} from '../host';
import { unpackedPicture } from './picture';

/** The most bytes, and pixels each way, of a picture from elsewhere: the game only shows faces and banners. */
const LARGEST_PICTURE = { bytes: 2 ** 21, side: 2048 };

/** Like "https:"; empty when the text is no address. */
export function schemeOf(address: string) {
  try {
    return new URL(address).protocol;
  } catch {
    return '';
  }
}

export function http(request: HttpRequest, done: (reply: HttpReply) => void) {
  ask(request)
    .catch(() => NO_ANSWER)
    .then(done);
}

async function ask({ method, address, headers, body, binary, timeout }: HttpRequest): Promise<HttpReply> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), timeout);
  try {
    const { signal } = patience;
    const reply = await fetch(address, { method, headers, body, signal, credentials: 'omit' });
    if (!binary) return { status: reply.status, text: await reply.text() };
    return { status: reply.status, text: '', bytes: new Uint8Array(await reply.arrayBuffer()) };
  } finally {
    clearTimeout(timer);
  }
}

const STATES = ['connecting', 'open', 'closing', 'closed'] as const;

export function socket(address: string, events: SocketEvents): HostSocket {
  let line: WebSocket;
  try {
    line = new WebSocket(address);
  } catch {
    // The browser refuses the address itself. That is told like any other failure.
    setTimeout(() => {
      events.onError();
      events.onClose();
    });
    return { state: 'closed', send() {}, close() {} };
  }
  line.onopen = () => events.onOpen();
  line.onmessage = ({ data }) => events.onMessage(String(data));
  line.onerror = () => events.onError();
  line.onclose = () => events.onClose();
  return {
    get state() {
      return STATES[line.readyState] ?? 'closed';
    },
    send(text) {
      if (line.readyState === WebSocket.OPEN) line.send(text);
    },
    close: () => line.close(),
  };
}

export async function remotePicture(address: string): Promise<HostPicture> {
  if (!['https:', 'data:'].includes(schemeOf(address))) throw new Error('the address is not https');
  const reply = await fetch(address, { credentials: 'omit', referrerPolicy: 'no-referrer' });
  if (!reply.ok || !reply.body) throw new Error(`no picture there (${reply.status})`);
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let size = 0;
  const reader = reply.body.getReader();
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    parts.push(part.value);
    size += part.value.length;
    if (size > LARGEST_PICTURE.bytes) {
      await reader.cancel();
      throw new Error('the picture is too large');
    }
  }
  const picture = await unpackedPicture(new Blob(parts));
  if (Math.max(picture.width, picture.height) <= LARGEST_PICTURE.side) return picture;
  picture.close?.();
  throw new Error('the picture is too large');
}
