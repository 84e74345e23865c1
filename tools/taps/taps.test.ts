import { expect, test } from 'vitest';
import { tapAll } from './tapAll';

test('a player who taps again and again presses nothing that has just come', async () => {
  const { buttons, wrong } = await tapAll(['AvatarHeadView', 'DailyTaskView', 'ShortcutView']);
  expect(wrong).toEqual([]);
  expect(buttons).toBeGreaterThan(20);
}, 300_000);
