import { md5 } from 'js-md5';
import { settings } from '../src/net/settings';
import type { GameServer } from './GameServer';

/** For tests: a client that speaks the wire by itself, and so can say what the real one never would. */
export function wireClient(server: GameServer, device: string) {
  let sn = '';
  const send = (name: string, body: string, sign = md5(body)) => {
    const address = `http://game.test/lobby/${name}/1`;
    const answer = server.answer({ method: 'POST', address, headers: { sign }, body, timeout: 0 });
    return JSON.parse(answer?.text ?? 'null');
  };
  const ask = (name: string, message: object = {}, sign?: string) =>
    send(name, `msg=${JSON.stringify(message)}${sn && `&sn=${sn}`}`, sign);
  const login = () => {
    const reply = ask('user_login', { w: settings.devicePassword, d: device });
    sn = reply.sn;
    return reply;
  };
  /** Logs in as a new player and makes a hero. */
  const begin = (na: string) => {
    const { id } = login();
    ask('hero_choice', { hid: 1, h: 1, e: 2, m: 3, na });
    return id as number;
  };
  return { send, ask, login, begin };
}
