/** The rows of the coin table that bring ore, from the first to the last. */
const FIRST = 10;
const LAST = 84;

const ore = [
  ...[120, 120, 130, 140, 140, 150, 160, 170, 170, 180, 190, 200, 210, 220, 240, 250, 260, 270, 280, 300, 310, 320],
  ...[340, 350, 370, 380, 400, 410, 430, 450, 460, 480, 500, 520, 540, 560, 580, 600, 620, 640, 660, 680, 710, 730],
  ...[760, 780, 800, 830, 850, 880, 910, 930, 960, 990, 1020, 1040, 1070, 1110, 1140, 1170, 1200, 1230, 1260, 1290],
  ...[1330, 1360, 1400, 1430, 1460, 1500, 1540, 1580, 1610, 1650, 1690],
];

/** The ore of a row of the coin table. Rows beyond the last one bring as much as that. */
export const oreOf = (row: number) => ore[Math.min(LAST, row) - FIRST] ?? 0;
