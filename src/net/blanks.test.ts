import { expect, test } from 'vitest';
import { anId, byId, changesOf, fill, isWhole, maybe, must } from './blanks';

const gift = { id: must(0), count: 1 };
const friend = {
  id: must(0),
  name: '',
  level: 1,
  gifts: [gift],
  home: { x: 0, places: [[0]] },
  scores: byId(0),
  rank: maybe(0),
  online: false,
};
const nobody = { id: 0, name: '', level: 1, gifts: [], home: { x: 0, places: [] }, scores: {}, online: false };

test.each<[string, unknown, object]>([
  ['nothing at all', undefined, nobody],
  ['a record that leaves all out', {}, nobody],
  ['null in every place', { id: null, name: null, gifts: null, home: null, scores: null, rank: null }, nobody],
  ['other kinds than are meant', { name: {}, level: 'x', gifts: 5, home: 'x', scores: 7, rank: [] }, nobody],
  ['a zero that is told', { level: 0, rank: 0 }, { ...nobody, level: 0, rank: 0 }],
  ['what stands inside', { home: { places: [[1, null], null] } }, { ...nobody, home: { x: 0, places: [[1, 0], []] } }],
  [
    'numbers as text, and lists too',
    { id: '7', gifts: '[{"id":3}]' },
    { ...nobody, id: 7, gifts: [{ id: 3, count: 1 }] },
  ],
  ['a list with holes', { gifts: [null, {}, { id: 2, count: 5 }] }, { ...nobody, gifts: [{ id: 2, count: 5 }] }],
  ['a list of one number as that number', { home: { places: [7] } }, { ...nobody, home: { x: 0, places: [[7]] } }],
  ['a list of one record as that record', { gifts: { id: 3 } }, { ...nobody, gifts: [{ id: 3, count: 1 }] }],
  ['a list by numbers', { gifts: { 1: { id: 3 }, 2: {} } }, { ...nobody, gifts: [{ id: 3, count: 1 }] }],
  ['a yes', { online: true }, { ...nobody, online: true }],
  ['a yes as a number', { online: 1 }, { ...nobody, online: true }],
  ['a no as text', { online: 'false' }, nobody],
  ['values by id', { scores: { 4: 9, 5: null } }, { ...nobody, scores: { 4: 9, 5: 0 } }],
])('%s is filled in', (_, told, filled) => {
  expect(fill(friend, told)).toEqual(filled);
});

test.each([
  [['f3a9-1'], 'f3a9-1'],
  [[7], 7],
  [[], 0],
  [[], ''],
])('a list of ids is %j when %j comes in its place', (ids, told) => {
  expect(fill([anId], told)).toEqual(ids);
});

test('fields that news of a record leaves out stay out, and a record without a needed field is dropped', () => {
  expect(fill(changesOf(friend), { name: 'Ann', gifts: [{ id: 1 }], rank: null, more: 1 })).toEqual({
    name: 'Ann',
    gifts: [{ id: 1, count: 1 }],
  });
  expect([{}, { id: 0 }, { id: 3 }, null].map((told) => isWhole(friend, told))).toEqual([false, false, true, false]);
});
