import type { IncomingMessage, ServerResponse } from 'node:http';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import { buildClient, type Client } from './client';
import { send, sendResource } from './files';

/** Serves the client and a game server at one port, or at a free one if it is taken. By default players are not stored. */
export async function serve(client: Client, server = new GameServer({ folder: null }), port = 0) {
  /** Returns false when the request is not for a file of the client. */
  const answer = (request: IncomingMessage, response: ServerResponse) => {
    const path = (request.url ?? '')
      .slice(1)
      .replace(/\?.*/, '')
      .replace(/(^|\/)$/, '$1index.html')
      // Each page looks for the resources beside itself.
      .replace(/.*\/(?=res\/)/, '');
    const resource = /^res\/\w+\/(.*)/.exec(path)?.[1];
    const file = client.get(path);
    if (file !== undefined) send(request, response, file);
    else if (resource) sendResource(request, response, resource);
    return resource !== undefined || file !== undefined;
  };
  const line = await listen(server, port, answer).catch(() => listen(server, 0, answer));
  return { address: `http://127.0.0.1:${line.port}/`, close: line.close };
}

/** Builds the client with all its pages, and serves it. */
export const serveClient = async (server?: GameServer) => serve(await buildClient(), server);
