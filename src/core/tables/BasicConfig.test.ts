import { expect, test } from 'vitest';
import { fill } from '../../net/blanks';
import { operations } from '../../net/operations';
import { BasicConfig } from './BasicConfig';

test('defaults hold until the server sends something, and again where it sends nothing', () => {
  const config = new BasicConfig();
  const value = {
    limit: () => config.contentBy(config.getData().friend_limit),
    rename: () => config.contentBy(config.getData().cost_of_modify_name),
  };
  config.sysncContent(null);
  config.sysncContent({});
  expect([value.limit(), value.rename()]).toEqual([20, [20, 20]]);

  config.sysncContent({ is: { friend_limit: 30, up_name_image: [50, 60], props_max: 400 } });
  config.sysncContent({ is: { friend_limit: 35 } });
  expect([value.limit(), value.rename()]).toEqual([35, [50, 60]]);
  expect(config.getData().props_max).toBe(400);
});

test.each([
  ['a text for a number', 'friend_limit', { friend_limit: 'many' }, 20],
  ['a list for a number', 'friend_limit', { friend_limit: [3] }, 20],
  ['a number as text', 'friend_limit', { friend_limit: '30' }, 30],
  ['a wrong entry', 'cost_of_modify_name', { up_name_image: [50, 'x'] }, [50, 20]],
  ['null and a number as text in a list', 'chat_param', { chat_param: [7, null, '3'] }, [7, 1, 3]],
  ['a number for a list of one', 'friend_produce_hour', { friend_produce_hour: 1.5 }, [1.5]],
  ['null among rewards', 'month_reward', { month_reward: [null, { id: '2', nm: 120 }] }, [{ id: 2, nm: 120 }]],
] as const)('%s costs no more than itself', (_, name, is, value) => {
  const config = new BasicConfig();
  config.sysncContent(fill(operations.basicConfig.shape.blank, { is }) as object);
  expect(config.contentBy<unknown>(config.getData()[name])).toEqual(value);
});

test('after a zero from the server only entries with a name of their own here have their default', () => {
  const config = new BasicConfig();
  config.sysncContent({ is: { turn_healt: 0, friend_limit: 0 } });
  expect(config.contentBy(config.getData().cost_of_vit)).toBe(1);
  expect(config.contentBy(config.getData().friend_limit)).toBeUndefined();
});

test('entries without a useful default are empty', () => {
  const config = new BasicConfig();
  expect(config.contentBy(config.getData().sdm_prams)).toBeNull();
  expect(config.contentBy(config.getData().sdm_text)).toBe('');
  expect(config.contentBy(config.getData().month_reward)).toEqual([]);
});
