import { call, card, itemSlot, screen, text } from '../../../resources/kit';

const SLOT = 140;

const name = text('', { name: 'name', kind: 'hint', size: 30, y: -SLOT / 2 - 24, width: SLOT + 16, height: 36 });

export default screen('RewardTipsView', {
  blocks: false,
  components: { Button: { feedback: 'none', clicks: [call('close')] } },
  children: [
    card({
      name: 'rewardIcons',
      height: SLOT + 100,
      components: { Layout: { direction: 'horizontal', spacingX: 24, padding: 28, fits: true } },
      children: [itemSlot({ name: 'reward', width: SLOT, y: 20, quality: 1, children: [name] })],
    }),
  ],
});
