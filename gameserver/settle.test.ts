import { expect, test, vi } from 'vitest';
import { rankingOf } from '../src/arena/ranks.server';
import { Fashion } from '../src/equipment/Fashion';
import { GameServer } from './GameServer';
import { wireClient } from './wireClient';

vi.spyOn(console, 'log').mockReturnValue();

function begin() {
  const server = new GameServer({ folder: null });
  const client = wireClient(server, 'a');
  const id = client.begin('小满');
  return { ...client, server, id, player: () => server.players.get(id)! };
}

test("the server calculates a hero's power itself, whatever his phone reports", () => {
  const { ask, server, id, player } = begin();
  const onBoard = () => rankingOf(server, 2).find(({ uid }) => uid === id)?.sc;
  const newcomer = player().hero!.ft;
  ask('up_hero_fight', { ft: Number.MAX_SAFE_INTEGER });
  expect([newcomer > 1000, player().hero!.ft]).toEqual([true, newcomer]);
  server.change(id, (act) => {
    act.player.hero!.sth += 10;
  });
  // The phone has reported nothing.
  expect(player().hero!.ft).toBeGreaterThan(newcomer);
  expect(onBoard()).toBe(player().hero!.ft);
});

const [assassin, wizard] = Fashion as [(typeof Fashion)[number], (typeof Fashion)[number]];
test.each<[what: string, given: readonly number[], worn: number, left: readonly number[]]>([
  ['eight pieces are pieces', assassin.patch.slice(1), 0, assassin.patch.slice(1)],
  ['nine are an outfit, and one too many stays', [2101, ...assassin.patch], assassin.id, [2100, 2101]],
  ['who has the outfit keeps its pieces', [wizard.id, ...wizard.patch], wizard.id, [wizard.id, ...wizard.patch]],
  ['of two outfits the better one is worn', [wizard.id, ...assassin.patch], wizard.id, [assassin.id, wizard.id]],
])('of event outfits, %s', (_, given, worn, left) => {
  const { server, id, player } = begin();
  const before = player().hero!.ft;
  server.change(id, (act) => act.give(...given.map((item) => ({ id: item, nm: 1 }))));
  const { items, hero } = player();
  expect(hero!.fh).toBe(worn);
  expect(hero!.ft > before).toBe(worn > 0);
  expect(
    Object.keys(items)
      .map(Number)
      .filter((item) => items[item] && Math.floor(item / 100) === 21),
  ).toEqual(left);
});
