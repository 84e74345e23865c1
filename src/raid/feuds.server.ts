import type { Act } from '../../gameserver/Act';
import { computerPlayers } from '../../gameserver/computerPlayers';
import { did } from '../../gameserver/deeds';
import type { GameServer } from '../../gameserver/GameServer';
import { sendMail } from '../../gameserver/mails';
import { isComputer, personBy } from '../../gameserver/people';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import { HOUR, MINUTE } from '../core/time';
import { ATTACK_MAIL } from '../mail/rules';
import type { BountyEntry, RevengeEntry } from '../net/operations/raid';
import { BOUNTY, TOWERS } from './rules';

/** Attacks on a player's castle, revenge for them, and the bounties that players put on each other. */

/** An attack can be avenged within this time; up to so many revenges add up. */
const GRUDGE = 72 * HOUR;
const MOST_REVENGES = 3;

/** An attacker: the time of the last attack, the revenges left, and the wanted poster if there is one. */
interface Feud {
  ct: number;
  rgn: number;
  /** When the poster ends, 0 without one, and how many players have raided him for it. */
  pt: number;
  nm: number;
}
const feuds = perPlayer<Record<number, Feud>>('feuds', () => ({}));

const hunted = ({ pt, nm }: Pick<Feud, 'pt' | 'nm'>, now: number) => pt > now && nm < BOUNTY.raids;

/** The player's castle is attacked by `id`. */
export function attackedBy(act: Act, id: number) {
  const attacker = personBy(act.server, id);
  if (!attacker) return;
  const { rgn = 0, pt = 0, nm = 0 } = feuds(act)[id] ?? {};
  // When the old poster has ended, a new one can be put up.
  const poster = hunted({ pt, nm }, act.now) ? { pt, nm } : { pt: 0, nm: 0 };
  feuds(act)[id] = { ...poster, ct: act.now, rgn: Math.min(MOST_REVENGES, rgn + 1) };
  did(act, 'raided', 1, id);
  const { na, hul, hd } = attacker;
  sendMail(act, { tp: ATTACK_MAIL, ps: [na], auid: id, ana: na, hul, hd });
}

// Revenge

export const revenges = (act: Act): RevengeEntry[] =>
  remembered(act).flatMap(([id, { rgn }]) => (rgn > 0 ? { ...described(act.server, id), rgn } : []));

export const mayAvenge = (act: Act, id: number) => (feuds(act)[id]?.rgn ?? 0) > 0;
export function avenge(act: Act, id: number) {
  const feud = feuds(act)[id];
  if (feud) feud.rgn = Math.max(0, feud.rgn - 1);
}

/** The latest attack comes first. */
function remembered(act: Act) {
  const own = feuds(act);
  for (const [id, { ct, pt }] of Object.entries(own)) {
    if (Math.max(ct + GRUDGE, pt) < act.now || !personBy(act.server, Number(id))) delete own[Number(id)];
  }
  return Object.entries(own)
    .map(([id, feud]) => [Number(id), feud] as const)
    .sort(([, a], [, b]) => b.ct - a.ct);
}

const described = (server: GameServer, id: number) => {
  const { na = '', hul = '', hd = 1 } = personBy(server, id) ?? {};
  return { ouid: id, ona: na, hul, hd };
};

// Bounties

/** The posters of the computer's players, drawn anew each day. */
const wall = daily<{ posters: (Omit<Feud, 'rgn'> & { ouid: number; duid: number })[] | null }>('posters', () => ({
  posters: null,
}));

function postersOf(act: Act) {
  const today = wall(act);
  today.posters ??= near(act, TOWERS).map((ouid) => ({
    ouid,
    duid: act.pick(computerPlayers.filter(({ uid }) => uid !== ouid)).uid!,
    ct: act.now - act.between(1, 5) * HOUR,
    pt: act.now + act.between(3 * 60, BOUNTY.hours * 60) * MINUTE,
    nm: act.between(0, 2),
  }));
  return today.posters;
}

/** So many of the computer's players who are about as strong as the player. */
export const near = ({ player }: Act, count: number) =>
  [...computerPlayers]
    .sort((a, b) => Math.abs(a.ca - player.user.ca) - Math.abs(b.ca - player.user.ca))
    .slice(0, count)
    .map(({ uid }) => uid!);

