/** From the share of the time that has passed to the share of the way. */
type Ease = (time: number) => number;

const easeIn: Ease = (time) => time ** 2;
const quad: Readonly<Record<string, Ease>> = {
  easeIn,
  easeOut: (time) => 1 - (1 - time) ** 2,
  easeInOut: (time) => (time < 0.5 ? 2 * time ** 2 : 1 - 2 * (1 - time) ** 2),
};

/** "Linear", or "Quad" with a kind, like "Quad.easeOut". Unknown names give "Quad.easeIn". */
export function easing(type = ''): Ease {
  if (type === 'Linear') return (time) => time;
  const [, kind = ''] = type.split('.');
  return quad[kind] ?? easeIn;
}
