import { account } from './account';
import { adventure } from './adventure';
import { arena } from './arena';
import { assist } from './assist';
import { chat } from './chat';
import { dungeon } from './dungeon';
import { equipment } from './equipment';
import { events } from './events';
import { friends } from './friends';
import { fruit } from './fruit';
import { hero } from './hero';
import { mail } from './mail';
import { mine } from './mine';
import { petcall } from './petcall';
import { pets } from './pets';
import { raid } from './raid';
import { rewards } from './rewards';
import { shop } from './shop';
import { stage } from './stage';
import { tasks } from './tasks';
import { travel } from './travel';

/** What the game server can be asked: `NetProtocol` has a method for each row. */
export const operations = {
  ...account,
  ...adventure,
  ...arena,
  ...assist,
  ...chat,
  ...dungeon,
  ...equipment,
  ...events,
  ...friends,
  ...fruit,
  ...hero,
  ...mail,
  ...mine,
  ...petcall,
  ...pets,
  ...raid,
  ...rewards,
  ...shop,
  ...stage,
  ...tasks,
  ...travel,
};
