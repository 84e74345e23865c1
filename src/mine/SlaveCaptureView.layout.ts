import {
  button,
  COLOR,
  call,
  card,
  emptyHint,
  INSIDE,
  list,
  type NodeData,
  part,
  picture,
  popup,
  sliced,
  stack,
  tabs,
  text,
  ui,
} from '../../resources/kit';
import { heroStand } from '../companion/stand.parts';
import { petLine } from '../pets/pet.parts';

const WIDTH = INSIDE.large;
const CARD = { width: 296, height: 800 };

/** An opponent who comes as a guest when he is beaten. */
const opponent = (index: number): NodeData =>
  card({
    name: `opponent${index + 1}`,
    ...{ ...CARD, x: (index - 1) * (CARD.width + 16), active: false },
    children: [
      sliced('pill', {
        ...{ width: 150, height: 56, y: 340 },
        children: [text('', { name: 'level', kind: 'small', size: 32 })],
      }),
      text('', { name: 'name', kind: 'heading', size: 38, y: 278, width: CARD.width - 30, height: 50 }),
      picture(ui('podium'), { width: 290, height: 80, y: -110 }),
      heroStand({ y: -104 }),
      text('', { name: 'power', kind: 'hint', size: 30, y: -212, width: CARD.width - 20, height: 42 }),
      button('TID_MINE_SPAR', {
        name: 'fight',
        ...{ width: 250, y: -312, click: call('onChallengeClick', index) },
      }),
    ],
  });

const redraw = part(
  button('TID_MINE_REFRESH', {
    name: 'others',
    ...{ label: 'words', means: 'beside', width: 330, x: WIDTH / 2 - 165, click: call('onRefreshClick') },
  }),
  {
    children: [
      {
        name: 'price',
        active: false,
        children: [
          picture('062', { name: 'gem', width: 52, height: 52, x: -122, y: 6 }),
          text('', { name: 'gems', kind: 'number', size: 36, x: -74, y: 6 }),
        ],
      },
    ],
  },
);

const players = stack(
  [
    { name: 'guests', height: CARD.height, children: [0, 1, 2].map(opponent) },
    {
      name: 'more',
      height: 128,
      children: [
        text('TID_POWER_SELF', { size: 34, align: 'left', x: -WIDTH / 2 + 20, y: 35 }),
        text('', { name: 'ownPower', kind: 'heading', size: 38, color: COLOR.blue, align: 'left', x: -190, y: 35 }),
        text('TID_SLAVE_FREE_LEFT', { kind: 'hint', size: 30, align: 'left', x: -WIDTH / 2 + 20, y: -35 }),
        text('', { name: 'freeLeft', kind: 'heading', size: 34, align: 'left', x: -118, y: -35 }),
        redraw,
      ],
    },
  ],
  { name: 'players' },
);

const pets = stack(
  [
    list({
      name: 'tablelist',
      ...{ width: WIDTH, height: 0, grows: true, gap: 12, components: { ListView: {} } },
    }),
    emptyHint('TID_NO_PET', { active: false }),
    petLine('TID_DIG', call('sendPet')),
  ],
  { name: 'p', active: false },
);

export default popup('SlaveCaptureView', {
  title: 'TID_MINE_CHOOSE',
  about: 'world',
  close: call('onQuitClick'),
  keeps: 'top',
  parts: [
    tabs(['TID_USER', 'TID_PET_1'], {
      name: 'btngroup',
      ...{ names: ['tag_1', 'tag_2'], width: WIDTH, check: call('onClickTag') },
    }),
    players,
    pets,
  ],
});
