import { Item } from '../core/tables/Item';
import { ViewMan } from '../core/views/ViewMan';
import { Animation, touchEnd, touchMove, touchStart } from '../engine';
import { grown } from '../hero/looks';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { RaidRecord } from '../net/operations/raid';
import { UserSystem } from '../net/UserSystem';
import type { ShotPanelView } from './ShotPanelView';
import { SligshotSystem } from './SligshotSystem';

const record: RaidRecord = {
  ...{ wid: 1, way: 1, suid: 1008, na: '团子', hd: 2, hul: '', ca: 23, d: 1, pp: [1, 3, 4], fn: 5 },
  ...{ mid: 0, hp: 1, nm: 1, tnm: 0, tgd: 0, ldr: 0, gd: 0, sd: 0 },
};

/** Before a castle, with so many sights. */
async function siege(more: Partial<RaidRecord> = {}, sights = 3) {
  await home.HomeView();
  await grown();
  await new Promise((done) => Item.loadJSON(done));
  UserSystem.share()
    .hostUser()!
    .sysncItems([
      { id: 3007, nm: sights },
      { id: 2007, nm: 1240 },
    ]);
  reply('castle_war_info', { rs: 0, ...record, ...more });
  reply('castle_war_atk', { rs: 0, ...record, ...more, pp: [1, 4], tnm: 1 });
  reply('pvp_wanted_info', { rs: 0, is: [] });
  SligshotSystem.share().restore(() => {});
  host.after(300, () => ViewMan.share().pushView('SlingshotFightView'));
}

/** Draws the stone by a finger, and lets it go or not. */
function pull(dx: number, dy: number, release: boolean, from = 3000) {
  const start = { x: 540, y: 560 };
  host.after(from, () => touchStart(1, start));
  for (let step = 1; step <= 10; step++) {
    host.after(from + step * 30, () => touchMove(1, { x: start.x + (dx * step) / 10, y: start.y + (dy * step) / 10 }));
  }
  if (release) host.after(from + 400, () => touchEnd(1, { x: start.x + dx, y: start.y + dy }));
}

const people = ['阿福', '青禾', '石头', '豆包'].map((ona, index) => ({ ouid: 1002 + index, ona, hul: '', hd: 1 }));

/** The list behind one of the two buttons. */
const list = (press: 'pressRevenge' | 'pressWanted', count: number) => async () => {
  await siege();
  const now = host.now();
  const some = people.slice(0, count);
  reply('pvp_revenge_info', { rs: 0, is: some.map((one, index) => ({ ...one, rgn: 1 + index })) });
  const posted = { ct: now, st: 1, nm: 1, duid: 1009, dna: '晚风' };
  reply('pvp_wanted_info', {
    rs: 0,
    is: some.map((one, index) => ({ ...one, ...posted, pt: now + (index + 1) * 4_000_000 })),
  });
  host.after(1500, () => panel()?.[press]());
};
const panel = () =>
  ViewMan.share().activedView('SlingshotFightView')?.child('role')?.getComponent<ShotPanelView>('ShotPanelView');

export const looks = {
  SlingshotFightView: () => siege(),
  'SlingshotFightView-begun': () => siege({ pp: [2, 5], ca: 60, na: '一二三四五六七八' }),
  'SlingshotFightView-weak': () => siege({ pp: [1, 2, 5], ca: 2 }),
  'SlingshotFightView-aim': async () => {
    await siege();
    pull(-20, -140, false, 2000);
  },
  'SlingshotFightView-shot': async () => {
    await siege();
    pull(0, -150, true);
  },
  'SlingshotFightView-empty': () => siege({ fn: 0 }),
  'SlingshotFightView-revenge': list('pressRevenge', 2),
  'SlingshotFightView-wanted': list('pressWanted', 4),
  'SlingshotFightView-nobody': list('pressRevenge', 0),
  SligshotOverView: async () => {
    await siege({ tnm: 3, tgd: 4560, ldr: 240 });
    host.after(900, () => {
      ViewMan.share().activedView('SlingshotFightView')?.getComponent(Animation)?.play('hide');
      ViewMan.share().pushView('SligshotOverView');
    });
  },
};
