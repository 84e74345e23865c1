import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { did } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { hand } from '../../gameserver/mails';
import { everybody, isComputer, personBy } from '../../gameserver/people';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import { amountFor } from '../../gameserver/worth';
import { ItemId } from '../core/tables/ItemId';
import { materialFor } from '../equipment/Make';
import { TICKET } from '../fruit/rules';
import { fill } from '../net/blanks';
import type { Numbered } from '../net/contract';
import { type RaidRecord, raidRecord } from '../net/operations/raid';
import { CastlesNew } from '../stage/CastlesNew';
import { Stages } from '../stage/Stages';
import {
  attackedBy,
  avenge,
  bounties,
  collectBounty,
  hunt,
  isWanted,
  mayAvenge,
  near,
  pinUp,
  provoke,
  revenges,
  visitedMeanwhile,
} from './feuds.server';
import { BOUNTY, FREE_STONES, freeAttacks, lootOf, PLACES, Supply, TOWERS } from './rules';

const Way = { search: 1, revenge: 2, bounty: 3 } as const;

interface Raid extends Required<Numbered<RaidRecord>> {
  /** Who posted the bounty. */
  duid: number;
  /** Towers that have fallen, and shots so far. */
  fallen: number[];
  shots: number;
  over: boolean;
}

/** The present raid or the last one, which is told again when an answer was lost. */
const raids = perPlayer<{ count: number; last: Raid | null }>('raids', () => ({ count: 0, last: null }));
const today = daily('raidsToday', () => ({ attacks: 0 }));

/** How many castles a player has attacked today. */
export const attacksToday = (act: Act) => today(act).attacks;

const openRaid = (act: Act) => {
  const { last } = raids(act);
  return last && !last.over && last.pp.length ? last : null;
};

const told = ({ duid, fallen, shots, over, ...record }: Raid): RaidRecord => record;

/** The difference of levels up to which two players count as similar. */
const SIMILAR = 8;

/** A target of a similar level, other than the last one. */
function search(act: Act) {
  const { server, player } = act;
  const last = raids(act).last?.suid;
  const others = everybody(server).filter(({ fuid }) => fuid !== player.id && fuid !== last);
  const similar = others.filter(({ ca }) => Math.abs(ca - player.user.ca) <= SIMILAR);
  return similar.length ? act.pick(similar).fuid : act.pick(near(act, 4).filter((id) => id !== last));
}

/** The target of a raid, if the player may attack it in this way. */
function targetOf(act: Act<{ suid: number | null; duid: number }>, way: number) {
  if (way === Way.search) return search(act);
  const id = act.whole('suid', 1);
  const may = way === Way.revenge ? mayAvenge(act, id) : isWanted(act, id, act.whole('duid', 1));
  return may ? id : refuse(Code.failed);
}

/** Begins a raid for one of the day's attacks or a permit. Before the first shot another target costs nothing. */
function set(act: Act<{ suid: number | null; duid: number }>, way: Raid['way']) {
  const { server, player } = act;
  const suid = targetOf(act, way);
  const own = raids(act);
  if (openRaid(act)?.shots !== 0) {
    if (!freeAttacks(attacksToday(act))) act.pay({ id: Supply.permit, nm: 1 });
    today(act).attacks++;
  }
  const { na, hd, hul, ca } = personBy(server, suid) ?? refuse(Code.noSuchPlayer);
  own.count++;
  const places: number[] = [...PLACES];
  while (places.length > TOWERS) places.splice(act.between(0, places.length - 1), 1);
  own.last = {
    ...{ wid: player.id * 100_000 + own.count, way, suid, na, hd, hul, ca, d: 1, pp: places, fn: FREE_STONES },
    ...{ mid: 0, hp: 1, nm: attacksToday(act), tnm: 0, tgd: 0, ldr: 0, gd: 0, sd: 0 },
    ...{ duid: way === Way.bounty ? act.whole('duid') : 0, fallen: [], shots: 0, over: false },
  };
  return own.last;
}

