/*
 * Plays whole simulated games with fixed seeds and checks the difficulty that comes out of them.
 * One test compares careless and careful players over the first stages, the other follows a single
 * careful player to stage 100 and reads the pace, the chances and the gains from the returned
 * story.
 */
import { beforeAll, expect, test } from 'vitest';
import { prepareFights } from '../../src/battle/test/simulate';
import { hush } from '../../src/host/test/hush';
import { mean } from './Adventurer';
import { Careful } from './Careful';
import { Careless } from './Careless';
import { FIRST_LOSS } from './lines';
import { playThrough } from './playThrough';

/** Milliseconds for weeks of play, also on a busy machine. */
const HANGS = 100_000;

beforeAll(async () => {
  hush();
  await prepareFights();
});

test.each([1, 2, 3])(
  'player %d loses in the first chapter when he is careless, and then wins by what he tries',
  (seed) => {
    const { encounters } = playThrough(new Careless(seed), FIRST_LOSS[1]);
    const lost = encounters.filter((each) => each.lost);
    // Without any defeat the stage is undefined and the matcher fails, so at least one loss is
    // required. The upper bound needs no check, as the run ends there.
    expect(lost[0]?.stage).toBeGreaterThanOrEqual(FIRST_LOSS[0]);
    for (const { stage, hours } of lost) expect(hours, `stage ${stage}`).toBeLessThan(24);
    const careful = playThrough(new Careful(seed), 14).encounters;
    // `won` is the chance estimated before the first fight against a boss, not the outcome of that
    // fight.
    for (const { stage, won } of careful) expect(won, `stage ${stage}`).toBeGreaterThan(0.9);
  },
  HANGS,
);

test(
  'a careful player meets new bosses every day, in fights that can go either way',
  () => {
    const { milestones, encounters, forged } = playThrough(new Careful(1), 100);
    const at = (wanted: number) => milestones.find(({ stage }) => stage === wanted)!;
    // In days: 0.05 is 72 minutes after the start.
    expect(at(10).day).toBeLessThan(0.05);
    expect(at(60).day).toSatisfy((day: number) => day > 1 && day < 4);
    expect(Math.max(...milestones.map(({ longestWait }) => longestWait))).toBeLessThan(24);
    for (const { stage, seconds } of milestones) {
      expect(seconds, `up to stage ${stage}`).toSatisfy((length: number) => length >= 10 && length <= 45);
    }
    const wins = encounters.filter(({ won }) => won > 0.5).length / encounters.length;
    expect(wins).toBeGreaterThan(0.9);
    const closest = encounters.filter(({ stage, lowest }) => stage > 50 && lowest < 2 / 3).length;
    expect(closest).toBeGreaterThan(25);
    // Forged pieces bring a clear gain.
    for (const level of [18, 40]) {
      const gains = forged.filter((piece) => piece.level === level).map(({ gain }) => gain);
      expect(gains.length, `from level ${level}`).toBeGreaterThanOrEqual(3);
      expect(mean(gains), `from level ${level}`).toBeGreaterThan(0.01);
    }
    // The player climbs the tower step by step, and not too fast.
    const floors = milestones.filter(({ day }) => day > 3).map(({ floor }) => floor);
    // Sorting a copy keeps the original order for the comparison; equal floors in a row pass, a
    // drop does not.
    expect(floors).toEqual([...floors].sort((a, b) => a - b));
    expect(floors.at(-1)).toSatisfy((floor: number) => floor > 10 && floor < 60);
  },
  HANGS,
);
