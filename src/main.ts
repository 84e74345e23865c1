import { start } from './core/Main';
import { joinRooms } from './core/room';
import { assetsSettled, startEngine } from './engine';
import { useHost } from './host/host';
import { pageHost } from './host/native';
import { rooms } from './rooms';
import { startInstalled } from './update/installed';

const host = pageHost();
useHost(host);
if (!(await startInstalled())) {
  await startEngine();
  joinRooms(rooms);
  start();
  await assetsSettled();
  host.screen.endLoading();
}
