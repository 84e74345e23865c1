import { endServices } from '../../core/service';
import { useHost } from '../host';
import { TestHost } from './TestHost';

// Node.js before 21 has no `navigator`, and the renderer asks for one when it is loaded.
globalThis.navigator ??= { userAgent: 'node' } as Navigator;

const { director, startEngine } = await import('../../engine');
const { forgetAssets } = await import('../../engine/assets');
const { forgetComponents } = await import('../../engine/component');
const { joinRooms } = await import('../../core/room');
const { i18n } = await import('../../core/texts/i18n');
const { Network } = await import('../../net/Network');

// Test files share their modules, so everything is reset for each of them.
director.run(null);
director.resize({ width: 1080, height: 1920, top: 0, pixels: 0 });
forgetAssets();
forgetComponents();
joinRooms([]);
endServices('game');
// Otherwise it would keep the clock of the last file's server.
Network.close();
Object.assign(i18n, { languages: { en: {} }, curLang: '' });
useHost(new TestHost());
await startEngine();
