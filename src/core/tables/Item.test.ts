import { expect, test, vi } from 'vitest';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import {
  iconByActiveId,
  iconByDebris,
  iconByHero,
  iconByProps,
  iconByPropsReward,
  iconByQuality,
  iconBySkill,
  iconBySpell,
  iconByTalent,
  itemName,
} from './DataCenter';
import { Item } from './Item';

test('the table says when it does not come, and loads only once', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { files } = host as TestHost;
  const read = vi.spyOn(host.resources, 'text');
  const done = vi.fn();
  const load = async (text: string) => {
    files.set('data/Item.json', text);
    Item.loadJSON(done);
    await play();
    return done.mock.lastCall?.[0];
  };
  expect(await load('cut off')).toBe(false);
  expect(itemName(1001)).toBe('');
  expect(await load('{"1001":{"id":1001,"icon":"item7"}}')).toBe(true);
  const reads = read.mock.calls.length;
  expect(await load('{}')).toBe(true);
  expect(read).toHaveBeenCalledTimes(reads);
});

test.each([
  [1, '064'],
  [2, '062'],
  [3, '210'],
  [5, '063'],
  [9, '136'],
  [1001, 'item7'],
  [4, ''],
])('a reward of kind %i shows "%s"', (id, picture) => {
  expect(itemName(id)).toBe(picture);
});

test('each kind of thing has its pictures', () => {
  const icons = [iconByHero, iconByProps, iconByPropsReward, iconBySkill, iconByTalent, iconBySpell, iconByActiveId];
  expect(icons.map((icon) => icon(2))).toEqual([
    ...['hero2', 'texture/p2', 'property_2', 'skill2', 'talent2', 'item2', 'activity2'],
  ]);
  expect([iconByQuality(1), iconByQuality(5), iconByQuality()]).toEqual(['261', '265', '1']);
  expect(iconByDebris(2, 7)).toBe('texture/debris/debris_2_7');
});
