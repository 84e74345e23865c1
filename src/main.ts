import { start } from './core/Main';
import { joinRooms } from './core/room';
import { assetsSettled, startEngine } from './engine';
import { browserHost } from './host/browser';
import { useHost } from './host/host';
import { rooms } from './rooms';

const host = browserHost();
useHost(host);
await startEngine();
joinRooms(rooms);
start();
await assetsSettled();
host.screen.endLoading();