/** The posters for which the player was paid, by who is wanted and who has put it up, and when each ends. */
const catches = perPlayer<Record<string, number>>('catches', () => ({}));
const isCaught = (act: Act, { ouid, duid }: Pick<BountyEntry, 'ouid' | 'duid'>) =>
  (catches(act)[`${ouid}/${duid}`] ?? 0) > act.now;

/** Notes that the player was paid for a poster: each pays a player once. */
export function collectBounty(act: Act, ouid: number, duid: number) {
  const own = catches(act);
  for (const [poster, end] of Object.entries(own)) if (end <= act.now) delete own[poster];
  own[`${ouid}/${duid}`] = posterBy(act, ouid, duid)?.pt || act.now;
}

const entry = (server: GameServer, ouid: number, duid: number, { ct, pt, nm }: Omit<Feud, 'rgn'>): BountyEntry => ({
  ...described(server, ouid),
  ...{ ct, pt, nm, st: pt ? 1 : 0 },
  ...{ duid, dna: duid ? (personBy(server, duid)?.na ?? '') : '' },
});

/** All who have attacked the player, with or without a poster, and the posters of others. */
export function bounties(act: Act): BountyEntry[] {
  const { server, player, now } = act;
  const own = remembered(act).map(([id, feud]) => entry(server, id, feud.pt ? player.id : 0, feud));
  const others = [...server.players.all()].flatMap((other) =>
    other.id === player.id
      ? []
      : Object.entries(feuds.of(other))
          .filter(([id, feud]) => Number(id) !== player.id && hunted(feud, now) && personBy(server, Number(id)))
          .map(([id, feud]) => entry(server, Number(id), other.id, feud)),
  );
  const posters = postersOf(act).filter((poster) => hunted(poster, now));
  const hanging = [...others, ...posters.map((poster) => entry(server, poster.ouid, poster.duid, poster))];
  return [...own, ...hanging.filter((poster) => !isCaught(act, poster))];
}

/** Puts up a poster for an attacker, and returns when it ends; null when there is one, or no attack. */
export function pinUp(act: Act, id: number) {
  const feud = feuds(act)[id];
  if (!feud || feud.pt > act.now) return null;
  return Object.assign(feud, { pt: act.now + BOUNTY.hours * HOUR, nm: 0 }).pt;
}

/** What `duid` has put up for `id`. */
function posterBy(act: Act, id: number, duid: number) {
  if (isComputer(duid)) return postersOf(act).find((poster) => poster.ouid === id && poster.duid === duid);
  const player = act.server.players.get(duid);
  return player && feuds.of(player)[id];
}

export const isWanted = (act: Act, id: number, duid: number) => {
  const poster = duid !== act.player.id && id !== act.player.id && posterBy(act, id, duid);
  return !!poster && hunted(poster, act.now) && !isCaught(act, { ouid: id, duid });
};

/** Counts a raid for a poster, which may have ended since the player chose it. */
export function hunt(act: Act, id: number, duid: number) {
  const count = (poster?: Pick<Feud, 'nm'>) => {
    if (poster) poster.nm++;
  };
  if (isComputer(duid)) count(posterBy(act, id, duid));
  else act.server.change(duid, (other) => count(feuds(other)[id]));
}

// Attacks by the computer's players

const calm = perPlayer('calm', () => ({ until: 0 }));

/** A computer's player who was raided may attack the player in return, at most once an hour. */
export function provoke(act: Act, id: number) {
  const { server, player, now } = act;
  if (!isComputer(id) || now < calm(act).until || act.random() < 0.5) return;
  calm(act).until = now + HOUR;
  server.after(act.between(1, 4) * MINUTE, () => server.change(player.id, (later) => attackedBy(later, id)));
}

/** After a longer time without an attack, one of them has attacked the player meanwhile. */
export function visitedMeanwhile(act: Act) {
  if (act.now < calm(act).until) return;
  const isFirst = !calm(act).until;
  calm(act).until = act.now + act.between(8, 20) * HOUR;
  if (!isFirst) attackedBy(act, act.pick(near(act, 4)));
}
