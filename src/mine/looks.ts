import { computerPlayers } from '../../gameserver/computerPlayers';
import { BasicConfig } from '../core/tables/BasicConfig';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { seekNode } from '../core/zorv';
import { type Node, Toggle } from '../engine';
import { grown } from '../hero/looks';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { MineCounters, SlaveRecord } from '../net/operations/mine';
import { MinePit } from './MinePit';
import { SHIFT } from './rules';
import { SlaveCaptureView } from './SlaveCaptureView';

const ore = (nm: number) => [{ id: 2007, nm }];
const counters: MineCounters = { cnum: 7, rnum: 0, inum: 8, fnum: 2, fatk: 3, gold: 1260 };

const guest = (pos: number, index: number, done: number): SlaveRecord => {
  const { uid, na } = computerPlayers[index]!;
  return { pos, id: uid!, tp: 0, st: 0, na, et: host.now() + SHIFT * (1 - done), pro: ore(460) };
};
const pet = (pos: number, id: number, done: number): SlaveRecord => ({
  ...{ pos, id, tp: 1, st: 0, na: '', et: host.now() + SHIFT * (1 - done), pro: ore(210) },
});

async function mine(diggers: () => readonly SlaveRecord[], p3: 0 | 1, then?: (view: Node) => void) {
  await home.HomeView();
  await grown();
  BasicConfig.share().sysncContent({ is: { friend_produce_hour: [1] } });
  reply('friend_slave_info', { rs: 0, p2: 1, p3, inm: 0, tnm: 0, is: diggers() });
  reply('friend_slave_op_info', { rs: 0, ...counters });
  reply('get_base_and_hero', { rs: 0, ...computerPlayers[8] });
  reply('pvp_search', { rs: 0, is: [5, 6, 8].map((index) => computerPlayers[index]), yn: 2 });
  host.after(300, () => ViewMan.share().open({ view: 'MineView', opened: then, layer: ZIndex.Top }));
}

const capture = (use?: (view: SlaveCaptureView) => void) => () =>
  mine(
    () => [guest(1, 8, 0.4)],
    0,
    () =>
      host.after(500, () =>
        ViewMan.share().pushView('SlaveCaptureView', 2, (node) => {
          if (use) host.after(300, () => use(node.getComponent(SlaveCaptureView)!));
        }),
      ),
  );

export const looks = {
  MineView: () => mine(() => [guest(1, 8, 0.4), pet(2, 22, 0.8)], 0),
  'MineView-empty': () => mine(() => [], 1),
  'MineView-done': () =>
    mine(
      () => [{ ...guest(1, 8, 1), st: 1, pro: [...ore(460), { id: 3010, nm: 1 }] }, guest(2, 8, 0.1), pet(3, 102, 0.2)],
      1,
    ),
  'MineView-menu': () =>
    mine(
      () => [guest(1, 8, 0.4), pet(2, 22, 0.8)],
      0,
      (view) => {
        host.after(800, () => view.child('back')!.child('role_1')!.getComponent(MinePit)!.toggleMenu());
      },
    ),
  SlaveCaptureView: capture(),
  'SlaveCaptureView-pets': capture((view) =>
    seekNode('back.root.btngroup.tag_2', view.node)!.getComponent(Toggle)!.check(),
  ),
};
