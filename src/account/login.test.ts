import { expect, test, vi } from 'vitest';
import { computerPlayers } from '../../gameserver/computerPlayers';
import type { Fault } from '../../gameserver/Faults';
import { befriend } from '../friends/friendships.server';
import { play } from '../host/test/play';
import { Network } from '../net/Network';
import { comeHome, isOpen, listen, newClient } from './test/client';

const NEEDED = ['hero_info', 'goods_info', 'pet_info'];

test.each<[string, Fault]>([
  ['refuses', { refuse: 3 }],
  ['never answers', 'drop'],
])(
  'a server that %s one command keeps nobody out, unless it is about the hero, the bag or the pets',
  async (_, fault) => {
    const asked = listen(newClient().host);
    await comeHome();
    const commands = new Set(asked.slice(asked.indexOf('hero_choice') + 1));
    expect(commands.size).toBeGreaterThan(25);
    const held: string[] = [];
    for (const command of commands) {
      const { server } = newClient();
      server.faults.set(command, fault);
      await comeHome();
      if (!isOpen('HomeView')) held.push(command);
    }
    expect(held.sort()).toEqual([...NEEDED].sort());
  },
);

test('a login asks each question once', async () => {
  const before = newClient();
  await comeHome();
  const [player] = before.server.players.all();
  before.server.change(player!.id, (act) => befriend(act, computerPlayers[0]!.uid!));
  const { host } = newClient({}, before);
  const asked = listen(host);
  const said = vi.spyOn(Network, 'sendCommon');
  await comeHome();
  await play(5);
  asked.push(...said.mock.calls.map(([{ m }]) => `message ${m}`));
  expect(asked).toContain('message 7');
  expect(asked.filter((command, index) => asked.indexOf(command) !== index)).toEqual([]);
});
