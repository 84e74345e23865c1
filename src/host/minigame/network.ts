import type { HostSocket, HttpReply, HttpRequest, SocketEvents } from '../host';
import type { MiniGame } from './MiniGame';

const NO_ANSWER: HttpReply = { status: 0, text: '' };

export function http(game: MiniGame, request: HttpRequest, done: (reply: HttpReply) => void) {
  const { method, address: url, headers: header, body: data, binary, timeout } = request;
  game.request({
    url,
    method,
    header,
    data,
    timeout,
    dataType: 'text',
    responseType: binary ? 'arraybuffer' : 'text',
    success({ statusCode: status, data }) {
      done(binary ? { status, text: '', bytes: new Uint8Array(data as ArrayBuffer) } : { status, text: String(data) });
    },
    fail: () => done(NO_ANSWER),
  });
}

export function socket(game: MiniGame, address: string, events: SocketEvents): HostSocket {
  const line = game.connectSocket({ url: address });
  let state: HostSocket['state'] = 'connecting';
  line.onOpen(() => {
    state = 'open';
    events.onOpen();
  });
  line.onMessage(({ data }) => events.onMessage(String(data)));
  line.onError(() => events.onError());
  line.onClose(() => {
    state = 'closed';
    events.onClose();
  });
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
