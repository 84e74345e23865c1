import { DENSITY } from '../../../src/stage/Lands';
import type { Drawing } from '../drawing';
import { boundsOf } from '../render';

/** Something that stands in a land with its foot at (0, 0): the middle of its picture's lower edge. */
export function thing(body: string): Drawing {
  const { x, y, width } = boundsOf(body)!;
  const half = Math.ceil(Math.max(-x, x + width)) + 2;
  const height = Math.ceil(-y) + 2;
  return {
    body,
    box: [-half, -height, 2 * half, height],
    width: Math.ceil(2 * half * DENSITY),
    height: Math.ceil(height * DENSITY),
  };
}