/** The first shot makes a raid count: for revenge, for a bounty, and for the one who is attacked. */
function begin(act: Act, { way, suid, duid }: Raid) {
  const { server, player } = act;
  did(act, 'raid', 1, suid);
  if (way === Way.revenge) {
    did(act, 'revenge', 1, suid);
    avenge(act, suid);
  }
  if (way === Way.bounty) {
    did(act, 'wanted', 1, suid);
    hunt(act, suid, duid);
  }
  if (isComputer(suid)) provoke(act, suid);
  else server.change(suid, (other) => attackedBy(other, player.id));
}

/** The worth of the treasure in the last tower, in gems. */
const TREASURE = 30;
const treasures = (level: number) => [
  ItemId.StrengtheningStone,
  materialFor(level),
  ItemId.LifeDust,
  ItemId.CallTicket,
  TICKET,
  Supply.sight,
];

/** The last tower also brings this share of the ore that the player's next castle costs. */
const STORE = 0.25;
function storeFor({ player }: Act) {
  const { cid } = Stages[player.user.lv] ?? Stages.at(-1)!;
  return Math.round(CastlesNew[cid]!.upItem[1]! * STORE);
}

/** Gives what the last tower guards. */
function plunder(act: Act, raid: Raid) {
  const store = storeFor(act);
  const id = act.pick(treasures(act.player.user.ca));
  const nm = amountFor(id, TREASURE);
  hand(act, { id: ItemId.Ore, nm: store }, { id, nm });
  raid.tgd += store;
  raid.ldr += nm;
  if (raid.way !== Way.bounty) return;
  act.give({ id: ItemId.Gold, nm: BOUNTY.gold });
  collectBounty(act, raid.suid, raid.duid);
}

/** A tower falls, and the player gets its ore. */
function fall(act: Act, raid: Raid, place: number) {
  const ore = lootOf(act.player.user.ca, raid.fallen.length);
  raid.pp = raid.pp.filter((other) => other !== place);
  raid.fallen.push(place);
  if (raid.fallen.length > 1) did(act, 'breach');
  hand(act, { id: ItemId.Ore, nm: ore });
  Object.assign(raid, { gd: ore, tgd: raid.tgd + ore, tnm: raid.tnm + 1 });
  if (!raid.pp.length) plunder(act, raid);
}

/** Raids on the castles of others. */
export default feature({
  castle_war_info(act) {
    const open = openRaid(act);
    if (act.whole('tp', 0, 1) === 1) {
      // Only players who have raided somebody are attacked themselves.
      if (!open && raids(act).count) visitedMeanwhile(act);
      return open ? told(open) : { ...fill(raidRecord, {}), pp: undefined };
    }
    const way = act.whole('way', Way.search, Way.bounty) as Raid['way'];
    return told(open && way === Way.search ? open : set(act, way));
  },

  castle_war_atk(act) {
    const { last } = raids(act);
    if (!last || act.whole('wid', 1) !== last.wid) return refuse(Code.failed);
    if (act.has('f')) {
      last.over = true;
      return told(last);
    }
    const place = act.whole('cp');
    // A client that reports the same tower again has missed the answer.
    if (last.fallen.includes(place)) return told(last);
    if (!openRaid(act) || (place && !last.pp.includes(place))) return refuse(Code.failed);
    if (last.fn) last.fn--;
    else act.pay({ id: Supply.shell, nm: 1 });
    // Each sight is good for one shot.
    if (act.count(Supply.sight)) act.pay({ id: Supply.sight, nm: 1 });
    last.gd = 0;
    last.shots++;
    if (place) fall(act, last, place);
    if (last.shots === 1) begin(act, last);
    return told(last);
  },

  pvp_revenge_info: (act) => ({ is: revenges(act) }),
  pvp_wanted_info: (act) => ({ is: bounties(act) }),
  pvp_wanted(act) {
    const pt = pinUp(act, act.whole('ouid', 1)) ?? refuse(Code.failed);
    act.pay({ id: Supply.poster, nm: 1 });
    return { pt };
  },
});
