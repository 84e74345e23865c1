import { type Id, isSame } from '../core/tables/Id';
import { fillPlaces, MARK } from '../core/texts/fillPlaces';
import { get } from '../core/texts/LocalizeService';
import type { MailRecord } from '../net/records';

type Written = Pick<MailRecord, 'tp' | 'cn' | 'ps' | 'auid'>;
type Values = readonly (string | number)[];

/** The types of mails whose values have to be turned into words. */
const Type = { item: 2, park: 5, card: 14, segment: 23, place: 24 } as const;
const LAST_GROUP = 11;

/** The division that such a score has reached: each begins at the score that the server names. */
function segmentOf(score: number, dan: readonly number[]) {
  const above = dan.findIndex((from, index) => index > 0 && from > score);
  return above < 0 ? Math.max(1, dan.length) : above;
}

/** The values that are put into the text of a mail. */
function valuesOf({ tp, ps }: Written, dan: readonly number[]): Values {
  const [first = '', second = ''] = ps;
  const group = () => get(`TID_RANK_GROUP_${Math.min(LAST_GROUP, Math.max(0, Number(first)))}`);
  switch (tp) {
    case Type.item:
    case Type.card:
      return [first, get(`TID_ITEM_${second}`)];
    case Type.park:
      return [first, get(`TID_GAMEPARK_${second}`), ...ps.slice(2)];
    case Type.segment:
      return [group(), get(`TID_RANK_SEGMENT_${segmentOf(Number(second), dan)}`)];
    case Type.place:
      return [group(), second];
    default:
      return ps;
  }
}

/** What a mail says to the player with this id. `dan` are the scores at which the arena's divisions begin. */
export function wordsOf(mail: Written, player: Id, dan: readonly number[] = []) {
  if (mail.cn) return mail.cn;
  const isOwn = mail.tp === Type.park && isSame(mail.auid, player);
  return fillPlaces(get(`TID_MESSAGE_CONTENT_${mail.tp}${isOwn ? '_1' : ''}`), MARK.mail, valuesOf(mail, dan));
}
