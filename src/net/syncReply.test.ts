import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { joinRooms } from '../core/room';
import type { GlobalEventHandler } from '../core/views/EventBus';
import { evts } from '../core/views/evts';
import { ViewMan } from '../core/views/ViewMan';
import { play } from '../host/test/play';
import { NetProtocol } from './NetProtocol';

vi.spyOn(console, 'log').mockReturnValue();
vi.spyOn(console, 'warn').mockReturnValue();

const nameOf = (type: number) => Object.entries(evts).find(([, id]) => id === type)?.[0];

let heard: string[];
/** Rooms and screens write down what they are told of, in one common list. */
beforeEach(() => {
  heard = [];
  const blocks = ['su', 'sh', 'sg', 'stgs', 'spet', 'sss'] as const;
  const sync = Object.fromEntries(blocks.map((name) => [name, () => void heard.push(`room ${name}`)]));
  joinRooms([{ components: {}, sync }]);
  const views = ViewMan.share();
  views.clearGlobalEvent();
  for (const type of Object.values(evts)) {
    const handler = () => void heard.push(`views ${nameOf(type)}`);
    views.registeGlobalEvent({ type, handler } as GlobalEventHandler);
  }
  vi.spyOn(views, 'showServerPause').mockImplementation((mt, ms) => void heard.push(`maintenance ${mt} ${ms}`));
});

async function answer(blocks: object) {
  const { host, user } = await newGame();
  heard = [];
  host.answer = () => ({ status: 200, text: JSON.stringify({ rs: 0, ...blocks }) });
  NetProtocol.share().basicConfig(() => heard.push('callback'));
  await play(0.05);
  return user;
}

test('a reply is applied block by block, each to the record, the rooms and the screens, and then calls back', async () => {
  const user = await answer({
    yn: 3,
    gt: 0,
    sss: [{ id: 5001, ep: 40 }],
    spet: [{ id: 1 }],
    stgs: [{ id: 6001, nm: 2 }],
    sg: [{ id: 3004, nm: 1 }],
    sh: { lv: 3, tpid: [], ppid: [7] },
    su: { ca: 12, ps: [1], ht: 0, ms: 300_000 },
  });
  expect(heard).toEqual([
    'room su',
    'maintenance 0 300000',
    'views USER_DIRTY',
    'room sh',
    'room sg',
    'views ITEMS_DIRTY',
    'room stgs',
    'views TRAVEL_ITEMS_DIRTY',
    'room spet',
    'room sss',
    'views EQUIPMENT_REFINING',
    'callback',
  ]);
  expect([user.numByItem(3004), user.refinedItems[5001], user.hangingTime, user.quickedTimes]).toEqual([1, 40, 0, 3]);
});

test.each<[string, object, string[]]>([
  ['no maintenance', { su: { ms: 0, mt: 0 } }, ['room su', 'views USER_DIRTY']],
  ['a shield level is no hero block', { sh: 4, ss: [{ id: 1, va: 2 }] }, []],
  ['lost pieces alone', { ss: [5001] }, []],
])('%s', async (_, blocks, told) => {
  await answer(blocks);
  expect(heard).toEqual([...told, 'callback']);
});

test('a room that fails does not keep the caller waiting', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const spet = () => {
    throw new Error('broken');
  };
  joinRooms([{ components: {}, sync: { spet } }]);
  await answer({ spet: [{ id: 1 }], yn: 1 });
  expect(heard).toEqual(['callback']);
});
