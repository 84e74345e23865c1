import { expect, test } from 'vitest';
import { attackedBy } from '../src/raid/feuds.server';
import { Supply } from '../src/raid/rules';
import { moveFor } from '../src/raid/test/marksman';
import { useGame } from './game';
import type { Eyes } from './game/page';
import type { Player } from './Player';

declare const eyes: Eyes;

const game = useGame();
const RAID = 'SlingshotFightView';
const ATTACKER = 1007;

const someone = () => [...game.server.players.all()][0]!;

/** Units of the game for each point of the tests' phone. */
const UNITS = 2;

/** Hits a tower. */
async function hits(player: Player) {
  const [stone, tower] = await player.page.evaluate(
    async (names) => [await eyes.finds(names[0]!), await eyes.finds(names[1]!)],
    [`${RAID}.bullet`, `${RAID}.towers.target`],
  );
  const move = moveFor({ x: (tower!.x - stone!.x) * UNITS, y: (stone!.y - tower!.y) * UNITS });
  await player.drags(`${RAID}.bullet`, move.y / UNITS, move.x / UNITS);
}

/** Shoots until all towers have fallen. */
async function razes(player: Player, towers: number) {
  for (let left = towers - 1; left >= 0; left--) {
    await hits(player);
    await player.waits(2);
    expect((someone().parts.raids as { last: { pp: number[] } }).last.pp).toHaveLength(left);
  }
  await player.reads('击中3次');
}

test('a castle is razed, its owner strikes back, and the player takes revenge', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  await game.later(player, ({ user, items }) => {
    Object.assign(user, { ca: 20, stg: 6 });
    items[Supply.permit] = 1;
  });
  await player.enters();
  await player.reads('背包');
  await player.taps('HomeView.back.right.float.welfare');
  await player.taps('每日任务');
  await player.taps('DailyTaskView.back.root.rows.row3.go');
  await player.taps('MineView.back.210');
  await razes(player, 3);
  await player.taps('SligshotOverView.back.4.b.CheckBox_1');
  await player.taps('确定');
  await player.reads('进攻次数：10');
  expect(someone().items[2007]).toBeGreaterThan(0);
  await player.taps('MineView.back.quit');
  await player.reads('背包');

  game.server.change(someone().id, (act) => attackedBy(act, ATTACKER));
  await player.reads('攻打了你的城堡');
  await player.taps('确定');
  await player.taps('HomeView.back.left.float.mail');
  await player.taps('复仇');
  await hits(player);
  await player.waits(1);
  // The phone has run out of power: the raid goes on where it was.
  await game.later(player, () => {});
  await player.enters();
  await razes(player, 2);
  expect(someone().parts.feuds).toMatchObject({ [ATTACKER]: { rgn: 0 } });
  await player.taps('SligshotOverView.back.4.b.CheckBox_1');
  await player.taps('确定');
  await player.reads('进攻次数：');
}, 300_000);
