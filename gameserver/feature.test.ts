import { expect, test } from 'vitest';
import { operations } from '../src/net/operations';
import { feature } from './feature';
import { handlers, openings, together } from './features';

/** Commands of other game servers that the client never sends. */
const UNSENT = [
  ...['travel_ready', 'travel_op', 'mail_get', 'healt_get', 'buy_gold'],
  ...['castle_upgrade', 'castle_parts_upgrade', 'friend_release'],
];

test('whatever the client sends is answered', () => {
  const names = new Set(Object.values(operations).map(({ name }) => String(name)));
  const unanswered = [...names].filter((name) => !(name in handlers) && !(name in openings));
  expect(unanswered.sort()).toEqual(UNSENT.sort());
});

test('a handler that does not fit the catalogue of the client does not build', () => {
  const fits = feature({
    make_item: (act) => ({ gid: act.whole('did') }),
    buy_travel_item(act) {
      act.whole('gid');
    },
  });
  expect(Object.keys(fits)).toEqual(['make_item', 'buy_travel_item']);
  // @ts-expect-error: the client has no such command
  feature({ make_items: () => ({ gid: 1 }) });
  // @ts-expect-error: the client sends no such field
  feature({ make_item: (act) => ({ gid: act.whole('id') }) });
  // @ts-expect-error: the field is a number
  feature({ make_item: (act) => ({ gid: act.text('did', 9) && 1 }) });
  // @ts-expect-error: the client waits for the item
  feature({ make_item: () => ({}) });
  // @ts-expect-error: the item is a number
  feature({ make_item: () => ({ gid: '1' }) });
  // @ts-expect-error: the client knows no such field
  feature({ make_item: () => ({ gid: 1, nm: 1 }) });
});

test('two features that answer the same command fail at the start', () => {
  expect(() => together([{ garden_pick() {} }, { adv_field() {} }, { adv_field() {} }])).toThrow('adv_field');
});
