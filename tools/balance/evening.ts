import { HOUR, MINUTE, SECOND } from '../../src/core/time';
import type { Adventurer } from './Adventurer';

const EVENING = 2 * HOUR;
/** From one fight to the next. */
const PAUSE = 70 * SECOND;
/** Milliseconds that he spends on other things before he looks at the road again. */
const CHORES = 2 * MINUTE;

/** Plays a whole first evening: how far the player comes, and how long he waits for a boss at most. */
export function playEvening(player: Adventurer) {
  const end = player.now + EVENING;
  let [longestWait, fought] = [0, player.now];
  player.collect();
  while (player.now < end) {
    const wait = Math.min(player.readyAt() - player.now, CHORES);
    if (wait > 0) player.now += wait;
    else {
      if (!player.fight().won) player.recover();
      fought = player.now;
      player.now += PAUSE;
    }
    longestWait = Math.max(longestWait, player.now - fought);
    player.collect();
  }
  return { level: player.level, stage: player.player.user.lv, longestWait };
}
export type Evening = ReturnType<typeof playEvening>;
