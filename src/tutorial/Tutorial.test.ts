/*
 * Checks how the guide's place is restored from the two stored numbers, moved on by finish and
 * deedDone, and reported to the server. Each test logs in with some progress, steps the guide by
 * hand without its overlay, and compares its place or the server's record.
 */
import { beforeEach, expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { endServices } from '../core/service';
import { runBareScene } from '../core/test/scene';
import { hush } from '../host/test/hush';
import { play } from '../host/test/play';
import { Guide } from './Guide';
import { StepGuide } from './StepGuide';
import { Tutorial } from './Tutorial';

type Game = Awaited<ReturnType<typeof newGame>>;
let game: Game;

/** Logs the player in with the progress that the server has stored. */
function comesBack(pa: number, sp: number) {
  game.user.sysncContent({ pa, sp });
  endServices('account');
  return Tutorial.share();
}

beforeEach(async () => {
  hush();
  runBareScene();
  game = await newGame();
});

// The thousands of pa give the chapter, and sp the steps to skip in it: 1002 with 1 leads to step
// 2 of chapter 1. Once sp covers the whole chapter, the next one begins, as for 2010 with 10.
test.each([
  ['a new player', 0, 0, [1, 1]],
  ['after a step that keeps the last place', 1002, 1, [1, 2]],
  ['on the way to a fight', 1003, 3, [1, 4]],
  ['after the fight at the end of a chapter', 3006, 9, [4, 1]],
  ['after the last step of a chapter', 2010, 10, [3, 1]],
  ['in the last chapter', 8001, 1, [8, 2]],
  ['after the end', 8003, 9999, null],
  ['at the end, which was not reported', 8003, 3, null],
  ['a chapter that does not exist', 12_000, 3, null],
])('a returning player goes on at the right place: %s', (_, pa, sp, place) => {
  const guide = comesBack(pa, sp);
  expect(guide.script && [guide.chapter, guide.finished + 1]).toEqual(place);
  expect(!!guide.step()).toBe(!!place);
});

test('the guide can go on after every step, and ends with the last one', async () => {
  const guide = comesBack(0, 0);
  for (const [index, { stepData: script }] of Guide.entries()) {
    for (const step of script) {
      expect([guide.chapter, guide.step()]).toEqual([index + 1, step]);
      guide.finish();
      await play(0.05);
      const { pa, sp } = game.player().user;
      // After a chapter's last step the guide is already in the next chapter, but the report still
      // carries the finished one.
      expect(Math.floor(pa / 1000)).toBe(index + 1);
      expect(sp).toBeLessThanOrEqual(step === Guide.at(-1)!.stepData.at(-1) ? 9999 : script.length);
    }
  }
  expect([guide.script, game.player().user.sp]).toEqual([null, 9999]);
});

test('an event only ends a step that waits for it, and an optional guide does not change the chapter', () => {
  const guide = comesBack(0, 0);
  // The first step does not wait for an event, so this changes nothing; the second one does.
  guide.deedDone();
  expect(guide.finished).toBe(0);
  guide.finish();
  guide.deedDone();
  expect(guide.finished).toBe(2);

  const led = comesBack(8003, 9999);
  led.begin(StepGuide[5]!.stepData);
  for (let step = 0; step < 4; step++) led.finish();
  expect([led.script, game.player().user.sp]).toEqual([null, 9999]);
});

test('lost progress is reported again with the next step, so that a new chapter begins at its start', async () => {
  const guide = comesBack(3009, 9);
  // The server's record starts at the same place, so the final numbers have to come from a report.
  Object.assign(game.player().user, { pa: 3009, sp: 9 });
  game.server.faults.set('user_base_up', { refuse: 1 }, 1);
  guide.finish();
  // Lets the refused report come back before the next step is finished.
  await play(0.2);
  guide.finish();
  await play(0.2);
  expect(game.player().user).toMatchObject({ pa: 4002, sp: 1 });
});
