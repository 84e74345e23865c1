import {
  button,
  call,
  card,
  closeButton,
  grid,
  halo,
  INSIDE,
  type NodeData,
  part,
  picture,
  popup,
  redDot,
  rewardSlot,
  text,
} from '../../resources/kit';
import { CARDS } from './cards';

const WIDTH = INSIDE.large;
const HALF = WIDTH / 2;

const calls = (button: NodeData) => part(button, { children: [redDot(button, { name: 'red', active: false })] });

/** What a whole collection brings, and until when it can be exchanged. */
const prize = card({
  name: 'prize',
  look: 'inset',
  ...{ width: WIDTH, height: 250 },
  children: [
    text('TID_DEBRIS_PRIZE', { kind: 'heading', size: 36, align: 'left', x: 28 - HALF, y: 88, width: 380, height: 50 }),
    text('', { name: 'time', kind: 'hint', align: 'right', x: HALF - 28, y: 88, width: 430, height: 42 }),
    ...[1, 2].map((place) =>
      rewardSlot({ name: `item_${place}`, width: 116, x: 100 - HALF + (place - 1) * 148, y: -30, active: false }),
    ),
    halo({ width: 460, height: 260, x: HALF - 176, y: -32, active: false }),
    calls(
      button('TID_EXCHANGE', {
        name: 'message_0',
        ...{ size: 'medium', width: 290, x: HALF - 176, y: -30, click: call('exchange') },
        components: { Button: { refusals: [call('exchange')] } },
      }),
    ),
  ],
});

const CARD = 260;
const CELL = { width: 296, height: 340 };
const GAP = 16;
/** One of the nine cards. A tap offers to give it away. */
const piece = (place: number) =>
  card({
    name: `piece${place}`,
    ...CELL,
    children: [
      part(picture(`texture/debris/debris_${place}_1`, { name: `pic_${place}`, width: CARD, height: CARD, y: 24 }), {
        tag: place,
        components: {
          Button: { feedback: 'scale', grays: 'all', clicks: [call('choose')] },
        },
      }),
      text('', { name: `num_${place}`, kind: 'heading', size: 34, y: -136 }),
    ],
  });

/** The button to give a card away, over the chosen one. */
const give: NodeData = card({
  name: 'give',
  look: 'wood',
  ...{ width: 270, height: 128, z: 1, active: false },
  components: { BlockInput: {} },
  children: [
    button('TID_GIVE', { name: 'del', size: 'small', width: 210, y: 4, click: call('giveAway') }),
    closeButton({ name: 'close', width: 72, height: 72, x: 128, y: 58, click: call('closeGive') }),
  ],
});

export default popup('DebrisView', {
  title: 'TID_DEBRIS',
  about: 'hero',
  close: call('close'),
  gap: GAP,
  parts: [
    prize,
    {
      name: 'cards',
      height: 3 * (CELL.height + GAP) - GAP,
      children: [
        ...grid(
          CARDS.map((_, index) => piece(index + 1)),
          { columns: 3, gap: GAP },
        ),
        give,
      ],
    },
    {
      name: 'below',
      height: 108,
      children: [
        text('TID_DEBRIS_TIPS', { kind: 'hint', align: 'left', x: -HALF, width: 640, height: 84 }),
        calls(
          button('TID_MESSAGE', {
            name: 'message',
            ...{ size: 'medium', means: 'beside', width: 230, x: HALF - 115, click: call('openMails') },
          }),
        ),
      ],
    },
  ],
});
