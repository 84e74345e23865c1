import { expect, test } from 'vitest';
import { GameServer } from '../../gameserver/GameServer';
import { wireClient } from '../../gameserver/wireClient';
import { FIRST_FIND } from '../equipment/ids';
import { hush } from '../host/test/hush';
import { EQUIPMENT_CHAPTER } from './server';

hush();

test.each([
  ['a name that somebody has', { na: '长安Ann' }, 21],
  ['a name that looks like that of somebody', { na: '长安ａｎｎ' }, 21],
  ['a name with a sign that nobody sees', { na: '长\u200b安' }, 45],
  ['a name that is too long', { na: '太阳月亮星星云' }, 46],
  ['a blank name', { na: ' 　' }, 45],
  ['a name with marks', { na: '<b>' }, 45],
  ['a figure that there is not', { hid: 7 }, 12],
  ['half a pair of eyes', { e: 1.5 }, 12],
])('%s is refused', (_, wrong, rs) => {
  const server = new GameServer({ folder: null });
  wireClient(server, 'a').begin('长安Ann');
  const { ask, login } = wireClient(server, 'b');
  login();
  expect(ask('hero_choice', { hid: 1, h: 1, e: 2, m: 3, na: '石头', ...wrong })).toEqual({ rs });
});

test("the hero and the guide's first equipment are given once", () => {
  const server = new GameServer({ folder: null, leadsNewcomers: true });
  const { ask, begin } = wireClient(server, 'a');
  const id = begin('小满');
  expect(ask('hero_choice', { hid: 2, h: 1, e: 2, m: 3, na: '青禾' })).toEqual({ rs: 1 });
  for (const step of [1, 2]) ask('user_base_up', { spd: EQUIPMENT_CHAPTER + step });
  expect(server.players.get(id)!.items[FIRST_FIND]).toBe(1);
});
