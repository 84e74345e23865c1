/** The base value of each castle level: how large an advantage has to be to count. */
const bases = [
  ...[7, 7, 7, 8, 8, 9, 10, 11, 12, 14, 15, 17, 19, 21, 23, 25, 28, 30, 33, 36, 39, 43, 46, 50, 54, 58, 62, 66, 70, 75],
  ...[80, 85, 90, 95, 101, 106, 112, 118, 124, 130, 136, 143, 150, 157, 164, 171, 178, 186, 193, 201, 209, 217, 226],
  ...[234, 243, 252, 261, 270, 279, 289, 298, 308, 318, 328, 338, 349, 359, 370, 381, 356, 393, 432, 475, 522, 573],
  ...[628, 687, 752, 822, 897, 978, 1066, 1160, 1262, 1371, 1488, 1614, 1749, 1893, 2048, 2213, 2390, 2579, 2781],
  ...[2996, 3225, 3469, 3729, 4006, 4300],
];

/** The chance curves by castle level: at equal stats a chance stands at first / second of its cap. */
export const Battle_Prop = bases.map((base, i) => ({
  lv: i + 1,
  block1: base,
  block2: 2 * base,
  blockScale1: base,
  blockScale2: 2 * base,
  range1: base,
  range2: Math.round((8 * base) / 3),
  dodge1: base,
  dodge2: 4 * base,
  crit1: base,
  crit2: Math.round((10 * base) / 3),
}));
