import { curve } from '../core/tables/curve';
import { isLords, lineup } from '../stage/lineup';

/*
 * How strong the monsters of the road are follows from the heroes that they meet: what a hero has by then who uses what he
 * finds. When the road brings more or less than before, the first two curves change; `npm run balance` prints them.
 */

/** The hero's health, and the damage that he does in a turn with all his skills and pets. */
const health = curve([
  [2, 880],
  [5, 1500],
  [8, 2100],
  [12, 3400],
  [16, 4300],
  [20, 5250],
  [28, 7100],
  [36, 10_600],
  [48, 14_300],
  [64, 19_400],
  [84, 28_300],
  [112, 41_600],
  [144, 61_200],
  [160, 75_100],
  [192, 105_000],
  [240, 150_000],
  [264, 189_000],
  [304, 216_000],
  [352, 269_000],
]);
const damage = curve([
  [2, 330],
  [5, 600],
  [8, 1000],
  [10, 1600],
  [12, 1600],
  [16, 1800],
  [20, 2400],
  [28, 3550],
  [36, 5000],
  [48, 6500],
  [64, 8940],
  [84, 13_400],
  [112, 20_500],
  [144, 27_500],
  [192, 40_800],
  [240, 54_300],
  [264, 61_700],
  [304, 72_800],
  [352, 83_000],
]);

/** How many of his turns each monster stands, by how many of them there are. */
const TURNS: Readonly<Record<number, readonly number[]>> = { 1: [6.3], 2: [2.3, 3.9], 3: [1.3, 2, 3.4] };
/** The same of those who keep out of the way here, and fight in dungeons: the boss's guards. */
const ELSEWHERE = [2, 3];
/** The first fights are shorter. */
const brevity = curve([
  [2, 0.48],
  [5, 0.6],
  [14, 1],
  [15, 1],
]);

/**
 * The share of his health that a blow of a boss takes. At first it only scratches, and later on skills and pets keep more
 * and more blows away.
 */
const blow = curve([
  [2, 0.054],
  [5, 0.086],
  [7, 0.07],
  [9, 0.32],
  [12, 0.34],
  [15, 0.235],
  [20, 0.21],
  [64, 0.24],
  [96, 0.275],
  [144, 0.3],
  [240, 0.33],
  [352, 0.305],
]);
/** The same of a castle's lord. */
const lordsBlow = curve([
  [4, 0.1],
  [8, 0.19],
  [12, 0.37],
  [16, 0.305],
  [20, 0.3],
  [28, 0.3],
  [32, 0.275],
  [40, 0.305],
  [64, 0.3],
  [80, 0.33],
  [96, 0.35],
  [144, 0.375],
  [240, 0.4],
  [352, 0.4],
]);
/** A guard strikes less hard than his boss. */
const GUARD = 0.85;

/** What else decides, as shares of the hero's health: monsters see through his guard, and dodge as well as he does. */
const BLOCK = 0.14;
const DODGE = 0.1;
const CRIT = 0.07;

/**
 * A monster of the road by its stage, and its place there from 1; the last of those who stand there together is the boss.
 * The tower has such monsters too, and says who stands together.
 */
export function foe(stage: number, place: number, all = lineup(stage), isLord = isLords(stage)) {
  const at = all.indexOf(place);
  const turns = at < 0 ? ELSEWHERE[place - 1]! : TURNS[all.length]![at]!;
  const strike = (isLord ? lordsBlow : blow)(stage) * (at === all.length - 1 ? 1 : GUARD);
  const of = (share: number) => Math.round(health(stage) * share);
  return {
    healt: Math.round(damage(stage) * turns * brevity(stage)),
    close_power: of(strike),
    block: of(BLOCK),
    dodge: of(DODGE),
    crit: of(CRIT),
  };
}
