import { md5 } from 'js-md5';
import { settings } from '../src/net/settings';
import type { GameServer } from './GameServer';

/** For tests: a client that writes its requests itself, and so can send what the real one never would. */
export function wireClient(server: GameServer, device: string) {
  let sn = '';
  let reached = server;
  const send = (name: string, body: string, headers: Record<string, string> = { sign: md5(body) }) => {
    const address = `http://game.test/lobby/${name}/1`;
    const answer = reached.answer({ method: 'POST', address, headers, body, timeout: 0 });
    return JSON.parse(answer?.text ?? 'null');
  };
  const ask = (name: string, message: object = {}, headers: { sign?: string; mark?: string } = {}) => {
    const body = `msg=${JSON.stringify(message)}${sn && `&sn=${sn}`}`;
    return send(name, body, { sign: md5(body), ...headers });
  };
  const login = () => {
    const reply = ask('user_login', { w: settings.devicePassword, d: device });
    sn = reply.sn;
    return reply;
  };
  /** Logs in as a new player and makes a hero. */
  const begin = (na: string) => {
    const { id } = login();
    ask('hero_choice', { hid: 1, h: 1, e: 2, m: 3, na });
    return Number(id);
  };
  /** Talks to another server from now on, as after a restart. */
  const reach = (other: GameServer) => {
    reached = other;
  };
  return { send, ask, login, begin, reach };
}
