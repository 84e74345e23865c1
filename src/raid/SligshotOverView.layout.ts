import {
  burst,
  button,
  call,
  card,
  checkBox,
  edges,
  INSIDE,
  picture,
  popup,
  rays,
  resourcePill,
  text,
} from '../../resources/kit';

export default popup('SligshotOverView', {
  names: ['back', '4', 'b'],
  size: 'small',
  about: 'hero',
  title: 'TID_SLIGSHOT_OVER_TITLE',
  behind: [rays()],
  parts: [
    {
      height: 220,
      children: [burst(), picture('item2007', { name: 'ore', width: 180, height: 180 })],
    },
    card({
      look: 'inset',
      ...{ width: INSIDE.small, height: 180 },
      children: [
        text('', { name: 'text', kind: 'heading', size: 42, y: 36, width: 740, height: 56 }),
        text('', { name: 'text_0', y: -36, width: 740, height: 50 }),
      ],
    }),
    checkBox({ name: 'CheckBox_1', words: 'TID_SHARE' }),
    button('TID_SURE', { name: 'sure', label: 'words', width: 360, click: call('sure') }),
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
