import {
  button,
  call,
  card,
  giftRow,
  giftSlots,
  list,
  picture,
  popup,
  received,
  text,
  track,
  ui,
} from '../../resources/kit';
import { HALF, ROWS, WIDTH } from './page.parts';

const TOP = { width: WIDTH, height: 320 };

const turn = { seconds: 24, loop: true, tracks: [track('rotation', [0, 0], [24, 360])] };

/** The grand prize of the seventh day. */
const prize = card({
  name: 'top',
  look: 'inset',
  ...TOP,
  children: [
    {
      ...{ ...TOP, x: -150 },
      components: { Mask: { shape: 'box' } },
      children: [
        picture(ui('rays'), {
          ...{ width: 640, height: 640, y: -20 },
          components: { Animation: { first: 'turn', clips: { turn } } },
        }),
      ],
    },
    text('TID_NEW_USER_SIGN_1', { kind: 'heading', align: 'left', x: 32 - HALF, y: 108 }),
    giftSlots({ slot: 156, x: 32 - HALF, y: -24 }),
    text('', { name: 'acc', kind: 'hint', size: 32, x: HALF - 150, y: 108 }),
    button('TID_GET', { name: 'get', size: 'medium', width: 236, x: HALF - 150, y: -24, click: call('claim') }),
    ...[received(HALF - 150)].map((tick) => ({ ...tick, y: -24 })),
  ],
});

export default popup('NewUserSignView', {
  title: 'TID_HOMEVIEW_NEW_SIGN',
  about: 'hero',
  close: call('close'),
  gap: 14,
  parts: [prize, list({ ...ROWS, name: 'list' })],
  children: [giftRow({ name: 'row', active: false, click: call('claim') })],
});
