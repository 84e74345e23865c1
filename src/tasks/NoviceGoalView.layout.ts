import { button, call, card, emptyHint, itemSlot, type NodeData, picture, popup, text, ui } from '../../resources/kit';
import { GAP, taskRows, WIDTH } from './row.parts';

const STAGE = { width: WIDTH, height: 230 };
const LEFT = 36 - WIDTH / 2;
const STAR = 84;

const star = (index: number): NodeData =>
  picture(ui('star-off'), {
    name: `star_${index}`,
    ...{ width: STAR, height: STAR, x: LEFT + STAR / 2 + (index - 1) * (STAR + 8), y: -28 },
    children: [picture(ui('star'), { name: 'on', width: STAR, height: STAR, active: false })],
  });

/** The card with the progress of the stage, and its reward. */
const stage = card({
  name: 'top',
  look: 'inset',
  ...STAGE,
  children: [
    text('TID_COMPLETE_PERCENT', { kind: 'heading', size: 38, align: 'left', x: LEFT, y: 62 }),
    text('', { name: 'tile_2', kind: 'heading', size: 38, align: 'left', x: LEFT + 164, y: 62 }),
    ...[1, 2, 3].map(star),
    text('TID_TARGET_REWARD', { kind: 'hint', x: 70, y: 78 }),
    itemSlot({ name: 'item', width: 128, x: 70, y: -20, click: call('explain') }),
    button('TID_GET', {
      name: 'btn',
      size: 'medium',
      width: 230,
      x: WIDTH / 2 - 146,
      click: call('onClickStageReward'),
      // A tap before all goals are done shows the server's refusal.
      components: { Button: { refusals: [call('onClickStageReward')] } },
    }),
  ],
});

export default popup('NoviceGoalView', {
  title: 'TID_NOVICE_GOAL',
  about: 'world',
  close: call('close'),
  gap: GAP,
  parts: [
    stage,
    text('TID_NOVICE_GOAL_TIPS', { kind: 'hint', width: WIDTH, height: 44 }),
    taskRows(3),
    emptyHint('TID_TASKS_EMPTY', { active: false }),
  ],
});
