import { expect, test } from 'vitest';
import { framesOf } from '../../resources/art/atlases';
import { fields } from '../../resources/art/fields';
import { Level } from '../core/tables/Level';
import { Charactars } from '../hero/Charactars';
import { Spines } from '../hero/Spines';
import { Castles } from './Castles';
import { CastlesNew } from './CastlesNew';
import { chapterOf } from './Chapters';
import { Lands } from './Lands';
import { Stages } from './Stages';

test('every stage has monsters with a figure, and belongs to the castle at the end of its stretch', () => {
  for (const stage of Stages) {
    for (const id of stage.easy) expect(Spines[Charactars[id]?.spine ?? ''], `monster ${id}`).toBeDefined();
    const castle = CastlesNew[stage.cid];
    expect(castle?.sid).toBeGreaterThanOrEqual(stage.id);
    expect(CastlesNew[stage.cid - 1]?.sid ?? 0).toBeLessThan(stage.id);
    expect(Castles[stage.cid - 1]?.spine).toSatisfy((spine: string) => spine in Spines);
  }
  expect(Stages.map((stage) => stage.items[1]?.nm).slice(0, 14)).toEqual([
    ...[3000, 3300, 3600, 3900, 4200, 4500, 4800, 5100, 5400, 5700, 6300, 6900, 7500, 8100],
  ]);
});

test('every land has pictures for its sky and for all that stands there; the first keep theirs', async () => {
  const atlases = await Promise.all([1, 2, 3, 4].map((chapter) => framesOf(`texture/land_${chapter}`)));
  for (const { id, cid, images } of Stages) {
    const { horizon, sights, verge } = Lands[cid - 1]!;
    const drawn = atlases[chapterOf(id) - 1]!;
    for (const name of `${horizon} ${sights} ${verge}`.split(' '))
      expect(drawn[name], `stage ${id}: ${name}`).toBeDefined();
    expect(Object.keys(fields)).toContain(`texture/${images[0]!.replace('.png', '')}`);
  }
  expect(Stages.slice(0, 14).every(({ images }) => images.join() === 'pve_bg1.png')).toBe(true);
  expect(Lands).toHaveLength(Object.keys(CastlesNew).length);
});

test('the last castle of each chapter stands on its last stage', () => {
  expect([16, 32, 48, 64].map((id) => CastlesNew[id]?.sid)).toEqual([64, 144, 240, 352]);
  expect(CastlesNew[20]).toMatchObject({ sid: 84, buffs: [0.03, 0.06, 0.09, 0.12, 0.15] });
});

test('levels ask for ever more experience', () => {
  for (let lv = 2; lv <= 100; lv++) expect(Level[lv]!.exp).toBeGreaterThan(Level[lv - 1]!.exp);
  expect([Level[1]?.exp, Level[50]?.exp, Level[100]?.exp]).toEqual([3000, 5835500, 2091407900]);
});

test('the first stages keep their rows', () => {
  const gifts = (stage: number) => Stages[stage - 1]!.items.slice(3).map(({ id, nm }) => [id, nm]);
  expect([1, 2, 3, 4, 5, 14].map(gifts)).toEqual([
    [
      [3301, 2],
      [2004, 1],
      [2003, 1],
      [3703, 300],
    ],
    [
      [3301, 2],
      [8101, 1000],
      [2003, 1],
      [7101, 1],
    ],
    [
      [3301, 2],
      [2004, 1],
      [2007, 16000],
      [2003, 1],
    ],
    [
      [3301, 2],
      [2003, 1],
    ],
    [
      [3301, 2],
      [2004, 1],
    ],
    [[3301, 2]],
  ]);
  const finds = Stages[0]!.ranItems.slice(0, 4).map(({ ht, id }) => [ht, id]);
  expect(finds).toEqual([
    [1000, 3301],
    [33, 21110],
    [26, 21110],
    [16, 21310],
  ]);
  expect([10, 11].map((stage) => Stages[stage - 1]!.ranItems.length)).toEqual([37, 91]);
});

test('later stages ask for more: a higher level, a longer way', () => {
  for (const [i, row] of Stages.entries()) {
    const before = Stages[i - 1] ?? row;
    expect(row.castle).toBeGreaterThanOrEqual(before.castle);
    expect(row.num * row.cdTime).toBeGreaterThanOrEqual(before.num * before.cdTime * 0.9);
  }
  expect(Stages.at(-1)!.castle).toBeLessThanOrEqual(100);
});

test('the road lets a first evening go on, and no wait is suddenly much longer than the one before', () => {
  const waits = Stages.map(({ num, cdTime }) => (num - 1) * cdTime);
  expect(Math.max(...waits.slice(0, 36))).toBeLessThanOrEqual(120);
  for (const [i, wait] of waits.entries())
    if (wait > 60) expect(wait / waits[i - 1]!, `stage ${i + 1}`).toBeLessThan(1.4);
});
