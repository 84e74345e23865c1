import { signToday } from '../gameserver/features/rewards';
import type { GameServer } from '../gameserver/GameServer';

/** Signs newcomers in for the day; otherwise two popups for that would open in each test. */
export function signNewcomers(server: GameServer) {
  const answer = server.answer.bind(server);
  server.answer = (request) => {
    const told = answer(request);
    for (const { id, hero } of [...server.players.all()]) if (!hero) server.change(id, signToday);
    return told;
  };
}
