import type { BasicConfig } from '../core/tables/BasicConfig';
import type { Flag } from '../net/records';

/** How many friends one can have. */
export const friendLimit = (config: BasicConfig) => Number(config.contentBy(config.getData().friend_limit) ?? 0);

/** Stamina that one gift of a friend brings, and how much a day all of them can bring. */
export function giftRules(config: BasicConfig) {
  const [gift = 0, most = 0] = config.contentBy(config.getData().give_get_max_num) ?? [];
  return { gift, most };
}

/** A line between friends, as the device keeps it. */
export interface FriendChatContent {
  /** The friend wrote it. */
  f: Flag;
  /** When, by the server's clock. */
  t: number;
  w: string;
  /** It has not been read. */
  gt: Flag;
}
export type Conversation = readonly FriendChatContent[];

/** Characters of one line. */
export const LONGEST_LINE = 120;

/** A conversation with more lines than this loses its oldest for a new one. */
const FULL = 20;

/** A line that has just been written comes last. */
export const withLine = (lines: Conversation, line: FriendChatContent): Conversation => [
  ...lines.slice(lines.length > FULL ? 1 : 0),
  line,
];

/**
 * Adds a line that a friend wrote while the player was away, in its place by time. One that is already there, or not
 * later than `known`, changes nothing.
 */
export function withMissedLine(lines: Conversation, line: FriendChatContent, known = 0): Conversation {
  if (line.t <= known || lines.some(({ f, t, w }) => f === line.f && t === line.t && w === line.w)) return lines;
  const later = lines.filter(({ t }) => t > line.t);
  const all = [...lines.filter(({ t }) => t <= line.t), line, ...later];
  return lines.length < FULL ? all : all.slice(1);
}
