import { ActColId } from '../core/tables/Enum';
import { keyOr } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import type { ServerReply } from '../net/operation';
import { tellRefusal } from '../net/refusal';
import { LEVEL_GIFT } from './rules';

/** These activities have a text of their own for each refusal from the code `FIRST` on, but for `UNNAMED`. */
const SPOKEN: readonly number[] = [ActColId.ExchangeCode, LEVEL_GIFT];
const FIRST = 38;
const UNNAMED = 72;
const UNCLEAR = 'ACT_COL_TITLE_UNKNOW';

/** Tells the player why an activity gives him nothing. */
export function tellNoGift(activity: number, reply: ServerReply) {
  if (!SPOKEN.includes(activity)) return tellRefusal(reply);
  const isNamed = reply.rs >= FIRST && reply.rs !== UNNAMED;
  game.toast?.show(isNamed ? keyOr(`ACT_COL_TITLE_${activity}_${reply.rs}`, UNCLEAR) : UNCLEAR);
}
