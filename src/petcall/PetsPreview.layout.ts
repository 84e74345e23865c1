import { call, card, INSIDE, list, popup, text } from '../../resources/kit';

const WIDTH = INSIDE.large;
const LEFT = 34 - WIDTH / 2;
const PET = { width: 172, height: 252 };

/** Pets of one class. */
const group = card({
  name: 'group',
  ...{ width: WIDTH, height: 130, anchor: [0.5, 1], active: false },
  children: [
    text('PET_PRE_2', { name: 'heading', kind: 'heading', align: 'left', x: LEFT, y: -44 }),
    text('', { name: 'line', kind: 'hint', size: 30, align: 'left', x: LEFT, y: -92 }),
  ],
});

export default popup('PetsPreview', {
  title: 'PET_PRE_TITLE',
  about: 'world',
  close: call('close'),
  parts: [list({ width: WIDTH, height: 0, grows: true, gap: 20 })],
  children: [
    group,
    {
      name: 'pet',
      ...{ ...PET, active: false },
      children: [
        { name: 'figure', y: -70 },
        text('', { name: 'words', kind: 'hint', size: 30, y: -98, width: PET.width, height: 38 }),
      ],
    },
  ],
});
