import { readFileSync } from 'node:fs';
import { createServer, get, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';
import type { HttpReply, HttpRequest } from '../../host/host';

type Fault = 'cut' | 'garbled' | 'missing';

/** The update host: a real file server with a published folder for each channel, and faults on demand. */
export class UpdateServer {
  /** Faults by the ending of the path; each lasts until it is removed. */
  readonly faults = new Map<string, Fault>();
  /** What was asked for, in order. */
  asked: string[] = [];
  private readonly server = createServer(({ url = '' }, response) => {
    this.asked.push(url);
    const fault = [...this.faults].find(([ending]) => url.endsWith(ending))?.[1];
    try {
      this.send(response, readFileSync(join(this.folder, url)), fault);
    } catch {
      response.writeHead(404).end();
    }
  });

  /** `address` is the public address of the folder with those of the channels. */
  constructor(
    readonly folder: string,
    private readonly address: string,
  ) {}

  private send(response: ServerResponse, content: Buffer, fault?: Fault) {
    if (fault === 'missing') return response.writeHead(404).end();
    response.writeHead(200, { 'Content-Length': content.length });
    if (fault === 'cut') return response.write(content.subarray(0, -1), () => response.destroy());
    response.end(fault === 'garbled' ? content.map((byte) => byte ^ 1) : content);
  }

  open() {
    return new Promise<void>((resolve) => this.server.listen(0, '127.0.0.1', resolve));
  }
  close() {
    this.server.closeAllConnections();
    this.server.close();
  }

  /** Takes the requests of a client; nobody else has such addresses. */
  answer = async ({ address }: HttpRequest): Promise<HttpReply | null> => {
    if (!address.startsWith(this.address)) return null;
    const { port } = this.server.address() as AddressInfo;
    const url = `http://127.0.0.1:${port}${address.slice(this.address.length)}`;
    const reply = await new Promise<IncomingMessage>((resolve, reject) => get(url, resolve).on('error', reject));
    return { status: reply.statusCode ?? 0, text: '', bytes: new Uint8Array(await buffer(reply)) };
  };
}
