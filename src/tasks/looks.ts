import { Item } from '../core/tables/Item';
import { looks as home } from '../home/looks';
import { reply } from '../host/test/lookHost';
import { MainTaskSystem } from './MainTaskSystem';

/** The square with the present task: under way, or done. */
const banner = (sc: number) => async () => {
  await new Promise((done) => Item.loadJSON(done));
  reply('main_task_info', { rs: 0, is: { ftp: 14, idx: 0, sc } });
  await new Promise<void>((done) => MainTaskSystem.share().getMashTaskInfo(done));
  await home.HomeView();
};

export const looks = { MainTaskView: banner(1), 'MainTaskView-done': banner(3) };
