import {
  burst,
  button,
  buttonGround,
  buttonWords,
  call,
  card,
  halo,
  type NodeData,
  picture,
  qualityFrame,
  redDot,
  sliced,
  stack,
  tabs,
  text,
  ui,
} from '../../resources/kit';
import { powers } from '../hero/PowersVector';
import { page, WIDTH } from './book.parts';

const GAP = 14;
const PLACE = { width: WIDTH, height: 430 };
const UPPER = PLACE.height / 2 - 44;

const SEAT = { width: 214, height: 214, x: 140 - WIDTH / 2, y: 44 };
const SHARE = { width: 400, x: 12 };
const RIGHT = WIDTH / 2 - 138;
/** A line for each, from the top down. */
const BONUS = { y: UPPER - 34 };

/** Where the pet sits. */
const seat: NodeData = {
  name: 'pet',
  ...SEAT,
  components: { Button: { feedback: 'scale', clicks: [call('choose')] } },
  children: [
    qualityFrame(1, { name: 'q', width: SEAT.width, height: SEAT.height }),
    burst({ width: 340 }),
    { name: 'plus', children: [halo({ width: 240, height: 240 }), picture(ui('more'), { width: 96, height: 96 })] },
    { name: 'head', width: 176, height: 176, y: 4, components: { Sprite: {} } },
    picture('texture/pet/star#s', { name: 'gd', anchor: [0, 0.5], x: -SEAT.width / 2 - 4, y: 88 }),
  ],
};

/** What reaches the hero of the pet's own stats: "v10" to "v17". */
const share = powers.map(({ id }, index): NodeData => {
  const [x, y] = [SHARE.x - SHARE.width / 2 + (index % 2) * 204, 44 - Math.floor(index / 2) * 64];
  return {
    ...{ x, y },
    children: [
      picture(`property_${id}`, { width: 48, height: 48, x: 24 }),
      text('', { name: `v${id}`, kind: 'heading', size: 34, align: 'left', x: 62 }),
    ],
  };
});

const open: NodeData = {
  name: 'open',
  children: [
    seat,
    button('TID_ADD', { name: 'put', size: 'medium', width: 200, x: SEAT.x, y: -134, click: call('choose') }),
    text('PET_SET_C', { name: 'change', kind: 'hint', x: SEAT.x, y: -96 }),
    {
      name: 'info',
      children: [
        text('PET_ASSIST_PET', { kind: 'heading', size: 34, align: 'left', x: SHARE.x - SHARE.width / 2, y: UPPER }),
        text('', {
          name: 'addInfo',
          ...{ kind: 'hint', size: 30, align: 'left', x: SHARE.x - SHARE.width / 2, y: UPPER - 46 },
        }),
        ...share,
      ],
    },
    text('PET_ASSIST_POSITION', { kind: 'heading', size: 34, align: 'left', x: RIGHT - 108, y: UPPER }),
    text('', { name: 'prop', size: 30, align: 'left', ...BONUS, x: RIGHT - 108, anchor: [0, 1] }),
    text('', { name: 'add', kind: 'heading', size: 30, align: 'right', ...BONUS, x: RIGHT + 108, anchor: [1, 1] }),
    buttonGround('buy', {
      name: 'polish',
      ...{ width: 228, height: 108, x: RIGHT, y: -110 },
      click: call('polish'),
      children: [
        picture('062', { name: 'gemIcon', width: 54, height: 54, x: -72, y: 6 }),
        buttonWords('', 'buy', { name: 'flushText', size: 38 }),
        redDot({ width: 228, height: 108 }, { name: 'red' }),
      ],
    }),
    {
      name: 'max',
      ...{ x: RIGHT, y: -110 },
      children: [
        picture(ui('crown'), { width: 84, height: 84, y: 26 }),
        text('MAX', { kind: 'number', size: 40, y: -40 }),
      ],
    },
  ],
};

const shut: NodeData = {
  name: 'lock',
  children: [
    sliced('inset', { ...PLACE }),
    picture(ui('lock'), { width: 130, height: 130, y: 30 }),
    text('', { name: 'lockText', kind: 'heading', y: -74 }),
  ],
};

const place = (index: number): NodeData =>
  card({ name: `place${index}`, ...PLACE, components: { AssistPlace: {} }, children: [open, shut] });

export default page('PetsAssistView', {
  open: 'tag_2',
  ways: ['tag_1', 'tag_2'],
  parts: [
    tabs(['TID_DIS_TYPE_1', 'TID_DIS_TYPE_3'], {
      name: 'types',
      names: ['tag_1', 'tag_2'],
      ...{ width: WIDTH, height: 92, check: call('chooseType') },
    }),
    stack([1, 2, 3].map(place), { name: 'list', gap: GAP }),
  ],
});
