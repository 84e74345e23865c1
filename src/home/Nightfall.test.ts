import { expect, test } from 'vitest';
import { darkness } from './Nightfall';

test.each([
  [0, 1],
  [4.9, 1],
  [6, 0.5],
  [12, 0],
  [19, 0.5],
  [23.9, 1],
])("at %f o'clock it is dark to %f", (hour, dark) => {
  expect(darkness(hour)).toBeCloseTo(dark, 5);
});
