import {
  button,
  call,
  card,
  emptyHint,
  infoRow,
  list,
  part,
  popup,
  rays,
  resourcePill,
  rewardSlot,
  row,
  text,
} from '../../resources/kit';

const WIDTH = 920;
const INSIDE = WIDTH - 100;

const income = (name: string, icon: string) => resourcePill(icon, { name, width: 260 });

export default popup('OfflineCombatIncomeView', {
  behind: [rays()],
  width: WIDTH,
  height: 1190,
  title: 'TID_OFFLINE_1',
  about: 'hero',
  close: call('close'),
  children: [
    infoRow('TID_OFFLINE_2', '', { name: 'duration', width: INSIDE, y: 445 }),
    infoRow('TID_OFFLINE_3', '', { name: 'place', width: INSIDE, y: 353 }),
    ...row([income('gold', '064'), income('exp', '136'), income('vit', '063')], { y: 247, gap: 20 }),
    text('TID_OFFLINE_8', { kind: 'heading', size: 38, y: 157 }),
    card({ width: INSIDE, height: 484, y: -119 }),
    rewardSlot({ name: 'template', active: false }),
    part(list({ name: 'items', width: INSIDE - 20, height: 466, y: -119, columns: 4, gap: 16 }), {
      components: { ListView: {} },
    }),
    emptyHint('TID_OFFLINE_9', { name: 'nothing', y: -122 }),
    button('TID_OFFLINE_7', { name: 'ok', width: 420, y: -460, click: call('close') }),
  ],
});
