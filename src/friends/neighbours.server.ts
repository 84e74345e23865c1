import type { Act } from '../../gameserver/Act';
import { computerPlayers } from '../../gameserver/computerPlayers';
import type { GameServer } from '../../gameserver/GameServer';
import { isComputer, personBy } from '../../gameserver/people';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import { SECOND } from '../core/time';
import { CARDS } from '../mail/cards';
import { bringCard } from '../mail/collection.server';
import { areFriends, befriend, friendships, gifts, hasRoom, requests } from './friendships.server';
import { deliver, keepLine } from './letters.server';
import { answerTo, says } from './smallTalk.server';

/** The computer's players as friends: they accept requests, return presents, and answer lines. */

const FRIEND = 13;
const PRESENT = 15;

/** The chance that one of them gives a present on a day. */
const GENEROUS = 0.5;
/** A player with fewer friends than `FEW` gets a request each day, from level `SETTLED` on. */
const FEW = 4;
const SETTLED = 2;

/** How many lines each has said to the player. */
const spoken = perPlayer<Record<number, number>>('neighbours', () => ({}));
const visits = daily('neighbourVisits', () => ({ done: false, thanked: false, speaker: 0 }));

/** Only one of them a day speaks unasked: each conversation has to be opened to be read. */
function speaksToday(act: Act, id: number) {
  const today = visits(act);
  today.speaker ||= id;
  return today.speaker === id;
}

const turnOf = (act: Act, id: number) => {
  const said = spoken(act);
  said[id] = (said[id] ?? id) + 1;
  return said[id]!;
};

/** Milliseconds before they react, about as long as people take. */
const pause = (server: GameServer) => (2 + 3 * server.random()) * SECOND;

/** Does something for the player after a moment, and says the line that it returns, if they are still friends then. */
export function soon(server: GameServer, player: number, friend: number, deed: (act: Act) => string | undefined) {
  server.after(pause(server), () => {
    let line: string | undefined;
    server.change(player, (act) => {
      if (areFriends(act, friend)) line = deed(act);
    });
    if (line) deliver(server, { sid: friend, rid: player, cn: line, ct: server.now() });
  });
}

/** All whom the player has asked accept, as long as he has room for more friends. */
export function acceptAll(act: Act) {
  return requests(act).sent.filter((id) => {
    const accepts = hasRoom(act.player);
    if (accepts) befriend(act, id);
    return accepts;
  });
}

/** Accepts the player's request after a moment. */
export function considerRequest({ server, player }: Act) {
  server.after(pause(server), () => {
    let accepted: number[] = [];
    server.change(player.id, (act) => {
      accepted = acceptAll(act);
    });
    for (const id of accepted) {
      server.push(player.id, FRIEND, personBy(server, id));
      greet(server, player.id, id);
    }
  });
}

/** Returns a present, unless this one has given the player one today. */
export function returnPresent({ server, player }: Act, id: number) {
  soon(server, player.id, id, (act) => {
    const today = gifts(act);
    if (today.received[id]) return undefined;
    today.received[id] = 1;
    server.push(player.id, PRESENT, { fuid: id });
    const day = visits(act);
    if (day.thanked || !speaksToday(act, id)) return undefined;
    day.thanked = true;
    return thanks(act, id);
  });
}

/** What one of them says to a present. */
export const thanks = (act: Act, id: number) => says('thanks', turnOf(act, id));
export const greet = (server: GameServer, player: number, id: number) =>
  soon(server, player, id, (act) => (speaksToday(act, id) ? says('hello', turnOf(act, id)) : undefined));
export const answer = ({ server, player }: Act, id: number, line: string) =>
  soon(server, player.id, id, (act) => answerTo(line, turnOf(act, id)));

/**
 * Once a day, when the player comes: some leave a present, one a line, one a card, and a stranger asks to be a friend.
 */
export function visit(act: Act) {
  const today = visits(act);
  if (today.done || act.player.user.ca < SETTLED) return;
  today.done = true;
  const friends = friendships(act).ids.filter(isComputer);
  for (const id of friends) if (act.random() < GENEROUS) gifts(act).received[id] ??= 1;
  if (friends.length) {
    const sid = friends.find((id) => id === today.speaker) ?? act.pick(friends);
    today.speaker = sid;
    keepLine(act, { sid, rid: act.player.id, cn: says('news', turnOf(act, sid)), ct: act.now });
    bringCard(act, act.pick(friends), act.pick(CARDS));
  }
  const stranger = strangers(act)[0];
  if (friendships(act).ids.length < FEW && stranger) requests(act).received.push(stranger.uid!);
}

/** Those whom the player does not know yet, the one nearest to his level first. */
function strangers(act: Act) {
  const { ids } = friendships(act);
  const { sent, received } = requests(act);
  const distance = ({ ca }: { ca: number }) => Math.abs(ca - act.player.user.ca);
  return computerPlayers
    .filter(({ uid }) => ![...ids, ...sent, ...received].includes(uid!))
    .sort((a, b) => distance(a) - distance(b));
}
