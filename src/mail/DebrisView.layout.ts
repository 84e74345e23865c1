import {
  button,
  call,
  card,
  closeButton,
  grid,
  halo,
  type NodeData,
  part,
  picture,
  popup,
  redDot,
  rewardSlot,
  sliced,
  text,
} from '../../resources/kit';
import { CARDS } from '../friends/cards';

const PANEL = { width: 980, height: 1600, y: -10 };
const WIDTH = 892;
const HALF = WIDTH / 2;
const TOP = PANEL.height / 2;

const calls = (button: NodeData) => part(button, { children: [redDot(button, { name: 'red', active: false })] });

/** What a whole collection brings, and until when. */
const prize = card({
  look: 'inset',
  ...{ width: WIDTH, height: 250, y: TOP - 214 },
  children: [
    text('TID_DEBRIS_PRIZE', { kind: 'heading', size: 36, align: 'left', x: 28 - HALF, y: 88, width: 380, height: 50 }),
    text('', { name: 'time', kind: 'hint', align: 'right', x: HALF - 28, y: 88, width: 430, height: 42 }),
    ...[1, 2].map((place) =>
      rewardSlot({ name: `item_${place}`, width: 116, x: 100 - HALF + (place - 1) * 148, y: -30, active: false }),
    ),
  ],
});

const CARD = 260;
const CELL = { width: 286, height: 340 };
/** Held cards can be given away; a missing one says where it comes from. */
const piece = (place: number) =>
  card({
    ...CELL,
    children: [
      part(picture(`texture/debris/debris_${place}_1`, { name: `pic_${place}`, width: CARD, height: CARD, y: 24 }), {
        tag: place,
        components: {
          Button: { feedback: 'scale', grays: 'all', clicks: [call('choose')], refusals: [call('explain')] },
        },
      }),
      text('', { name: `num_${place}`, kind: 'heading', size: 34, y: -136 }),
    ],
  });

const give: NodeData = sliced('bubble', {
  name: 'give',
  ...{ width: 300, height: 164, z: 1, active: false },
  children: [
    button('TID_GIVE', { name: 'del', size: 'small', width: 190, x: -12, y: 14, click: call('giveAway') }),
    closeButton({ name: 'close', width: 72, height: 72, x: 140, y: 68, click: call('closeGive') }),
  ],
});

export default popup('DebrisView', {
  ...PANEL,
  title: 'TID_DEBRIS',
  about: 'hero',
  close: call('close'),
  children: [
    prize,
    halo({ width: 460, height: 260, x: HALF - 176, y: TOP - 246, active: false }),
    calls(
      button('TID_EXCHANGE', {
        name: 'message_0',
        ...{ size: 'medium', width: 290, x: HALF - 176, y: TOP - 244, click: call('exchange') },
        components: { Button: { refusals: [call('exchange')] } },
      }),
    ),
    ...grid(
      CARDS.map((_, index) => piece(index + 1)),
      { columns: 3, gap: 16, y: -90 },
    ),
    text('TID_DEBRIS_TIPS', { kind: 'hint', align: 'left', x: -HALF, y: 104 - TOP, width: 610, height: 84 }),
    calls(
      button('TID_MESSAGE', {
        name: 'message',
        ...{ size: 'medium', means: 'beside', width: 230, x: HALF - 115, y: 104 - TOP, click: call('openMails') },
      }),
    ),
    give,
  ],
});
