import { type HostSocket, type HttpReply, type HttpRequest, NO_ANSWER, type SocketEvents } from '../host';
import type { MiniGame } from './MiniGame';

export function http(game: MiniGame, request: HttpRequest, done: (reply: HttpReply) => void) {
  const { method, address: url, headers: header, body: data, binary, timeout } = request;
  let isOpen = true;
  const end = (reply: HttpReply) => {
    if (!isOpen) return;
    isOpen = false;
    clearTimeout(timer);
    done(reply);
  };
  const fail = () => end(NO_ANSWER);
  // Not every host observes the timeout.
  const timer = setTimeout(fail, timeout);
  game.request({
    url,
    method,
    header,
    data,
    timeout,
    dataType: 'text',
    responseType: binary ? 'arraybuffer' : 'text',
    success({ statusCode: status, data }) {
      if (binary) return end({ status, text: '', bytes: new Uint8Array(data as ArrayBuffer) });
      // VIVO's own documents disagree on the type for which it does not read the JSON itself.
      end({ status, text: typeof data === 'string' ? data : JSON.stringify(data) });
    },
    fail,
  });
}

export function socket(game: MiniGame, address: string, events: SocketEvents): HostSocket {
  const line = game.connectSocket({ url: address });
  if (!line) return noLine(events);
  let state: HostSocket['state'] = 'connecting';
  const close = () => {
    if (state === 'closed') return;
    state = 'closed';
    events.onClose();
  };
  line.onOpen(() => {
    // Closing has no effect while a line is still being dialled, so it is closed here.
    if (state !== 'connecting') return line.close({});
    state = 'open';
    events.onOpen();
  });
  line.onMessage(({ data }) => events.onMessage(String(data)));
  line.onError(() => {
    if (state === 'closed') return;
    events.onError();
    line.close({});
    // Not every host tells of the end of a line that has never been open.
    close();
  });
  line.onClose(close);
  return {
    get state() {
      return state;
    },
    send(data) {
      if (state === 'open') line.send({ data });
    },
    close() {
      if (state !== 'closed') state = 'closing';
      line.close({});
    },
  };
}

function noLine(events: SocketEvents): HostSocket {
  setTimeout(() => {
    events.onError();
    events.onClose();
  });
  return { state: 'closed', send() {}, close() {} };
}
