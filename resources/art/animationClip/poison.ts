import { clip, dot } from '../clip';

const bubbles = [
  { x: -46, size: 15, start: 0 },
  { x: 30, size: 20, start: 0.25 },
  { x: -12, size: 12, start: 0.45 },
  { x: 52, size: 11, start: 0.7 },
  { x: -30, size: 18, start: 0.6 },
  { x: 8, size: 15, start: 0.85 },
];

/** Bubbles that rise out of a green haze, over and over. */
export default clip('poison', 10, 192, (time) => {
  // The clip loops: the last frame leads on to the first.
  const now = time * 0.9;
  const haze = [-44, 0, 44].map((x, i) => {
    const swell = 4 * Math.sin(2 * Math.PI * (now + i / 3));
    return dot(x, 62 - (i % 2) * 8, 30 + swell, i % 2 ? '#a6dc2f' : '#7fbf2a', 0.75);
  });
  const rising = bubbles.map(({ x, size, start }) => {
    const way = (now + start) % 1;
    const [left, top] = [x + 7 * Math.sin(way * 9), 56 - way * 130];
    const grown = size * Math.min(1, way * 4, (1 - way) * 5);
    return (
      dot(left, top, grown, '#b9ea4b', 0.92) + dot(left - grown * 0.3, top - grown * 0.35, grown * 0.28, '#f4ffd0')
    );
  });
  return haze.join('') + rising.join('');
});
