import { expect, test } from 'vitest';
import { GameServer } from '../../gameserver/GameServer';
import { wireClient } from '../../gameserver/wireClient';
import { HOUR } from '../core/time';
import { treatsBetween } from './roadside.server';

test('each weekday the hero finds another thing on the road', () => {
  const server = new GameServer({ folder: null });
  const id = wireClient(server, '小满').begin('小满');
  const tuesday = new Date(2024, 0, 2, 18).getTime();
  const found = (hours: number) => treatsBetween({ player: server.players.get(id)! }, tuesday - hours * HOUR, tuesday);
  expect(found(24)).toEqual([{ id: 8101, nm: 600 }]);
  expect(found(26)).toEqual([
    { id: 8101, nm: 600 },
    { id: 3703, nm: 300 },
  ]);
});
