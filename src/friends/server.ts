import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { known } from '../../gameserver/config';
import { timesOf } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { cardOf, everybody, isComputer, personBy } from '../../gameserver/people';
import { ItemId } from '../core/tables/ItemId';
import type { FriendRecord } from '../net/operations/friends';
import { areFriends, befriend, friendships, gifts, hasRoom, leave, requests } from './friendships.server';
import { forgetLetters } from './letters.server';
import { acceptAll, considerRequest, greet, returnPresent, visit } from './neighbours.server';
import { giftRules } from './rules';

/** Why somebody cannot become a friend; the client has words for each. */
const No = { friendsAlready: 24, ownListFull: 31, otherListFull: 32 } as const;
/** What can be done with a request. */
const Answer = { accept: 0, refuse: 1, refuseAll: 2 } as const;
/** What the server pushes. */
const News = { request: 12, friend: 13, left: 14, present: 15 } as const;

const RECOMMENDED = 6;

const received = (act: Act): [number, number] => [gifts(act).taken, giftRules(known).most];

function friendsOf(act: Act): FriendRecord[] {
  const today = gifts(act);
  return friendships(act).ids.flatMap((id) => {
    const card = personBy(act.server, id);
    return card ? { ...card, gv: today.given.includes(id) ? 1 : 0, bgv: today.received[id] ?? 0 } : [];
  });
}

function checkRoom(act: Act, id: number) {
  if (!hasRoom(act.player)) refuse(No.ownListFull);
  const other = act.server.players.get(id);
  if (other && !hasRoom(other)) refuse(No.otherListFull);
}

/** Both are friends from now on. */
function unite(act: Act, id: number) {
  const { server, player } = act;
  befriend(act, id);
  if (isComputer(id)) return greet(server, player.id, id);
  server.change(id, (other) => befriend(other, player.id));
  server.push(id, News.friend, cardOf(player));
}

/** Asks somebody, who may have asked already. */
function apply(act: Act, id: number) {
  const { server, player } = act;
  if (!personBy(server, id) || id === player.id) refuse(Code.noSuchPlayer);
  if (areFriends(act, id)) refuse(No.friendsAlready);
  checkRoom(act, id);
  const { received, sent } = requests(act);
  if (received.includes(id)) {
    unite(act, id);
    server.push(player.id, News.friend, personBy(server, id));
  } else if (isComputer(id)) {
    if (!sent.includes(id)) sent.push(id);
    considerRequest(act);
  } else if (!requests.of(server.players.get(id)!).received.includes(player.id)) {
    server.change(id, (other) => requests(other).received.push(player.id));
    server.push(id, News.request, cardOf(player));
  }
}

/** Friends, and the stamina that they give each other. */
export default feature({
  friend_info(act) {
    // The server may have stopped before the computer's players could answer.
    acceptAll(act);
    visit(act);
    return { is: friendsOf(act), gh: received(act) };
  },
  friend_apply_info(act) {
    visit(act);
    return { is: requests(act).received.flatMap((id) => personBy(act.server, id) ?? []) };
  },
  /** People whom the player does not know yet, chosen by chance. */
  friend_recommend_info(act) {
    const { sent, received } = requests(act);
    const acquainted = [act.player.id, ...friendships(act).ids, ...sent, ...received];
    const strangers = everybody(act.server).filter(({ fuid }) => !acquainted.includes(fuid));
    while (strangers.length > RECOMMENDED) strangers.splice(act.between(0, strangers.length - 1), 1);
    return { is: strangers };
  },

  /** By id, or by the code that players tell each other. */
  friend_apply(act) {
    apply(act, act.has('fuid') ? act.whole('fuid') : act.whole('cd'));
  },
  friend_apply_do(act) {
    const op = act.whole('op', Answer.accept, Answer.refuseAll);
    const own = requests(act);
    if (op === Answer.refuseAll) own.received = [];
    if (op === Answer.refuseAll) return;
    const id = act.whole('uid', 1);
    if (op === Answer.accept && !areFriends(act, id)) {
      if (!own.received.includes(id)) refuse(Code.failed);
      checkRoom(act, id);
      unite(act, id);
    }
    own.received = own.received.filter((one) => one !== id);
  },
  friend_del(act) {
    const { server, player } = act;
    const id = act.whole('fuid', 1);
    leave(act, id);
    forgetLetters(act, id);
    if (!server.players.get(id)) return;
    server.change(id, (other) => {
      leave(other, player.id);
      forgetLetters(other, player.id);
    });
    server.push(id, News.left, { fuid: player.id });
  },

  /** Each friend once a day. */
  give_give(act) {
    const { server, player } = act;
    const today = gifts(act);
    const uids = act.ids('uids').filter((id) => areFriends(act, id));
    for (const id of uids.filter((one) => !today.given.includes(one))) {
      today.given.push(id);
      if (isComputer(id)) returnPresent(act, id);
      else if (server.players.get(id)) {
        server.beginDay(id);
        server.change(id, (other) => {
          gifts(other).received[player.id] = 1;
        });
        server.push(id, News.present, { fuid: player.id });
      }
    }
    return { uids };
  },
  /** Takes as many gifts as the daily limit allows. */
  give_get(act) {
    const today = gifts(act);
    const { gift, most } = giftRules(known);
    const uids = act.ids('uids').filter((id) => {
      if (!areFriends(act, id) || today.received[id] !== 1 || today.taken + gift > most) return false;
      today.received[id] = 2;
      today.taken += gift;
      act.give({ id: ItemId.Stamina, nm: gift });
      return true;
    });
    return { uids, gh: received(act) };
  },

  /** How many new players have come by the player's invitation. */
  'friend/invite/reward/info': ({ player }) => ({ rw: 0, nm: timesOf(player, 'invitation') }),
});
