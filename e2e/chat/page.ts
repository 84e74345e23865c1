import { App } from '../../src/core/app/App';
import { loadPlatform } from '../../src/core/app/zorvPlatform';
import { joinRooms } from '../../src/core/room';
import { User_base } from '../../src/core/tables/User_base';
import { browserHost } from '../../src/host/browser';
import { useHost } from '../../src/host/host';
import { net } from '../../src/net';
import { NetProtocol } from '../../src/net/NetProtocol';
import { Network } from '../../src/net/Network';
import { UserSystem } from '../../src/net/UserSystem';
import { platform } from '../../src/platform';

/** A client without screens. The page's address names the player, and typed lines go to all. */
useHost(browserHost());
const input = document.querySelector('input') as HTMLInputElement;
const list = document.querySelector('ul') as HTMLUListElement;

function show(text: string) {
  const line = document.createElement('li');
  line.textContent = text;
  list.append(line);
}
joinRooms([net, platform, { components: {}, pushes: { 4: ({ snm, cn }) => show(`${snm}：${cn}`) } }]);

input.onchange = () => NetProtocol.share().sendWorldChatContent(input.value, 1, (n) => n && show(`refused: ${n}`));

function enter() {
  const address = UserSystem.share().hostUser()?.contentBy(User_base.socket_address) ?? '';
  Network.createCommonSocket(address, (ok) => {
    input.disabled = !ok;
  });
}
const name = decodeURIComponent(location.search.slice(1));
loadPlatform().then(() => {
  App.share().setup();
  UserSystem.share().login(
    null,
    null,
    null,
    () => NetProtocol.share().selectHero(1, name, 1, 1, 1, enter),
    (reply) => show(`no login: ${reply?.rs}`),
  );
});
