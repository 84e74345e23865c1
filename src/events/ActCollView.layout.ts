import {
  button,
  call,
  card,
  editBox,
  giftRow,
  giftSlots,
  goButton,
  itemSlot,
  type NodeData,
  picture,
  received,
  shining,
  stack,
  text,
  ui,
} from '../../resources/kit';
import { activitiesPopup, counter, rowsPage, WIDTH } from './event.parts';

const gifts = rowsPage('gifts', 'GiftPage', [
  giftRow({ name: 'counting', hasBar: true, click: call('take') }),
  giftRow({ name: 'plain', click: call('take') }),
]);

const ROW = { width: WIDTH, height: 236 };
const LEFT = 28 - ROW.width / 2;
const END = ROW.width / 2 - 118;

/** An exchange: what is handed in, and what the player gets for it. */
const swapRow = card({
  name: 'row',
  ...ROW,
  components: { SwapRow: {}, Animation: { clips: shining() } },
  children: [
    text('', { name: 'title', kind: 'heading', size: 34, align: 'left', x: LEFT, y: 82, width: 560, height: 46 }),
    itemSlot({ name: 'has', width: 112, x: LEFT + 56, y: -2, click: call('explain') }),
    text('', { name: 'info', kind: 'hint', align: 'left', x: LEFT, y: -80, width: 560, height: 36 }),
    picture(ui('arrow'), { width: 54, height: 54, x: LEFT + 160, y: -2 }),
    giftSlots({ slot: 112, x: LEFT + 206, y: -2 }),
    text('', { name: 'can', kind: 'hint', x: END, y: 78, width: 230, height: 36 }),
    ...goButton(END, call('take'), ''),
    received(END),
  ],
});

const codePage: NodeData = stack(
  [
    counter('texture/offer#offer103'),
    { name: 'typed', height: 130, children: editBox('', { name: 'editbox', width: 640, height: 110, maxLength: 40 }) },
    button('ACT_COL_TITLE_103_BUTTON', { name: 'change', width: 420, click: call('redeem') }),
  ],
  { name: 'code', components: { CodePage: {} } },
);

export default activitiesPopup('ActCollView', {
  title: 'TID_PRE_FULI',
  about: 'hero',
  pages: [gifts, rowsPage('swaps', 'SwapPage', [swapRow]), codePage],
});
