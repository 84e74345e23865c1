import { button, call, INSIDE, list, popup, rays, rewardSlot } from '../../resources/kit';
import { REWARDS } from './mailSize';

export default popup('MessageRewardView', {
  behind: [rays()],
  size: 'small',
  title: 'TID_REWARD_ITEMS',
  about: 'hero',
  gap: 30,
  parts: [
    list({
      name: 'scro',
      ...{ width: INSIDE.small, height: 0, grows: true },
      ...{ columns: REWARDS.inLine, gap: REWARDS.gap, components: { ListView: {} } },
    }),
    button('TID_GET', { name: 'btnDone', width: 420, click: call('onBtnQuitReward') }),
  ],
  children: [rewardSlot({ name: 'template', width: 146, active: false })],
});
