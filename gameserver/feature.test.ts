import { expect, test, vi } from 'vitest';
import { hush } from '../src/host/test/hush';
import { play } from '../src/host/test/play';
import { NetProtocol } from '../src/net/NetProtocol';
import { command } from '../src/net/operation';
import { operations } from '../src/net/operations';
import { reply } from '../src/net/shapes';
import { answers, feature } from './feature';
import { handlers, openings, together } from './features';
import { newGame } from './onTestHost';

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

test('a room answers each of the commands that it brings itself', async () => {
  const commands = { pick: command('garden_pick', reply({ left: 0 }), (id: number) => ({ id })) };
  const brought = answers(commands, { pick: (act) => ({ left: 9 - act.whole('id') }) });
  // @ts-expect-error: nobody would answer
  answers(commands, {});
  // @ts-expect-error: the client knows no such field
  answers(commands, { pick: () => ({ left: 1, nm: 1 }) });

  hush();
  await newGame();
  Object.assign(handlers, brought);
  const left = vi.fn();
  NetProtocol.share().ask(commands.pick, 2, (reply) => left(reply?.left));
  await play(0.1);
  expect(left).toHaveBeenCalledWith(7);
});

test('two features that answer the same command fail at the start', () => {
  expect(() => together([{ garden_pick() {} }, { adv_field() {} }, { adv_field() {} }])).toThrow('adv_field');
});
