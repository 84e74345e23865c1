import { curve } from '../core/tables/curve';

/*
 * The strength of monsters by their stage. Up to stage 35 the numbers are fixed. From there on they follow the strength
 * of the heroes that get there: `npm run balance` checks that.
 */

/** The health of the first and of the last monster of a stage. */
const healt = [
  curve([
    [1, 143],
    [6, 750],
    [7, 830],
    [11, 1057],
    [18, 1785],
    [35, 4600],
    [64, 9600],
    [112, 22_000],
    [192, 44_000],
    [352, 108_000],
  ]),
  curve([
    [11, 1247],
    [35, 9247],
    [64, 19_200],
    [112, 44_000],
    [192, 88_000],
    [352, 216_000],
  ]),
] as const;
const closePower = [
  curve([
    [1, 18],
    [6, 38],
    [7, 41],
    [11, 109],
    [18, 175],
    [35, 450],
    [42, 1150],
    [64, 2700],
    [144, 8600],
    [192, 16_500],
    [240, 29_500],
    [352, 70_000],
  ]),
  curve([
    [7, 50],
    [11, 169],
    [35, 711],
    [42, 1900],
    [64, 4500],
    [144, 14_300],
    [192, 27_500],
    [240, 50_000],
    [352, 117_000],
  ]),
] as const;
const block = curve([
  [1, 27],
  [6, 79],
  [7, 90],
  [11, 108],
  [18, 167],
  [35, 407],
  [64, 1500],
  [144, 4800],
  [240, 12_000],
  [352, 22_000],
]);
const dodge = curve([
  [1, 13],
  [6, 39],
  [7, 45],
  [11, 54],
  [18, 83],
  [35, 238],
  [64, 800],
  [144, 2500],
  [240, 6200],
  [352, 11_500],
]);

/** From this stage on they strike critically more often than they block. */
const CRIT_FROM = 18;

/** A monster by its stage, and its place there: 0 for the first, up to 1 for the last and strongest. */
export function foe(stage: number, place: number) {
  const between = ([first, last]: typeof healt) => first(stage) + (last(stage) - first(stage)) * place;
  const guard = Math.round(block(stage));
  return {
    healt: Math.round(between(healt)),
    close_power: Math.round(between(closePower)),
    block: guard,
    crit: stage < CRIT_FROM ? guard : guard + 70,
    dodge: Math.round(dodge(stage)),
  };
}
