import { vi } from 'vitest';
import type { GameServer } from '../../../gameserver/GameServer';
import { onTestHost } from '../../../gameserver/onTestHost';
import { App } from '../../core/app/App';
import { SceneSession } from '../../core/app/SceneSession';
import { joinRooms, resetRooms } from '../../core/room';
import { endServices } from '../../core/service';
import { User_base } from '../../core/tables/User_base';
import { provideLayouts } from '../../core/test/layouts';
import { runBareScene } from '../../core/test/scene';
import { game } from '../../core/views/game';
import { ViewMan, type ViewName } from '../../core/views/ViewMan';
import { seekNode } from '../../core/zorv';
import { Button, type Component, type NodeData } from '../../engine';
import { useHost } from '../../host/host';
import { hush } from '../../host/test/hush';
import { play, playUntil } from '../../host/test/play';
import { TestHost } from '../../host/test/TestHost';
import { NetProtocol } from '../../net/NetProtocol';
import { Network } from '../../net/Network';
import type { ServerPart } from '../../net/operations/account';
import { playerId, UserSystem } from '../../net/UserSystem';
import { rooms } from '../../rooms';
import { Loader } from '../Loader';
import { ServerSystem } from '../ServerSystem';

/**
 * A new client without a screen, and a new game server; nobody has logged in yet. With `before`, that client is closed
 * and the game is opened again on the same phone and server.
 */
export function newClient(
  layouts: Readonly<Record<string, NodeData>> = {},
  before?: { host: TestHost; server: GameServer },
) {
  vi.restoreAllMocks();
  hush();
  SceneSession.share().closeWorld();
  resetRooms();
  endServices('game');
  const host = before?.host ?? new TestHost();
  host.stopTimers();
  useHost(host);
  joinRooms(rooms);
  const server = before?.server ?? onTestHost(host);
  App.share().setup();
  UserSystem.share().logout(() => {});
  Network.addresses = ServerSystem.share();
  runBareScene();
  provideLayouts(layouts);
  const toasts: string[] = [];
  game.toast = { show: (key) => toasts.push(key), close() {} };
  /** Lets the server list these zones in place of its own. */
  const list = (is: Partial<ServerPart>[], more: object = {}) => {
    const { answer } = host;
    const addr = `${ServerSystem.share().getOriginAddress()}lobby/`;
    const text = JSON.stringify({ rs: 0, is: is.map((part) => ({ st: 3, na: 'n', na2: '', addr, ...part })), ...more });
    host.answer = (request) => (request.address.includes('server/list') ? { status: 200, text } : answer(request));
  };
  return { host, server, toasts, list };
}

/** The player logs in by device or with an account, with a new hero the first time, and is online. No room is told. */
export async function enterGame(platform?: number, account?: string, token?: string) {
  UserSystem.share().login(
    platform,
    account,
    token,
    () => NetProtocol.share().selectHero(1, '小满', 1, 2, 3),
    () => {},
  );
  await play(0.2);
  const user = UserSystem.share().hostUser()!;
  Network.createCommonSocket(user.contentBy(User_base.socket_address));
  await play(0.2);
  return { user, id: Number(user.contentBy(User_base.id)) };
}

/** The names of all requests from now on. */
export function listen(host: TestHost) {
  const asked: string[] = [];
  const { answer } = host;
  host.answer = (request) => {
    asked.push(request.address.replace(/^.*\/lobby\/|\?.*|\/1$/g, ''));
    return answer(request);
  };
  return asked;
}

/** From now on the server does not tell how often the player's data has changed. */
export function hideCounts(host: TestHost) {
  const { answer } = host;
  host.answer = async (request) => {
    const reply = await answer(request);
    return reply && { ...reply, text: reply.text.replace(/,?"rv":\d+/g, '') };
  };
}

/** A login with the loading screen, up to the home screen, as every player has it. */
export async function comeHome() {
  const login = (done: () => void) => UserSystem.share().login(null, null, null, done, () => {});
  login(() => NetProtocol.share().selectHero(1, '小满', 1, 2, 3));
  await play(0.1);
  ViewMan.share().pushView('LoadingView', { loader: Loader.share() });
  await playUntil(() => isOpen('HomeView') || isOpen('AlertDialogView'));
  return { id: Number(playerId()) };
}

/** Waits until a screen is open, and returns its component. */
export async function view<T extends Component>(name: ViewName) {
  await playUntil(() => ViewMan.share().activedView(name), 20);
  await play(0.1);
  return ViewMan.share().activedView(name)!.getComponent<T>(name)!;
}
export const isOpen = (name: ViewName) => !!ViewMan.share().activedView(name);

/** Taps a button by its dotted path from the screen's root. */
export function tap(screen: Component, path: string) {
  const button = seekNode(path, screen.node)?.getComponent(Button);
  if (!button) throw new Error(`${screen.node.name} has no button at "${path}"`);
  return button.click();
}
