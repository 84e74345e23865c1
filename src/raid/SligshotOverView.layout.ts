import {
  burst,
  button,
  call,
  card,
  checkBox,
  edges,
  picture,
  popup,
  rays,
  resourcePill,
  text,
} from '../../resources/kit';

export default popup('SligshotOverView', {
  names: ['back', '4', 'b'],
  ...{ width: 860, height: 900, y: -20 },
  about: 'hero',
  title: 'TID_SLIGSHOT_OVER_TITLE',
  behind: [rays()],
  children: [
    burst({ y: 226 }),
    picture('item2007', { name: 'ore', width: 230, height: 230, y: 226 }),
    card({ look: 'inset', width: 720, height: 190, y: -16 }),
    text('', { name: 'text', kind: 'heading', size: 42, y: 20, width: 680, height: 56 }),
    text('', { name: 'text_0', y: -56, width: 680, height: 50 }),
    checkBox({
      name: 'CheckBox_1',
      x: -60,
      y: -212,
      children: [text('TID_SHARE', { name: 't2_0', align: 'left', x: 50 })],
    }),
    button('TID_SURE', { name: 'sure', width: 360, y: -318, click: call('sure') }),
  ],
  over: [
    {
      name: 'purse',
      ...{ width: 1080, height: 90 },
      components: edges({ top: 256, left: 0, right: 0 }),
      children: [resourcePill('062', { name: 'gem', label: 'num', width: 260, plus: true, click: call('buyGems') })],
    },
  ],
});
