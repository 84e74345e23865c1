/*
 * Shrinks a turning ring of dots into the middle while a glow swells and fades behind them.
 */
import { around, clip, dot, spark } from '../clip';

/** Red drops that fly in and become a warm glow. */
export default clip('suck', 8, 192, (time) => {
  const ring = around(10, (i) => (1 - time) * (70 + (i % 3) * 10), time * 1.6);
  const drops = ring.map(({ x, y, index }) => dot(x, y, 9 - time * 4 + (index % 3), index % 2 ? '#f2433a' : '#ff8a7a'));
  // Capped at 1, or the sine would turn negative after about 0.95.
  const warm = Math.sin(Math.PI * Math.min(1, time * 1.05));
  return (
    dot(0, 0, 62 * warm, '#ff9d94', 0.35) +
    dot(0, 0, 38 * warm, '#ffd9d3', 0.5) +
    drops.join('') +
    spark(0, 0, 34 * time, '#fff')
  );
});
