/*
 * Tests on the client how a hero grows: from attributes to stats, from stats to combat power, and
 * from the server's messages to points, levels and red dots. Figures are made by `SpineCreator` in
 * a fresh scene for each test. Most tests then read the figure's components directly, or send it
 * the events that a server message would cause and look at what it reports.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { joinRooms } from '../core/room';
import { BasicConfig } from '../core/tables/BasicConfig';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { Node } from '../engine';
import { hush } from '../host/test/hush';
import { NetProtocol } from '../net/NetProtocol';
import type { HeroBlock } from '../net/records';
import { Charactar } from './Charactar';
import { SpineCreator } from './SpineCreator';
import { sync } from './sync';
import { prepareFigures, record } from './test/figures';

let scene: Node;
const { evts } = game;

beforeEach(async () => {
  hush();
  scene = await prepareFigures();
});

/**
 * Set to 0 so that whatever `record` holds in these fields does not change the figures expected
 * below. A test can still set them, as `more` is spread last.
 */
const naked = { mei: 0, dii: 0, shi: 0, hai: 0, dri: 0, soi: 0 };
const hero = (more: HeroBlock = {}) => SpineCreator.share().createHero(record({ ...naked, ...more }), scene);
/**
 * New data comes first and the call to work out the stats second, so that the stats are made from
 * the new values.
 */
const sysnc = (figure: Charactar, data: HeroBlock) => {
  figure.responseEvent({ type: evts.SYSNC_SERVER_DATA, data });
  figure.responseEvent({ type: evts.CHARS_PROPS_DIRTY, data });
};

// Each point adds a fixed amount. By the first two rows, one point of the first attribute gives 2
// of the second stat, and one of the second attribute gives 3, 2 and 3 of the first, third and
// fourth. In the last row 3 of the 18 thus come from the second attribute and 15 from the other
// three.
test.each([
  [
    [10, 0, 0, 0, 0],
    [0, 20, 0, 0, 0, 0, 0, 0],
  ],
  [
    [0, 10, 0, 0, 0],
    [30, 0, 20, 30, 0, 0, 0, 0],
  ],
  [
    [1, 1, 1, 1, 1],
    [18, 2, 2, 3, 2, 2, 2, 2],
  ],
])('attributes %j give the stats %j', (attributes, powers) => {
  const points = hero().componentByName('PropertyPoints')!;
  expect(points.calcPowers(...(attributes as [number, number, number, number, number]))).toEqual(powers);
});

test('the combat power weighs the stats and is rounded down once', () => {
  const figure = hero();
  const stats = { healt: 1000, close_power: 100, ranged_chance: 20.5, ranged_power: 50 };
  const others = { block: 30, block_chance: 10.25, dodge: 8.5, crit: 6 };
  for (const [key, value] of Object.entries({ ...stats, ...others })) figure.setProperty(key as 'healt', value);
  // The fractions in 20.5, 10.25 and 8.5 are there to tell one rounding at the end from a rounding
  // of each part.
  expect(figure.componentByName('PropsResolver')!.powerBy()).toBe(2270);
});

test('progress in all rooms adds to the stats, also to those of monsters', () => {
  joinRooms([{ components: {}, strengthens: () => [100.9, 0, 0, 0, 0, 0, 0, 0] }]);
  const monster = SpineCreator.share().createWrestleMonster({ hid: 11 }, scene);
  monster.attachPet(2, { property: (id: number) => (id === 11 ? 6 : 0) } as never);
  monster.resolveProperties();
  const stats = (['healt', 'close_power', 'ranged_chance'] as const).map((key) => monster.propertyByName(key));
  // 143 and 18 are what `foe` gives for the first monster of stage 1. The rooms' 100.9 counts as
  // 100, and the pet adds its 6 to the close power.
  expect(stats).toEqual([143 + 100, 18 + 6, 1000]);
  // The rooms are shared by all figures, so they are emptied again; the 100 would otherwise reach
  // the heroes of later tests.
  joinRooms([]);
});

