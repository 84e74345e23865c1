import type { BasicConfig } from '../core/tables/BasicConfig';
import type { ItemAmount } from '../core/tables/ItemAmount';
import type { MailRecord } from '../net/records';

/** The type of mails about attacks on the player's castle. */
export const ATTACK_MAIL = 1;
/** In mails of this type `rw` is not a list of items, but the numbers of gems and cards. */
export const PLATFORM_GIFT = 25;
/** Mails that bring a card for the collection. */
export const CARD_MAIL = 14;

/** The field `cl` of a mail: something waits to be claimed, or was claimed. */
export const Claim = { waits: 1, done: 2 } as const;

type Attached = Pick<MailRecord, 'tp' | 'rw' | 'cl'>;

/** What comes with a mail, and waits to be claimed. */
export const attachmentsOf = ({ tp, rw, cl }: Attached): readonly ItemAmount[] =>
  cl === Claim.waits && tp !== PLATFORM_GIFT ? (rw as readonly ItemAmount[]) : [];

/** What a whole collection of cards brings in the month of that time. */
export function prizeOf(config: BasicConfig, time: number): readonly ItemAmount[] {
  const prizes = config.contentBy(config.getData().activity_exchange_reward) ?? [];
  return prizes[new Date(time).getMonth()] ?? [];
}
