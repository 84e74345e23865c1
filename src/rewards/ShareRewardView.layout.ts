import {
  avatar,
  button,
  call,
  card,
  cost,
  giftRow,
  giftSlots,
  goButton,
  list,
  type NodeData,
  picture,
  popup,
  progressBar,
  received,
  shining,
  stack,
  tabs,
  text,
} from '../../resources/kit';
import { HALF, ROWS, WIDTH } from './page.parts';

/** What each share brings. */
const gift = card({
  name: 'top',
  look: 'inset',
  ...{ width: WIDTH, height: 190 },
  children: [
    text('TID_SHARE_REWARD_1', { kind: 'heading', size: 38, align: 'left', x: 32 - HALF, y: 38 }),
    text('', { name: 'labelTotalRate', kind: 'hint', size: 32, align: 'left', x: 32 - HALF, y: -30 }),
    giftSlots({ slot: 140, x: 90 }),
  ],
});

const pages = tabs(['TID_SHARE_REWARD_11', 'TID_INVIT_FRIEND_2', 'TID_SHARE_REWARD_12'], {
  ...{ name: 'toggleContainer', width: WIDTH, height: 140 },
  check: call('openPage'),
});

/** A progress bar with words beside it, and a hint below. */
const state = (words: NodeData, hint: string): NodeData[] => [
  {
    height: 48,
    children: [
      words,
      progressBar({ name: 'p', width: 360, height: 40, x: HALF - 190, tone: 'gold' }),
      text('', { name: 'rate', kind: 'small', x: HALF - 190, y: 1 }),
    ],
  },
  text(hint, { kind: 'hint' }),
];
const counted = { kind: 'heading', size: 36, align: 'left', x: 10 - HALF } as const;

/** Shares add up to great gifts. */
const sharePage: NodeData = stack(
  [
    ...state(text('TID_SHARE_REWARD_4', counted), 'TID_SHARE_REWARD_5'),
    list({ ...ROWS, name: 'gifts' }),
    giftRow({ name: 'row', active: false, click: call('claim') }),
  ],
  { name: 'sharePage', gap: 14, components: { SharePage: {} } },
);

const CELL = { width: (WIDTH - 2 * ROWS.gap) / 3, height: 388 };

/** The place of one invited friend. */
const friend = card({
  name: 'cell',
  ...{ ...CELL, active: false },
  components: { InviteCell: {}, Animation: { clips: shining() } },
  children: [
    text('', { name: 'num', kind: 'heading', size: 32, y: 158 }),
    avatar({ name: 'avatar', width: 132, x: -58, y: 62 }),
    picture('texture/icon#friends', { name: 'free', width: 76, height: 76, x: -58, y: 62, opacity: 90 }),
    text('', { name: 'level', kind: 'heading', size: 34, x: 74, y: 88, width: 110, height: 46 }),
    cost('062', '999', { name: 'gems', size: 30, width: 112, x: 78, y: 34 }),
    ...goButton(0, call('claim'), '').map((node) => ({ ...node, y: -110 })),
    { ...received(0), y: -110 },
  ],
});

/** Friends who come by the player's links bring gems, and more when they grow. */
const invitePage: NodeData = stack(
  [
    ...state(text('', { name: 'labelDescription', ...counted }), 'TID_INVITE_FRIEND_2'),
    list({ ...ROWS, name: 'friends', columns: 3 }),
    friend,
  ],
  { name: 'invitePage', gap: 14, active: false, components: { InvitePage: {} } },
);

export default popup('ShareRewardView', {
  title: 'TID_SHARE_REWARD',
  about: 'hero',
  close: call('close'),
  keeps: 'top',
  gap: 14,
  parts: [
    gift,
    pages,
    sharePage,
    invitePage,
    text('', { name: 'labelCoolTime', kind: 'hint', size: 32 }),
    button('TID_SHARE_11', { name: 'btnShare', width: 460, click: call('onBtnShare') }),
  ],
});
