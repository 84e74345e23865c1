/*
 * Widens and thins a ring while stars spread from the middle and drift upwards.
 */
import { around, clip, spark } from '../clip';

/** A golden ring that opens, with stars that rise from it. */
export default clip('upgrade', 14, 192, (time) => {
  // Fast at first, then slower: at half time the ring is already 0.875 open.
  const open = 1 - (1 - time) ** 3;
  const ring = `<circle r="${20 + 66 * open}" fill="none" stroke="#ffe27a" stroke-width="${(1 - time) * 22 + 0.5}" opacity="${1 - time * 0.7}"/>`;
  const stars = around(9, (i) => 26 + 54 * open * (i % 2 ? 1 : 0.72), 0.3).map(({ x, y, index }) => {
    const twinkle = Math.sin(Math.PI * Math.min(1, Math.max(0.04, time * 1.25 - (index % 3) * 0.12)));
    return spark(x, y - 22 * time, 17 * twinkle + 2, index % 3 ? '#ffd23e' : '#fff8dc');
  });
  return ring + stars.join('');
});
