import { expect, test } from 'vitest';
import { allTexts } from '../../../resources/texts/read';
import { isOpen } from '../../account/test/client';
import { i18n } from '../../core/texts/i18n';
import { ViewMan } from '../../core/views/ViewMan';
import { seekNode } from '../../core/zorv';
import { Label } from '../../engine';
import { play } from '../../host/test/play';
import type { PetRecord } from '../../net/records';
import { PetMan } from '../PetMan';
import { petRecord } from '../test/pets';
import { petScreen } from '../test/screens';
import type { PetsCultureView } from './PetsCultureView';
import layout from './PetsCultureView.layout';
import { SkillRow } from './SkillPage';

const texts = await allTexts();

type Owned = Parameters<typeof petScreen>[3];

async function culture(page: number | undefined, owned: Owned) {
  const game = await petScreen<PetsCultureView>('PetsCultureView', layout, page, owned);
  const part = (path: string) => seekNode(`back.root.${path}`, game.screen.node)!;
  const text = (path: string) => part(path).getComponent(Label)!.text;
  return { ...game, part, text };
}

const STEPS = [8, 7, 4, 5, 6, 3, 2, 1];

test.each<[string, number, string, string, string]>([
  ['on the way, one lights up after the other', 12, '++>-----', '+37.00', '2640/600'],
  ['with all eight taken, the next star raises everything', 9, '++++++++', '+31.00', '2640/140'],
  ['a new star begins with the first', 10, '>-------', '+37.00', '2640/560'],
  ['after the last star nothing is left to do', 91, '--------', 'MAX', ''],
])('the steps around the stars: %s', async (_, star, states, first, cost) => {
  const { part, text } = await culture(undefined, {
    pets: [petRecord(1, { star })],
    items: { 3400: 2640, 3500: 2640 },
  });
  const stateOf = (step: number) => {
    const shown = (name: string) => part(`o1.upDone.${step}.${name}`).live;
    return shown('select') ? '>' : shown('now') ? '+' : '-';
  };
  expect(STEPS.map(stateOf).join('')).toBe(states);
  expect([text('o1.upDone.8.name'), part('o1.props.cost1').live ? text('o1.props.cost1.need') : '']).toEqual([
    first,
    cost,
  ]);
});

/** What the player has, the page, the button, and how the player hears of it. */
type Refusal = [string, Partial<PetRecord>, Omit<Owned, 'pets'>, number, string, string[], string?];
const FIRST = 'scrollView.content.cell0.btnDone';
test.each<Refusal>([
  ['a star without dust', {}, {}, 1, 'btnDone', ['TID_PET_PROP_LESS'], 'ExchangeView'],
  ['a star above the level', { star: 20 }, { level: 5 }, 1, 'btnDone', ['TID_PET_GD_CASTLE_LESS']],
  ['the last star', { star: 91 }, {}, 1, 'btnDone', ['TID_PET_PROP_MAX']],
  [
    'a grade without a twin, above the level',
    { gd: 7 },
    { level: 5 },
    2,
    'btnDone',
    ['TID_PET_PET_LESS', 'TID_PET_GD_CASTLE_LESS'],
  ],
  ['the last grade', { gd: 20, nm: 3 }, {}, 2, 'btnDone', ['TID_PET_PET_MAX']],
  ['food that is not there', {}, {}, 3, FIRST, ['TID_PET_PROP_LESS'], 'ExchangeView'],
  ['food above the level', { lv: 40 }, { level: 5, items: { 3301: 9 } }, 3, FIRST, ['TID_PET_GD_CASTLE_LESS']],
  ['food for the full-grown', { lv: 300 }, { items: { 3301: 9 } }, 3, FIRST, ['TID_PET_LV_MAX_TITLE']],
  ['a skill without gold', {}, { gold: 9999 }, 4, 'skill', ['TID_LACK_GOLD'], 'FastEntryView'],
  ['the last level of a skill', { sk: [{ id: 108, va: 76 }] }, { gold: 1e9 }, 4, 'skill', ['PET_SKILL_MAX']],
])('nobody is asked for %s', async (_, grown, means, page, button, says, opens) => {
  const pet = petRecord(1, grown);
  const { press, part, toasts, pet: kept } = await culture(page, { pets: [pet], ...means });
  const path = button === 'skill' ? 'scrollView.content' : button;
  if (button === 'skill') part(`o4.${path}`).children[0]!.name = 'first';
  await press(`o${page}.${button === 'skill' ? 'scrollView.content.first.btnDone' : button}`);
  expect([toasts, kept(1)]).toEqual([says, pet]);
  if (opens) expect(isOpen(opens as 'ExchangeView')).toBe(true);
});

