import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { evts } from '../core/views/evts';
import type { GameEvent } from '../core/views/game';
import { type GlobalEventHandler, ViewMan } from '../core/views/ViewMan';
import { play } from '../host/test/play';
import { NetProtocol } from './NetProtocol';
import { receivers } from './receivers';
import { Vit } from './Vit';

vi.spyOn(console, 'log').mockReturnValue();
vi.spyOn(console, 'warn').mockReturnValue();

const nameOf = (type: number) => Object.entries(evts).find(([, id]) => id === type)?.[0];

let heard: string[];
let level: number;
/** Each receiver writes down what it hears, in one common list. */
beforeEach(() => {
  heard = [];
  level = 11;
  const hears = (who: string) => ({
    responseEvent: ({ type }: GameEvent) => void heard.push(`${who} ${nameOf(type)}`),
  });
  const does = (what: string) => () => void heard.push(what);
  receivers.Charactar = () => ({
    ...hears('hero'),
    propertyByName: () => level,
    setProperty: (name, value) => void heard.push(`hero ${name} ${value}`),
  });
  receivers.PageMan = () => hears('home');
  receivers.AdventureSystem = () => ({ lvUpupdate: does('adventures') });
  receivers.AssistSystem = () => ({ lvUpupdate: does('assists') });
  receivers.MessageSystem = () => ({ ...hears('mail'), addMessage() {} });
  receivers.PetMan = () => ({
    setTravelPetID: (ids) => void heard.push(`travelling ${ids}`),
    setDiglPetID: (ids) => void heard.push(`digging ${ids}`),
    syncPets: does('pets'),
  });
  const views = ViewMan.share();
  views.clearGlobalEvent();
  for (const type of Object.values(evts)) {
    const handler = () => void heard.push(`views ${nameOf(type)}`);
    views.registeGlobalEvent({ type, handler } as GlobalEventHandler);
  }
  views.setLock({ notifyOpenedView() {}, notifyLocks: (to) => void heard.push(`locks ${to}`) });
  vi.spyOn(views, 'showServerPause').mockImplementation((mt, ms) => void heard.push(`maintenance ${mt} ${ms}`));
});

async function answer(blocks: object) {
  const { host, user } = await newGame();
  const listener = { notifyVit: () => void heard.push('stamina') };
  Vit.share().addListener(listener);
  heard = [];
  host.answer = () => ({ status: 200, text: JSON.stringify({ rs: 0, ...blocks }) });
  NetProtocol.share().basicConfig(() => heard.push('callback'));
  await play(0.05);
  Vit.share().removeListener(listener);
  return user;
}

test('a reply with every block tells all who show it, one after the other, and then its caller', async () => {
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
    'hero castle_level 12',
    'hero USER_DIRTY',
    'adventures',
    'assists',
    'views LEVEL_UP',
    'locks 12',
    'hero castle_component 1',
    'hero USER_DIRTY',
    'home USER_DIRTY',
    'stamina',
    'maintenance 0 300000',
    'views USER_DIRTY',
    'hero SYSNC_SERVER_DATA',
    'hero CHARS_PROPS_DIRTY',
    'views CHARS_PROPS_DIRTY',
    'travelling ',
    'digging 7',
    'views ITEMS_DIRTY',
    'mail ITEMS_DIRTY',
    'views TRAVEL_ITEMS_DIRTY',
    'pets',
    'views EQUIPMENT_REFINING',
    'callback',
  ]);
  expect([user.numByItem(3004), user.refinedItems[5001], user.hangingTime, user.quickedTimes]).toEqual([1, 40, 0, 3]);
});

test.each<[string, object, string[]]>([
  ['the same level is no rise', { su: { ca: 11 } }, ['views USER_DIRTY']],
  ['no maintenance', { su: { ms: 0, mt: 0 } }, ['views USER_DIRTY']],
  ['pets of the hero, even none', { sh: { pids: [] } }, ['hero SYSNC_SERVER_DATA', 'hero CHARS_PROPS_DIRTY']],
  ['a shield level is no hero block', { sh: 4, ss: [{ id: 1, va: 2 }] }, []],
  ['lost pieces alone', { ss: [5001] }, []],
])('%s', async (_, blocks, told) => {
  await answer(blocks);
  expect(heard).toEqual([...told, 'callback']);
});

test('a receiver that fails does not keep the caller waiting', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  receivers.PetMan = () => {
    throw new Error('broken');
  };
  await answer({ spet: [{ id: 1 }], yn: 1 });
  expect(heard).toEqual(['callback']);
});
