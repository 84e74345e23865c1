/** The sky on the way to each castle, by the number of its picture; a line is half a chapter. */
export const skies: readonly number[] = [
  ...[1, 1, 1, 1, 1, 1, 5, 5],
  ...[7, 1, 1, 6, 6, 6, 5, 1],
  ...[2, 6, 10, 2, 2, 2, 10, 2],
  ...[2, 2, 2, 2, 10, 2, 5, 5],
  ...[3, 3, 3, 9, 3, 6, 3, 3],
  ...[8, 9, 8, 3, 6, 8, 3, 3],
  ...[4, 5, 7, 4, 10, 4, 9, 4],
  ...[9, 9, 10, 10, 4, 7, 4, 10],
];
