import {
  button,
  call,
  card,
  emptyHint,
  infoRow,
  itemSlot,
  list,
  part,
  popup,
  rays,
  resourcePill,
  row,
  text,
} from '../../resources/kit';

const WIDTH = 920;
const INSIDE = WIDTH - 100;

const income = (name: string, icon: string) => resourcePill(icon, { name, width: 260 });

export default popup('OfflineCombatIncomeView', {
  behind: [rays()],
  width: WIDTH,
  height: 1120,
  title: 'TID_OFFLINE_1',
  tone: 'orange',
  close: call('close'),
  children: [
    infoRow('TID_OFFLINE_2', '', { name: 'duration', width: INSIDE, y: 410 }),
    infoRow('TID_OFFLINE_3', '', { name: 'place', width: INSIDE, y: 318 }),
    ...row([income('gold', '064'), income('exp', '136'), income('vit', '063')], { y: 212, gap: 20 }),
    text('TID_OFFLINE_8', { kind: 'heading', size: 38, y: 122 }),
    card({ width: INSIDE, height: 410, y: -122 }),
    itemSlot({
      name: 'template',
      active: false,
      width: 164,
      names: { icon: 'item' },
      click: call('onItemClick'),
    }),
    part(list({ name: 'items', width: INSIDE - 20, height: 390, y: -122, columns: 4, gap: 22 }), {
      components: { ListView: {} },
    }),
    emptyHint('TID_OFFLINE_9', { name: 'nothing', y: -122 }),
    button('TID_OFFLINE_7', { name: 'ok', width: 420, y: -430, click: call('close') }),
  ],
});
