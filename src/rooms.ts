import { account } from './account';
import { adventure } from './adventure';
import { battle } from './battle';
import { core } from './core';
import type { Room } from './core/room';
import { equipment } from './equipment';
import { guide } from './guide';
import { hero } from './hero';
import { home } from './home';
import { net } from './net';
import { stage } from './stage';
import { update } from './update';

/** Every feature of the client, in the order in which they join and are reset. */
export const rooms: readonly Room[] = [
  core,
  net,
  account,
  update,
  home,
  guide,
  hero,
  equipment,
  battle,
  stage,
  adventure,
];
