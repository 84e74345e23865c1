import { button, call, card, list, part, popup, rays, rewardSlot } from '../../resources/kit';

const WIDTH = 860;

export default popup('MessageRewardView', {
  behind: [rays()],
  ...{ width: 940, height: 1000 },
  title: 'TID_REWARD_ITEMS',
  tone: 'orange',
  close: call('onBtnQuitReward'),
  children: [
    card({ width: WIDTH, height: 690, y: 40 }),
    part(list({ name: 'scro', width: WIDTH - 16, height: 670, y: 40, columns: 5, gap: 16, padding: 14 }), {
      components: { ListView: {} },
    }),
    rewardSlot({ name: 'template', width: 146, active: false }),
    button('TID_GET', { name: 'btnDone', width: 420, y: -390, click: call('onBtnQuitReward') }),
  ],
});
