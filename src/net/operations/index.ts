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

/** What the game server can be asked: `NetProtocol` has a method for each row. */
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
