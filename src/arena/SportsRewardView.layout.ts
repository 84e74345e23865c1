import { call, card, giftSlots, list, popup, text } from '../../resources/kit';
import { PANEL, WIDTH } from './rank.parts';

const ROW = { width: WIDTH - 24, height: 164 };

export default popup('SportsRewardView', {
  ...PANEL,
  title: 'TID_RANK_5',
  about: 'hero',
  close: call('close'),
  children: [
    text('TID_RANK_DAILY', { kind: 'hint', y: PANEL.height / 2 - 104 }),
    list({ name: 'list', width: WIDTH, height: PANEL.height - 216, y: -66, gap: 12, components: { ListView: {} } }),
    card({
      name: 'row',
      ...{ ...ROW, active: false },
      children: [
        text('', {
          name: 'place',
          kind: 'heading',
          size: 38,
          align: 'left',
          x: 32 - ROW.width / 2,
          width: 380,
          height: 50,
        }),
        giftSlots({ x: 0, slot: 124 }),
      ],
    }),
  ],
});
