import { clip, dot, spark } from '../clip';

/** A flame that leaps up around a prize that has become larger, and goes out in sparks. */
export default clip('fire', 12, 128, (time) => {
  const size = Math.sin(Math.PI * Math.min(1, time * 1.05)) ** 0.7 + 0.02;
  const sway = 7 * Math.sin(time * 14);
  const flame = (width: number, height: number, colour: string) =>
    `<path d="M${-width} 40Q${-width * 1.1} ${10 - height * 0.3} ${sway} ${40 - height}Q${width * 1.1} ${10 - height * 0.3} ${width} 40Q0 56 ${-width} 40z" fill="${colour}"/>`;
  const sparks = [-30, -12, 14, 32].map((x, i) =>
    spark(x + sway, 20 - time * (60 + i * 9), 9 * (1 - time) + 1, '#ffe27a'),
  );
  return `<g transform="translate(0 40) scale(${size.toFixed(2)}) translate(0 -40)">${flame(34, 88, '#ff7a2e')}${flame(23, 62, '#ffb02e')}${flame(12, 36, '#fff0a8')}</g>${dot(0, 46, 2, '#ffb02e')}${sparks.join('')}`;
});
