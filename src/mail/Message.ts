const icons: readonly (readonly [icon: number, ...types: number[]])[] = [
  [1, 1, 17],
  [2, 2],
  [3, 3],
  [4, 4, 8, 9, 10, 11, 12, 13, 30],
  [5, 5],
  [6, 6, 7],
  [14, 14, 15],
  [16, 16],
  ...[18, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29].map((type) => [type, type] as const),
];

/** What each type of mail looks like, by the type. */
export const Message: Readonly<Record<number, { icon: string }>> = Object.fromEntries(
  icons.flatMap(([icon, ...types]) => types.map((type) => [type, { icon: `message_${icon}` }])),
);
