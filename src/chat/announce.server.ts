import type { Act } from '../../gameserver/Act';
import type { MarqueeRecord } from '../net/records';
import { congratulate } from './gossip.server';

const ANNOUNCEMENT = 2;
/** What is told of a player: he has finished a whole land, or has won something. */
const Template = { land: 2, prize: 3 } as const;

/** Tells all players of what one has done. */
export function announce({ server, player }: Act, what: keyof typeof Template, id: number) {
  const { na } = player.user;
  const record: MarqueeRecord = { tp: Template[what], ps: [na, id], cn: '', so: 1, co: 1 };
  server.pushToAll(ANNOUNCEMENT, record);
  congratulate(server, na);
}
