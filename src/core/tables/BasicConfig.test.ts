import { expect, test } from 'vitest';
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

test.each<[string, object]>([
  ['a text for a number', { friend_limit: 'many', props_max: '?' }],
  ['a text within a list', { up_name_image: [50, 'x'], arena_param: 'x' }],
  ['a list for a number', { friend_limit: [3], activity_exchange_reward: [[{ id: 2 }]] }],
])('%s was not sent', (_, is) => {
  const config = new BasicConfig();
  config.sysncContent({ is: { ...is } });
  expect(config.getData()).toEqual(new BasicConfig().getData());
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
