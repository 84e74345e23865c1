import { button, call, card, type NodeData, popup, text } from '../../resources/kit';
import { heroStand } from '../companion/stand.parts';
import { priced } from './priced.parts';

const WIDTH = 936;
const PANEL = { width: 1020, height: 1180 };
const GAP = 18;
const CARD = { width: (WIDTH - 2 * GAP) / 3, height: 700, y: 50 };
const ACROSS = CARD.width - 20;

const xOf = (index: number) => (index - 1) * (CARD.width + GAP);

const opponent = (index: number): NodeData =>
  card({
    name: `opponent${index + 1}`,
    ...{ ...CARD, x: xOf(index), active: false },
    children: [
      text('', { name: 'place', kind: 'heading', size: 40, y: 306, width: ACROSS, height: 54 }),
      heroStand({ y: -84, scale: 1.18 }),
      text('', { name: 'name', kind: 'heading', size: 32, y: -142, width: ACROSS, height: 44 }),
      text('', { name: 'power', kind: 'hint', size: 28, y: -186, width: ACROSS, height: 38 }),
    ],
  });

const fight = (index: number): NodeData =>
  button('TID_FIGHT', {
    name: `challenge${index + 1}`,
    ...{ size: 'medium', width: ACROSS - 10, x: xOf(index), y: CARD.y - 280, click: call('onChallengeClick', index) },
    components: { Button: { refusals: [call('refuse')] } },
  });

const BELOW = 106 - PANEL.height / 2;

export default popup('SportsChallengeView', {
  ...PANEL,
  title: 'TID_RANK_3',
  about: 'hero',
  close: call('close'),
  children: [
    text('', {
      name: 'rank',
      kind: 'heading',
      size: 38,
      align: 'left',
      x: -WIDTH / 2 + 16,
      y: 452,
      width: 380,
      height: 50,
    }),
    text('TID_POWER_SELF', { kind: 'body', align: 'right', x: WIDTH / 2 - 190, y: 452 }),
    text('', {
      name: 'ownPower',
      kind: 'heading',
      size: 38,
      align: 'right',
      x: WIDTH / 2 - 16,
      y: 452,
      width: 168,
      height: 50,
    }),
    { name: 'page1', children: [...[0, 1, 2].map(opponent), ...[0, 1, 2].map(fight)] },
    text('', { name: 'left', size: 34, align: 'left', x: -WIDTH / 2 + 16, y: BELOW + 82, width: 440, height: 46 }),
    {
      name: 'redraw',
      children: [
        text('', {
          name: 'redraws',
          size: 34,
          align: 'right',
          x: WIDTH / 2 - 16,
          y: BELOW + 82,
          width: 440,
          height: 46,
        }),
        priced('TID_REDRAW', { name: 'others', x: WIDTH / 2 - 200, y: BELOW, click: call('onRefreshClick') }),
      ],
    },
    priced('TID_BUY_CHALLENGE', {
      name: 'buy',
      means: 'buy',
      x: 200 - WIDTH / 2,
      y: BELOW,
      active: false,
      click: call('onBuyClick'),
    }),
  ],
});
