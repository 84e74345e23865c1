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
  tabs,
  text,
} from '../../resources/kit';
import { HALF, PANEL, ROWS, TOP, WIDTH } from './page.parts';

/** What each share brings. */
const gift = card({
  name: 'top',
  look: 'inset',
  ...{ width: WIDTH, height: 190, y: TOP - 176 },
  children: [
    text('TID_SHARE_REWARD_1', { kind: 'heading', size: 38, align: 'left', x: 32 - HALF, y: 38 }),
    text('', { name: 'labelTotalRate', kind: 'hint', size: 32, align: 'left', x: 32 - HALF, y: -30 }),
    giftSlots({ slot: 140, x: 90 }),
  ],
});

/** The words of these tabs take two lines. */
const pages = tabs(['TID_SHARE_REWARD_11', 'TID_INVIT_FRIEND_2', 'TID_SHARE_REWARD_12'], {
  ...{ name: 'toggleContainer', width: WIDTH, height: 124, y: TOP - 350 },
  check: call('openPage'),
});
const twoLines = (tab: NodeData): NodeData => ({
  ...tab,
  children: tab.children!.map((child) => (child.name === 'text' ? { ...child, height: 108 } : child)),
});

const bar = (y: number): NodeData[] => [
  progressBar({ name: 'p', width: 360, height: 40, x: HALF - 190, y, tone: 'gold' }),
  text('', { name: 'rate', kind: 'small', size: 28, x: HALF - 190, y: y + 1 }),
];

/** Shares add up to great gifts. */
const sharePage: NodeData = {
  name: 'sharePage',
  components: { SharePage: {} },
  children: [
    text('TID_SHARE_REWARD_4', { kind: 'heading', size: 36, align: 'left', x: 10 - HALF, y: TOP - 460 }),
    ...bar(TOP - 460),
    text('TID_SHARE_REWARD_5', { kind: 'hint', y: TOP - 514 }),
    list({ ...ROWS, name: 'gifts', height: 760, y: -140 }),
    giftRow({ name: 'row', active: false, click: call('claim') }),
  ],
};

const CELL = { width: 284, height: 388 };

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
const invitePage: NodeData = {
  name: 'invitePage',
  active: false,
  components: { InvitePage: {} },
  children: [
    text('', { name: 'labelDescription', kind: 'heading', size: 36, align: 'left', x: 10 - HALF, y: TOP - 460 }),
    ...bar(TOP - 460),
    text('TID_INVITE_FRIEND_2', { kind: 'hint', y: TOP - 514 }),
    list({ ...ROWS, name: 'friends', height: 760, y: -140, columns: 3, padding: 0 }),
    friend,
  ],
};

export default popup('ShareRewardView', {
  ...PANEL,
  title: 'TID_SHARE_REWARD',
  about: 'hero',
  close: call('close'),
  children: [
    gift,
    { ...pages, children: pages.children!.map(twoLines) },
    sharePage,
    invitePage,
    text('', { name: 'labelCoolTime', kind: 'hint', size: 32, y: 196 - TOP }),
    button('TID_SHARE_11', { name: 'btnShare', width: 460, y: 108 - TOP, click: call('onBtnShare') }),
  ],
});
