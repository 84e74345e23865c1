import '../../src/host/test/setup';
import { randomContender } from '../../src/battle/test/contenders';
import { fightHero, prepareFights } from '../../src/battle/test/simulate';

const DUELS = 2000;

/** Measures whole duels between random heroes with two pets each, on one core and without a screen. */
await prepareFights();
const pairs = Array.from(
  { length: DUELS },
  (_, seed) => [randomContender(seed, 2), randomContender(seed + DUELS, 2)] as const,
);
const started = performance.now();
const outcomes = pairs.map(([one, other], seed) => fightHero(one, other, seed));
const seconds = (performance.now() - started) / 1000;
const watched = outcomes.reduce((sum, outcome) => sum + outcome.seconds, 0) / DUELS;
console.log(`duels: ${Math.round(DUELS / seconds)} per second, ${watched.toFixed(0)} seconds each for who watches`);
