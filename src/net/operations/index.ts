import { account } from './account';
import { adventures } from './adventures';
import { arena } from './arena';
import { dungeons } from './dungeons';
import { events } from './events';
import { friends } from './friends';
import { hero } from './hero';
import { items } from './items';
import { mine } from './mine';
import { pets } from './pets';
import { shop } from './shop';
import { stage } from './stage';
import { tasks } from './tasks';
import { travel } from './travel';

/** What every game server can be asked. A new command stands in the `commands.ts` of the room that asks it. */
export const operations = {
  ...account,
  ...hero,
  ...items,
  ...tasks,
  ...pets,
  ...adventures,
  ...travel,
  ...dungeons,
  ...stage,
  ...mine,
  ...arena,
  ...friends,
  ...events,
  ...shop,
};
