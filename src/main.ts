import { start } from './core/Main';
import { openScreen, registerComponents } from './engine';
import { browserHost } from './host/browser';
import { useHost } from './host/host';
import { rooms } from './rooms';

const host = browserHost();
useHost(host);
await openScreen(host.screen);
for (const room of rooms) registerComponents(room.components);
for (const room of rooms) room.join?.();
start();
