import { ActColId } from '../../src/core/tables/Enum';
import { ItemId } from '../../src/core/tables/ItemId';
import { priceOf } from '../../src/events/rules';
import type { ActivityRecord } from '../../src/net/operations/events';
import type { Adventurer } from './Adventurer';

const { FestivalExchange, NewServiceExchang } = ActColId;
/** Only these items are exchanged; he needs the others. */
const SPARE: readonly number[] = [ItemId.Gold, 3901];

/** Makes all exchanges for gold and badges. */
export function exchange(adventurer: Adventurer) {
  const records = adventurer.ask<{ is: ActivityRecord[] }>('activity/list')?.is ?? [];
  for (const record of records.filter(({ id }) => id === FestivalExchange || id === NewServiceExchang)) {
    const slots = record.items.map((_, idx) => idx).filter((idx) => SPARE.includes(priceOf(record, idx)?.id ?? 0));
    for (const idx of slots) while (adventurer.ask('activity/get', { id: record.id, idx }));
  }
}
