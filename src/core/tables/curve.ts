/**
 * A rising curve through known points: between two of them it grows by the same factor at each step, beyond the last
 * it goes on as before. Tables that give only some of their rows are filled with it.
 */
export function curve(points: readonly (readonly [at: number, value: number])[]): (at: number) => number {
  return (at) => {
    const next = points.findIndex(([x]) => x >= at);
    const right = next < 0 ? points.length - 1 : Math.max(1, next);
    const [x0, y0] = points[right - 1] as readonly [number, number];
    const [x1, y1] = points[right] as readonly [number, number];
    return y0 * (y1 / y0) ** ((at - x0) / (x1 - x0));
  };
}
