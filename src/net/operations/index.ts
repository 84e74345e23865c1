import { anId, maybe, must } from '../blanks';
import {
  chatContent,
  itemAmount,
  mailRecord,
  marqueeRecord,
  no,
  playerCard,
  privateLine,
  syncBlocks,
  taskProgress,
} from '../records';
import { account } from './account';
import { adventure } from './adventure';
import { arena } from './arena';
import { assist } from './assist';
import { chat } from './chat';
import { dungeon } from './dungeon';
import { equipment } from './equipment';
import { activityRecord, events } from './events';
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

const { fuid } = playerCard;
const { id, con } = activityRecord;

/** What the server sends unasked, by message id. */
export const pushes = {
  2: marqueeRecord,
  4: chatContent,
  6: privateLine,
  7: privateLine,
  /** Loot of the mine. */
  10: { pos: 0, id: [itemAmount], gid: no },
  /** Something of the player has changed. */
  11: { ...syncBlocks, rv: maybe(0) },
  /** A friend asks, has accepted, has left, has sent stamina. */
  12: playerCard,
  13: playerCard,
  14: { fuid },
  15: { fuid },
  16: mailRecord,
  /** A new day. */
  17: {},
  /** A friend wants help, or a card of the collection. */
  20: { id: 0, po: 0, auid: anId, st: 0, ct: 0 },
  21: { id: 0, gid: 0, auid: anId, lat: 0 },
  22: taskProgress,
  /** A catalogue of the shop has changed. */
  31: { tb: must(1 as 1 | 2) },
  62: { id, con },
  /** The player has logged in elsewhere. */
  999: {},
};