test.each([
  [1, '战斗中，宠物的格挡值增加0'],
  [24, '战斗中，宠物的格挡值增加213'],
  [76, '战斗中，宠物的格挡值增加1620'],
])('a skill of level %i says what it does at that level', async (va, words) => {
  const pet = petRecord(1, { sk: [{ id: 108, va }] });
  const { part } = await culture(4, { pets: [pet] });
  Object.assign(i18n, { languages: { zh: texts }, curLang: 'zh' });
  const row = part('o4.scrollView.content').children[0]!.getComponent(SkillRow)!;
  row.show(pet, { id: 108, grade: 1 });
  expect(row.icon.desc.text.replace(/<.*?>/g, '')).toBe(words);
});

test('a pet grows in all four ways, and the screen follows', async () => {
  const { press, part, text, pet, toasts } = await culture(1, {
    pets: [petRecord(2, { nm: 1 }), petRecord(1)],
    items: { 3500: 200, 3301: 30 },
    gold: 10_000,
  });
  expect(text('selectPet.pet.lv')).toBe('等级1');
  await press('o1.btnDone');
  await press('toggleContainer.toggle2');
  await press('o2.btnDone');
  await press('toggleContainer.toggle3');
  await press('o3.scrollView.content.cell0.btnDall');
  await press('toggleContainer.toggle4');
  part('o4.scrollView.content').children[0]!.name = 'first';
  await press('o4.scrollView.content.first.btnDone');
  expect(pet(2)).toEqual({ id: 2, star: 2, gd: 2, nm: 0, lv: 3, exp: 8700, sk: [{ id: 102, va: 2 }] });
  expect([text('selectPet.pet.lv'), text('selectPet.pet.exp'), text('o4.scrollView.content.first.icon.name')]).toEqual([
    '等级3',
    '8700/12600',
    '强健·近战攻击LV.2',
  ]);
  expect(toasts).toEqual(['TID_PET_STAR_DONE', 'TID_PET_UP_DONE', 'TID_PET_FEED_DONE']);
});

test('right after a success the player is told as well when the food is used up', async () => {
  const { press, toasts } = await culture(3, { pets: [petRecord(1)], items: { 3301: 1 } });
  for (const _ of [1, 2]) await press('o3.scrollView.content.cell0.btnDone');
  expect([toasts, isOpen('ExchangeView')]).toEqual([['TID_PET_FEED_DONE', 'TID_PET_PROP_LESS'], true]);
});

test('after a lost answer the player can go on, and sees what it has changed', async () => {
  const { server, press, text, pet } = await culture(3, { pets: [petRecord(1)], items: { 3301: 9 } });
  server.faults.set('pet_up_lv', 'empty', 1);
  await press('o3.scrollView.content.cell0.btnDone');
  await play(5);
  expect([pet(1).exp, text('selectPet.pet.exp')]).toEqual([1000, '1000/10000']);
  await press('o3.scrollView.content.cell0.btnDone');
  expect([pet(1).exp, text('selectPet.pet.exp')]).toEqual([2000, '2000/10000']);
});

test('without a pet there is nothing to raise', async () => {
  const { part, screen } = await culture(3, { pets: [] });
  const shown = ['top', 'selectPet', 'toggleContainer', 'o3', 'empty'].filter((name) => part(name).live);
  expect(shown).toEqual(['empty']);
  screen.close();
  await play(0.5);
  expect(ViewMan.share().activedView('PetsCultureView')).toBeNull();
  expect(PetMan.share().countPet()).toBe(0);
});
