import type { Act } from '../../gameserver/Act';
import { Weekday } from '../../gameserver/calendar';
import type { Player } from '../../gameserver/Player';
import { type ItemAmount, merged } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { DAY, HOUR } from '../core/time';
import { materialFor } from '../equipment/Make';
import { chapterOf } from './Chapters';

/** What the hero finds on the road besides, another thing each weekday. */

/** So many of an item once in so many hours; with `grows`, multiplied by the chapter of the road. */
interface Treat {
  id: number;
  nm: number;
  hours: number;
  grows?: true;
}

const SAVOURY = 3302;
const treats: Readonly<Record<number, (player: Player) => Treat>> = {
  [Weekday.Monday]: () => ({ id: ItemId.StrengtheningStone, nm: 150, hours: 1, grows: true }),
  [Weekday.Tuesday]: ({ user }) => ({ id: materialFor(user.ca), nm: 25, hours: 1, grows: true }),
  [Weekday.Wednesday]: () => ({ id: ItemId.EvolutionStone, nm: 2, hours: 1 }),
  [Weekday.Thursday]: () => ({ id: ItemId.Ore, nm: 1000, hours: 1, grows: true }),
  [Weekday.Friday]: () => ({ id: ItemId.LifeDust, nm: 10, hours: 1 }),
  [Weekday.Saturday]: () => ({ id: SAVOURY, nm: 3, hours: 1, grows: true }),
  [Weekday.Sunday]: () => ({ id: ItemId.CallTicket, nm: 1, hours: 4 }),
};

/** What is found between two times: each day, counted back from the later one, brings what belongs to its last weekday. */
export function treatsBetween({ player }: Pick<Act, 'player'>, from: number, to: number): ItemAmount[] {
  const found: ItemAmount[] = [];
  for (let end = to; end > from; end -= DAY) {
    const { id, nm, hours, grows } = treats[new Date(end).getDay()]!(player);
    const past = (time: number) => Math.floor(time / (hours * HOUR));
    const times = past(end) - past(Math.max(from, end - DAY));
    found.push({ id, nm: nm * times * (grows ? chapterOf(player.user.lv + 1) : 1) });
  }
  return merged([found]);
}
