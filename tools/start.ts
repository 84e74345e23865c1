import { localServer, PORT } from './local';
import { buildResources } from './resources/build';
import { buildClient, serve } from './serve';

await buildResources();
const client = await buildClient(['index.html'], true);
const { address } = await serve(client, localServer(), PORT);
console.log(`\nThe game is at ${address}  (Ctrl-C ends it)\n`);
