import type { Act } from './Act';
import type { Player } from './Player';
import { part } from './part';

/** Since when a player has been online, 0 for who is not, and how long he was before; each day anew. */
const presence = part('presence', () => ({ day: 0, since: 0, before: 0 }));

function today(act: Act) {
  const own = presence(act);
  const { day } = act.player;
  if (own.day !== day) Object.assign(own, { day, since: own.since && Math.max(own.since, day), before: 0 });
  return own;
}

/** The server begins: whoever was there when it ended has gone since. */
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

/** Who asks before his line is there is coming: his time counts from now on. */
export function timeOnline(act: Act) {
  const own = today(act);
  if (!own.since || !act.server.isOnline(act.player.id)) own.since = act.now;
  return own;
}
/** The time online has been rewarded, and begins anew. */
export function restartTime(act: Act) {
  Object.assign(today(act), { since: act.now, before: 0 });
}
