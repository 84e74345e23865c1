import {
  button,
  call,
  INSIDE,
  infoRow,
  line,
  list,
  popup,
  rays,
  resourcePill,
  rewardSlot,
  text,
} from '../../resources/kit';

const WIDTH = INSIDE.small;

const income = (name: string, icon: string) => resourcePill(icon, { name, width: 250 });

export default popup('OfflineCombatIncomeView', {
  behind: [rays()],
  size: 'small',
  title: 'TID_OFFLINE_1',
  about: 'hero',
  close: call('close'),
  gap: 18,
  parts: [
    infoRow('TID_OFFLINE_2', '', { name: 'duration', width: WIDTH }),
    infoRow('TID_OFFLINE_3', '', { name: 'place', width: WIDTH }),
    line([income('gold', '064'), income('exp', '136'), income('vit', '063')], { name: 'rates', gap: 20 }),
    text('TID_OFFLINE_8', { name: 'found', kind: 'heading', size: 38 }),
    list({
      name: 'items',
      ...{ width: WIDTH, height: 0, grows: true, columns: 4, gap: 28, components: { ListView: {} } },
    }),
    { height: 4 },
    button('TID_OFFLINE_7', { name: 'ok', width: 420, click: call('close') }),
  ],
  children: [rewardSlot({ name: 'template', active: false })],
});
