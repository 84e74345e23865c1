import type { Id } from '../../core/tables/Id';
import { anId, changesOf, type Filled, maybe } from '../blanks';
import { command, question } from '../operation';
import { no } from '../records';
import { reply, statusAndReplyIfOk } from '../shapes';

export const raidRecord = {
  // Whose castle it is, and how the player has come there: this stays as it was told first.
  wid: maybe(anId),
  /** 1 search, 2 revenge, 3 bounty. */
  way: maybe(0 as 0 | 1 | 2 | 3),
  suid: maybe(anId),
  na: maybe(''),
  hd: maybe(0),
  hul: maybe(''),
  ca: maybe(0),
  d: maybe(0),
  mid: maybe(0),
  hp: maybe(0),
  // How far the raid is
  /** The marks still standing. */
  pp: [0],
  fn: 0,
  nm: 0,
  tnm: 0,
  tgd: 0,
  ldr: 0,
  gd: 0,
  sd: 0,
};
export type RaidRecord = Filled<typeof raidRecord>;
/** What a shot has changed, and the gold that it alone has won. */
const shotReply = { ...changesOf(raidRecord), gd: raidRecord.gd };

const revengeEntry = { ouid: anId, ona: '', hul: '', hd: 0, rgn: 0 };
export type RevengeEntry = Filled<typeof revengeEntry>;

const bountyEntry = { ouid: anId, ona: '', hul: '', hd: 0, ct: 0, st: no, nm: 0, duid: anId, dna: '', pt: 0 };
export type BountyEntry = Filled<typeof bountyEntry>;

export const raid = {
  /** A raid that was not finished, if there is one: its `pp` is not empty. */
  restoreBySligshot: question('castle_war_info', reply({ ...raidRecord, pp: maybe([0]) }), () => ({ tp: 1 })),
  searchBySligshot: command('castle_war_info', reply(raidRecord), (suid: Id | null, d: number | null) => ({
    tp: 0,
    way: 1,
    suid,
    d,
  })),
  revengeBySligshot: command('castle_war_info', reply(raidRecord), (suid: Id, d: number | null) => ({
    tp: 0,
    way: 2,
    suid,
    d,
  })),
  /** `duid` posted the bounty on `suid`. */
  wantedBySligshot: command('castle_war_info', reply(raidRecord), (suid: Id, duid: Id, d?: number) => ({
    tp: 0,
    way: 3,
    suid,
    duid,
    d: d ?? 1,
  })),
  /** One shot, and the tower `cp` that it has hit. */
  attackBySligshot: command(
    'castle_war_atk',
    reply(shotReply),
    (wid: Id, cp: number | undefined, hp: number | null) => ({ wid, cp, hp }),
  ),
  finishBySligshot: command('castle_war_atk', reply(shotReply), (wid: Id) => ({ wid, f: 1 })),

  wantedInfo: question('pvp_wanted_info', statusAndReplyIfOk({ is: [bountyEntry] })),
  /** Posts a bounty on an offender. */
  wantedUser: command('pvp_wanted', reply({ pt: 0 }), (ouid: Id) => ({ ouid })),
  revengeInfo: question('pvp_revenge_info', reply({ is: [revengeEntry] })),
};
