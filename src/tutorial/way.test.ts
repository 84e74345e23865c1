import { expect, test } from 'vitest';
import { Guide } from './Guide';
import { wayOn } from './way';

/** From a step of a chapter, with these things in reach; the number of the step that leads on. */
function way(chapter: number, step: number, ...widgets: string[]) {
  const found = wayOn(Guide[chapter - 1]!.stepData, step - 1, ({ maskWidget }) => widgets.includes(maskWidget ?? ''));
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