test('only changes of the own power are reported, once, to the server and the screens', () => {
  const upload = vi.spyOn(NetProtocol.share(), 'uploadHeroPower');
  const heard: unknown[] = [];
  ViewMan.share().registeGlobalEvent({ type: evts.COMBAT_POWER_FLOAT, handler: (data) => heard.push(data) });
  const [own, visitor] = [hero(), hero()];
  own.hostHero = true;
  const before = own.propertyByName('combat_power')!;
  // The visitor goes through the same changes and must stay silent. The second message repeats the
  // first, so the power stays the same and nothing more is reported.
  for (const figure of [own, visitor]) {
    sysnc(figure, { sth: 1 });
    sysnc(figure, { sth: 1 });
  }
  const power = own.propertyByName('combat_power')!;
  expect(power).toBeGreaterThan(before);
  expect(upload.mock.calls).toEqual([[power]]);
  expect(heard).toEqual([{ from: before, to: power }]);
});

test('a new level is celebrated once, however often the server tells of it', () => {
  Charactar.main = hero();
  const celebrate = vi.fn();
  ViewMan.share().registeGlobalEvent({ type: evts.LEVEL_UP, handler: celebrate });
  // The repeated 4 and the lower 3 must not celebrate again; only the step from 0 to 4 does.
  for (const ca of [4, 4, 3]) sync!.su!({ ca });
  expect(celebrate.mock.calls).toEqual([[{ pre: 0, current: 4 }]]);
});

test('a hero takes over the fields that the server sends, zeros too, and keeps the others', () => {
  const figure = hero({
    p: 5,
    sth: 3,
    prn: 2,
    s: 4,
    ss: [
      { id: 1, va: 9 },
      { id: 3, va: 95 },
    ],
    t: 1,
    ts: [{ id: 2, va: 4 }],
  });
  const points = figure.componentByName('PropertyPoints')!;
  const skills = figure.componentByName('SkillComponent')!;
  const talents = figure.componentByName('TalentComponent')!;
  // A level above the highest is cut when the record is read: 95 becomes 80.
  expect(skills.pointById(3)).toBe(80);
  sysnc(figure, {
    sth: 0,
    ss: [
      { id: 1, va: 0 },
      { id: 2, va: 95 },
    ],
    ts: [{ id: 4, va: 1 }],
    t: 0,
  });
  // `p` was not sent and stays 5, as does `prn` with 2, while the 0 sent for `sth` replaces the 3.
  expect([points.restPoint(), points.allocated]).toEqual([5, { sth: 0, prn: 2, blk: 0, doe: 0, crt: 0 }]);
  // Lists are merged by id, not replaced: skill 3 is missing from the message and keeps its level.
  // Skills 6 and 7 stand at 1 although no list names them.
  expect([1, 2, 3, 5, 6, 7].map((id) => skills.pointById(id))).toEqual([0, 95, 80, 0, 1, 1]);
  expect([2, 3, 4].map((id) => talents.pointById(id))).toEqual([4, 0, 1]);
  expect([skills.restPoint(), talents.restPoint(), skills.count(), talents.count()]).toEqual([4, 0, true, false]);
});

test('points show a red dot only while they can be spent', () => {
  const points = hero({ p: 3, sth: 60, crt: 40 }).componentByName('PropertyPoints')!;
  // 60 + 40 = 100 points are spent and 3 are free throughout. A limit of 100 leaves no room for
  // them, and 101 leaves room for one, which is enough for the dot.
  expect(points.count()).toBe(true);
  BasicConfig.share().sysncContent({ is: { props_max: 100 } });
  expect(points.count()).toBe(false);
  BasicConfig.share().sysncContent({ is: { props_max: 101 } });
  expect(points.count()).toBe(true);
  // All three talents are at their highest level, so the 9 free points have nowhere to go.
  const allLearnt = [2, 3, 4].map((id) => ({ id, va: 30 }));
  expect(hero({ t: 9, ts: allLearnt }).componentByName('TalentComponent')!.count()).toBe(false);
});
