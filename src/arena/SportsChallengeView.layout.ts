/*
 * Lays out the popup for choosing an opponent: the player's rank and power on top, three cards
 * side by side with a fight button over each, and below them the attempts left with buttons to
 * redraw or buy. The cards and the buy button start hidden and are reached by name.
 */
import { button, call, card, INSIDE, type NodeData, popup, text } from '../../resources/kit';
import { heroStand } from '../companion/stand.parts';
import { priced } from './priced.parts';

const WIDTH = INSIDE.full;
const GAP = 18;
/**
 * Three cards and the two gaps between them fill the width exactly.
 */
const CARD = { width: (WIDTH - 2 * GAP) / 3, height: 700 };
const ACROSS = CARD.width - 20;

/**
 * Indexes 0, 1 and 2 become -1, 0 and 1 steps, so the middle card stands at the centre.
 */
const xOf = (index: number) => (index - 1) * (CARD.width + GAP);

const opponent = (index: number): NodeData =>
  card({
    name: `opponent${index + 1}`,
    ...{ ...CARD, x: xOf(index), active: false },
    children: [
      text('', { name: 'place', kind: 'heading', size: 40, y: 306, width: ACROSS, height: 54 }),
      heroStand({ y: -84, scale: 1.18 }),
      text('', { name: 'name', kind: 'heading', size: 32, y: -142, width: ACROSS, height: 44 }),
      text('', { name: 'power', kind: 'hint', size: 30, y: -186, width: ACROSS, height: 38 }),
    ],
  });

/**
 * The buttons lie beside the cards in the tree, not inside them, so hiding a card does not hide
 * its button. Names count from 1, but the click passes the index from 0.
 */
const fight = (index: number): NodeData =>
  button('TID_FIGHT', {
    name: `challenge${index + 1}`,
    ...{ size: 'medium', width: ACROSS - 10, x: xOf(index), y: -280, click: call('onChallengeClick', index) },
    components: { Button: { refusals: [call('refuse')] } },
  });

/**
 * Text keeps 16 from either edge: RIGHT is used for the right side and -RIGHT for the left.
 */
const RIGHT = WIDTH / 2 - 16;
const own = { kind: 'heading', size: 38, height: 50 } as const;
const count = { size: 34, width: 440, height: 46, y: 66 } as const;

export default popup('SportsChallengeView', {
  size: 'full',
  title: 'TID_RANK_3',
  about: 'hero',
  close: call('close'),
  gap: 20,
  parts: [
    {
      height: 50,
      children: [
        text('', { name: 'rank', ...own, align: 'left', x: -RIGHT, width: 380 }),
        text('TID_POWER_SELF', { kind: 'body', align: 'right', x: RIGHT - 174 }),
        text('', { name: 'ownPower', ...own, align: 'right', x: RIGHT, width: 168 }),
      ],
    },
    { name: 'page1', height: CARD.height, children: [...[0, 1, 2].map(opponent), ...[0, 1, 2].map(fight)] },
    {
      name: 'more',
      height: 178,
      children: [
        text('', { name: 'left', ...count, align: 'left', x: -RIGHT }),
        {
          name: 'redraw',
          children: [
            text('', { name: 'redraws', ...count, align: 'right', x: RIGHT }),
            priced('TID_REDRAW', { name: 'others', x: WIDTH / 2 - 200, y: -35, click: call('onRefreshClick') }),
          ],
        },
        priced('TID_BUY_CHALLENGE', {
          name: 'buy',
          ...{ means: 'buy', x: 200 - WIDTH / 2, y: -35, active: false, click: call('onBuyClick') },
        }),
      ],
    },
  ],
});
