import type { HostSocket, SocketEvents } from '../src/host/host';
import { decodeFrame, encodeFrame } from '../src/net/codec';
import type { Fields } from './wire';

/** One player's game socket: the client's end as the client holds it, and the server's. */
export class Line implements HostSocket {
  state: HostSocket['state'] = 'connecting';

  constructor(
    private readonly events: SocketEvents,
    private readonly receive: (message: Fields) => void,
    private readonly closed: () => void,
  ) {}

  // The client's end

  send(frame: string) {
    const message = decodeFrame(frame);
    if (this.state === 'open' && message && typeof message === 'object') this.receive(message as Fields);
  }
  close() {
    this.end();
  }

  // The server's end: the client hears of everything a little later, as over a real line

  open() {
    queueMicrotask(() => {
      if (this.state !== 'connecting') return;
      this.state = 'open';
      this.events.onOpen();
    });
  }
  tell(message: object) {
    this.tellFrame(encodeFrame(message));
  }
  tellFrame(frame: string) {
    queueMicrotask(() => {
      if (this.state === 'open') this.events.onMessage(frame);
    });
  }
  hangUp() {
    queueMicrotask(() => {
      if (this.state === 'closed') return;
      this.end();
      this.events.onClose();
    });
  }

  private end() {
    if (this.state === 'closed') return;
    this.state = 'closed';
    this.closed();
  }
}
