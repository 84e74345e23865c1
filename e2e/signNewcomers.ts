import type { GameServer } from '../gameserver/GameServer';
import { signToday } from '../src/rewards/server';

/** Signs newcomers in for the day; otherwise two popups for that would open in each test. */
export function signNewcomers(server: GameServer) {
  const answer = server.answer.bind(server);
  server.answer = (request) => {
    const told = answer(request);
    for (const { id, hero } of [...server.players.all()]) if (!hero) server.change(id, signToday);
    return told;
  };
}
