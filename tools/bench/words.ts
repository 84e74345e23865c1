import { FastScanner } from '../../src/core/texts/FastScanner';

const ENTRIES = 40_000;
const LINES = 20_000;

let seed = 1;
/** A number below the limit, from a sequence that is always the same. */
function draw(limit: number) {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed % limit;
}
const letters = (count: number) => String.fromCharCode(...Array.from({ length: count }, () => 0x4e00 + draw(3500)));

/** Measures the word filter with a long made-up list: its building, and the check of a chat line. */
const list = Array.from({ length: ENTRIES }, () => letters(2 + draw(5)));
const lines = Array.from({ length: LINES }, () => letters(8 + draw(30)));
const scanner = new FastScanner();
const started = performance.now();
scanner.init(undefined, list);
const built = performance.now();
const hits = lines.filter((line) => scanner.search(line)).length;
const searched = performance.now();

console.log(`word filter: ${ENTRIES} words built in ${(built - started).toFixed(0)} ms`);
console.log(
  `word filter: ${((1000 * (searched - built)) / LINES).toFixed(1)} µs per chat line, ${hits} of ${LINES} hit`,
);
