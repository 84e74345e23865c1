import { button, call, card, list, part, popup, rays, rewardSlot } from '../../resources/kit';
import { REWARDS } from './mailSize';

const WIDTH = 860;

export default popup('MessageRewardView', {
  behind: [rays()],
  ...{ width: 940, height: 1000 },
  title: 'TID_REWARD_ITEMS',
  about: 'hero',
  close: call('onBtnQuitReward'),
  children: [
    card({ width: WIDTH, height: 690, y: 40 }),
    part(
      list({
        name: 'scro',
        ...{ width: WIDTH - 16, height: 670, y: 40, padding: 14 },
        ...{ columns: REWARDS.inLine, gap: REWARDS.gap },
      }),
      { components: { ListView: {} } },
    ),
    rewardSlot({ name: 'template', width: 146, active: false }),
    button('TID_GET', { name: 'btnDone', width: 420, y: -390, click: call('onBtnQuitReward') }),
  ],
});
