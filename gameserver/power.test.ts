import { expect, test } from 'vitest';
import type { Room } from '../src/core/room';
import { filesOfRooms } from '../tools/rooms';
import { strengthening } from './power';

test('every room that strengthens heroes on the client does so here', async () => {
  const names = filesOfRooms('index.ts').map((file) => file.split('/')[1]!);
  const load = async (name: string) => ({ name, room: (await import(`../src/${name}/index.ts`))[name] as Room });
  const rooms = await Promise.all(names.map(load));
  const strengthens = rooms.flatMap(({ name, room }) => (room?.strengthens ? name : []));
  expect(Object.keys(strengthening).sort()).toEqual(strengthens);
});
