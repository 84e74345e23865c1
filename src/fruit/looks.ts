import { Item } from '../core/tables/Item';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button } from '../engine';
import { grown } from '../hero/looks';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import { UserSystem } from '../net/UserSystem';

/** Before the machine with so many tickets; with hits it has just been started. */
const machine = (tickets: number, index?: readonly number[]) => async () => {
  await home.HomeView();
  await grown();
  await new Promise((done) => Item.loadJSON(done));
  UserSystem.share()
    .hostUser()!
    .sysncItems([{ id: 2008, nm: tickets }]);
  reply('get_turn_num', { rs: 0, tn: 7 });
  reply('do_turn', { rs: 0, index, tn: 8, sg: [{ id: 2008, nm: tickets - 1 }] });
  host.after(500, () => ViewMan.share().pushView('FruitMachineView'));
  const press = () =>
    seekNode('back.root.start', ViewMan.share().activedView('FruitMachineView'))?.getComponent(Button)?.click();
  if (index) host.after(1900, press);
};

export const looks = {
  FruitMachineView: machine(12),
  'FruitMachineView-win': machine(12, [5]),
  'FruitMachineView-lucky': machine(12, [4, 10, 2]),
  'FruitMachineView-last': machine(1, [4, 10, 2]),
  TurntableShareView: async () => {
    await home.HomeView();
    host.after(500, () => ViewMan.share().pushView('TurntableShareView', 1));
  },
};
