import { localServer, PORT, welcome } from './local';
import { buildResources } from './resources/build';
import { buildClient, serve } from './serve';

const server = await localServer();
await buildResources();
const client = await buildClient(['index.html'], true);
welcome((await serve(client, server, PORT)).address);
