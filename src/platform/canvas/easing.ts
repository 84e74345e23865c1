/** From the share of the time that has passed to the share of the way. */
type Ease = (time: number) => number;

const power = (exponent: number): Readonly<Record<string, Ease>> => ({
  easeIn: (time) => time ** exponent,
  easeOut: (time) => 1 - (1 - time) ** exponent,
  easeInOut: (time) => (time < 0.5 ? (2 * time) ** exponent / 2 : 1 - (2 - 2 * time) ** exponent / 2),
});

const families = new Map([
  ['Quad', power(2)],
  ['Cubic', power(3)],
  ['Quart', power(4)],
  ['Quint', power(5)],
]);

/** "Linear", or a family and a kind like "Cubic.easeOut". "Quad" and "easeIn" stand in for those that are not known. */
export function easing(type = ''): Ease {
  if (type === 'Linear') return (time) => time;
  const [family = '', kind = ''] = type.split('.');
  const kinds = families.get(family) ?? power(2);
  return kinds[kind] ?? kinds.easeIn!;
}
