import {
  button,
  COLOR,
  call,
  card,
  cost,
  emptyHint,
  list,
  type NodeData,
  part,
  picture,
  popup,
  sliced,
  tabs,
  text,
  ui,
} from '../../resources/kit';
import { heroStand } from '../companion/stand.parts';
import { petLine } from '../pets/pet.parts';

const PANEL = { width: 1000, height: 1250 };
const WIDTH = 920;
const TOP = PANEL.height / 2 - 84;
const CARD = { width: 296, height: 800 };

/** Somebody who would make a good guest, if he can be beaten. */
const opponent = (index: number): NodeData =>
  card({
    name: `opponent${index + 1}`,
    ...{ ...CARD, x: (index - 1) * (CARD.width + 16), y: 33, active: false },
    children: [
      sliced('pill', {
        ...{ width: 150, height: 56, y: 340 },
        children: [text('', { name: 'level', kind: 'small', size: 32 })],
      }),
      text('', { name: 'name', kind: 'heading', size: 38, y: 278, width: CARD.width - 30, height: 50 }),
      picture(ui('podium'), { width: 290, height: 80, y: -110 }),
      heroStand({ y: -104 }),
      part(cost('210', '', { name: 'strength', label: 'power', size: 34, width: 236 }), { y: -206 }),
      button('TID_MINE_SPAR', {
        name: 'fight',
        ...{ width: 250, y: -312, click: call('onChallengeClick', index) },
      }),
    ],
  });

const players: NodeData = {
  name: 'players',
  children: [
    ...[0, 1, 2].map(opponent),
    text('TID_POWER_SELF', { size: 34, align: 'left', x: -WIDTH / 2 + 20, y: -432 }),
    text('', { name: 'ownPower', kind: 'heading', size: 38, color: COLOR.blue, align: 'left', x: -190, y: -432 }),
    text('TID_SLAVE_FREE_LEFT', { kind: 'hint', size: 30, align: 'left', x: -WIDTH / 2 + 20, y: -502 }),
    text('', { name: 'freeLeft', kind: 'heading', size: 34, align: 'left', x: -118, y: -502 }),
    part(
      button('TID_MINE_REFRESH', {
        name: 'others',
        ...{ label: 'words', means: 'beside', width: 330, x: 280, y: -467, click: call('onRefreshClick') },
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
    ),
  ],
};

const pets: NodeData = {
  name: 'p',
  active: false,
  children: [
    list({
      name: 'tablelist',
      ...{ width: WIDTH, height: PANEL.height - 250, y: -66, padding: 8, gap: 12 },
      components: { ListView: {} },
    }),
    petLine('TID_DIG', call('sendPet')),
    emptyHint('TID_NO_PET', { active: false }),
  ],
};

export default popup('SlaveCaptureView', {
  ...PANEL,
  y: -40,
  title: 'TID_MINE_CHOOSE',
  about: 'world',
  close: call('onQuitClick'),
  children: [
    tabs(['TID_USER', 'TID_PET_1'], {
      name: 'btngroup',
      ...{ names: ['tag_1', 'tag_2'], width: WIDTH, y: TOP - 44, check: call('onClickTag') },
    }),
    players,
    pets,
  ],
});
