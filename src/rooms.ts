import { account } from './account';
import { adventure } from './adventure';
import { arena } from './arena';
import { assist } from './assist';
import { battle } from './battle';
import { chat } from './chat';
import { companion } from './companion';
import { core } from './core';
import type { Room } from './core/room';
import { dungeon } from './dungeon';
import { equipment } from './equipment';
import { events } from './events';
import { friends } from './friends';
import { fruit } from './fruit';
import { hero } from './hero';
import { home } from './home';
import { locks } from './locks';
import { mail } from './mail';
import { mine } from './mine';
import { net } from './net';
import { petcall } from './petcall';
import { pets } from './pets';
import { platform } from './platform';
import { raid } from './raid';
import { rewards } from './rewards';
import { shop } from './shop';
import { stage } from './stage';
import { tasks } from './tasks';
import { travel } from './travel';
import { tutorial } from './tutorial';
import { update } from './update';

/** Every feature of the client, in the order in which they join, greet the player and are reset. */
export const rooms: readonly Room[] = [
  core,
  net,
  account,
  platform,
  update,
  home,
  locks,
  hero,
  battle,
  companion,
  travel,
  adventure,
  dungeon,
  equipment,
  arena,
  pets,
  petcall,
  assist,
  mine,
  raid,
  shop,
  fruit,
  tasks,
  events,
  rewards,
  // What the night has brought comes after what there is for coming.
  stage,
  mail,
  // The button of private lines takes the place of the one for all.
  friends,
  chat,
  tutorial,
];
