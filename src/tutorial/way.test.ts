import { expect, test } from 'vitest';
import { Guide } from './Guide';
import { isBehind, past, pointedAt, wayOn } from './way';

/** From a step of a chapter, with these things in reach; the number of the step that leads on. */
function way(chapter: number, step: number, ...widgets: string[]) {
  const found = wayOn(Guide[chapter - 1]!, step - 1, ({ maskWidget }) => widgets.includes(maskWidget ?? ''));
  return found === null ? null : found + 1;
}

const ROAD = 'HomeView.back.menu.float.group.scroll';
const BOSS = 'ScrollMapView.back.bottom.boss';

test.each([
  ['a lost fight leads back to the boss', way(1, 6, ROAD, BOSS), 4],
  ['from another tab home is the way', way(3, 9, ROAD), 2],
  ['who has gone ahead is met there', way(3, 8, 'FightWinView.back.root.l.quit'), 9],
  ['no pet is called twice', way(4, 8, 'PetsCallView.back.root.1'), null],
  ['without a pet to choose its list is left', way(4, 14, 'PetSetView.back.root.quit'), 15],
  [
    'nobody is sent home before he was sent out',
    way(6, 8, 'AdventureView.back.root.scrollview.view.content.list0.current.btn'),
    4,
  ],
  ['nothing is in reach', way(2, 5), null],
])('%s', (_, found, expected) => {
  expect(found).toBe(expected);
});

test.each([
  ['she introduces herself beside the way to the road', 1, 1, 2],
  ['two remarks go with one deed', 4, 3, 5],
  ['a fight is explained before it begins', 1, 5, null],
  ['the last words are said alone', 8, 3, null],
])('%s', (_, chapter, talk, expected) => {
  const at = pointedAt(Guide[chapter - 1]!, talk - 1);
  expect(at === null ? null : at + 1).toBe(expected);
});

test.each([
  ['who stands on the road is not sent there', 3, 2, 'ScrollMapView.back.bottom.next', true],
  ['who stands elsewhere is', 3, 2, ROAD, false],
  ['who has chosen another pet has chosen', 6, 6, 'DispatchView.back.root.btnDone', true],
  ['what has to happen is not left out', 4, 7, 'PetsCallView.back.root.quit', false],
])('%s', (_, chapter, step, inReach, expected) => {
  expect(isBehind(Guide[chapter - 1]!, step - 1, ({ maskWidget }) => maskWidget === inReach)).toBe(expected);
});

test.each([
  ['who spends no points goes on to the next chapter', 2, 5, [ROAD], 11],
  ['who wants no pet in the air may want one on the ground', 4, 14, ['HeroView.back.root.petNode.groundSelect'], 17],
  [
    'who sends nobody out has nothing to collect',
    6,
    8,
    ['AdventureView.back.root.scrollview.view.content.list0.current.btn'],
    12,
  ],
])('%s', (_, chapter, step, inReach, expected) => {
  const isThere = ({ maskWidget = '' }) => inReach.includes(maskWidget);
  expect(past(Guide[chapter - 1]!, step - 1, isThere) + 1).toBe(expected);
});
