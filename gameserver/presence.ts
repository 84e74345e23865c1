import type { Act } from './Act';
import type { Player } from './Player';
import { perPlayer } from './perPlayer';

/** Since when the player has been online, 0 when he is not, and how long he was online earlier today. */
const presence = perPlayer('presence', () => ({ day: 0, since: 0, before: 0 }));

function today(act: Act) {
  const own = presence(act);
  const { day } = act.player;
  if (own.day !== day) Object.assign(own, { day, since: own.since && Math.max(own.since, day), before: 0 });
  return own;
}

/** At the server's start nobody is online, whatever the files say. */
export function findNobody(players: Iterable<Player>) {
  for (const player of players) if (presence.of(player).since) presence({ player }).since = 0;
}

export function comes(act: Act) {
  today(act).since ||= act.now;
}
export function goes(act: Act) {
  const own = today(act);
  if (own.since) own.before += act.now - own.since;
  own.since = 0;
}

/** The player's time online. It begins now when he asks before his socket is open. */
export function timeOnline(act: Act) {
  const own = today(act);
  if (!own.since || !act.server.isOnline(act.player.id)) own.since = act.now;
  return own;
}
/** The time online has been rewarded, and begins anew. */
export function restartTime(act: Act) {
  Object.assign(today(act), { since: act.now, before: 0 });
}
