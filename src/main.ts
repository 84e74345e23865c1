import { start } from './core/Main';
import { registerComponents, startEngine } from './engine';
import { browserHost } from './host/browser';
import { useHost } from './host/host';
import { rooms } from './rooms';

useHost(browserHost());
await startEngine();
for (const room of rooms) registerComponents(room.components);
for (const room of rooms) room.join?.();
start();
