/*
 * Lays out the rewards popup, whose one hidden card is the pattern for the list's rows.
 */
import { call, card, giftSlots, INSIDE, popup, text } from '../../resources/kit';
import { board } from './rank.parts';

/**
 * The width also places the caption: its x is 32 in from the card's left edge.
 */
const ROW = { width: INSIDE.large, height: 164 };

export default popup('SportsRewardView', {
  title: 'TID_RANK_5',
  about: 'hero',
  close: call('close'),
  parts: [board('list')],
  children: [
    card({
      name: 'row',
      ...{ ...ROW, active: false },
      children: [
        text('', {
          name: 'place',
          ...{ kind: 'heading', size: 38, align: 'left', x: 32 - ROW.width / 2, width: 380, height: 50 },
        }),
        giftSlots({ x: 0, slot: 124 }),
      ],
    }),
  ],
});
