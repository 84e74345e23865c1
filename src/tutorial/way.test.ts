import { expect, test } from 'vitest';
import { Guide } from './Guide';
import { wayOn } from './way';

/** The number of the step that leads on from a step of a chapter, when only these nodes can be tapped. */
function way(chapter: number, step: number, ...widgets: string[]) {
  const found = wayOn(Guide[chapter - 1]!.stepData, step - 1, ({ maskWidget }) => widgets.includes(maskWidget ?? ''));
  return found === null ? null : found + 1;
}

const ROAD = 'HomeView.back.menu.float.group.scroll';
const BOSS = 'ScrollMapView.back.bottom.boss';

test.each([
  ['a lost fight leads back to the boss', way(1, 6, ROAD, BOSS), 4],
  ['the way from another tab leads to the home screen', way(3, 9, ROAD), 2],
  ['a player who is ahead goes on from there', way(3, 8, 'FightWinView.back.root.l.quit'), 9],
  ['a pet is not called twice', way(4, 8, 'PetsCallView.back.root.1'), null],
  ['the list of pets is closed when there is no pet to choose', way(4, 14, 'PetSetView.back.root.quit'), 15],
  [
    'an adventure is begun before its reward is claimed',
    way(6, 8, 'AdventureView.back.root.scrollview.view.content.list0.current.btn'),
    4,
  ],
  ['there is no way when nothing can be tapped', way(2, 5), null],
])('%s', (_, found, expected) => {
  expect(found).toBe(expected);
});
