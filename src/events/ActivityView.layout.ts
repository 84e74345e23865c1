import {
  button,
  buttonGround,
  call,
  card,
  cost,
  giftRow,
  giftSlots,
  line,
  type NodeData,
  part,
  resourcePill,
  sliced,
  stack,
  text,
} from '../../resources/kit';
import { activitiesPopup, counter, giftCard, help, rowsPage, WIDTH } from './event.parts';

const gifts = rowsPage(
  'gifts',
  'GiftPage',
  [giftRow({ name: 'counting', hasBar: true, click: call('take') }), giftRow({ name: 'plain', click: call('take') })],
  [
    line([
      button('', { name: 'btnRecharge', means: 'beside', width: 420, label: 'label', click: call('recharge') }),
      help({ name: 'btnHelp' }),
    ]),
  ],
);

/** In the lower right corner of the picture. */
const CORNER = { x: WIDTH / 2 - 76, y: -220 };
const TWO = { width: (WIDTH - 20) / 2, height: 290 };
const heading = { kind: 'heading', size: 38, width: WIDTH - 60, height: 48 } as const;

const cardPage: NodeData = stack(
  [
    counter(undefined, [help(CORNER), text('', { name: 'until', kind: 'number', size: 40, y: -244 })]),
    text('', { name: 'desc', ...heading }),
    line([giftCard('', { name: 'once', ...TWO }), giftCard('TID_ACTIVITY_DAILY', { name: 'daily', ...TWO })], {
      gap: 20,
    }),
    line([
      button('TID_GET', { name: 'btnGet', width: 420, click: call('take') }),
      button('', { name: 'btnContinue', width: 420, means: 'buy', click: call('buy') }),
      button('', { name: 'btnBuy', width: 500, means: 'buy', click: call('buy') }),
    ]),
  ],
  { name: 'card', components: { CardPage: {} } },
);

const dailyPage: NodeData = stack(
  [
    counter('texture/offer#offer3'),
    text('', { name: 'limit', ...heading }),
    card({
      look: 'inset',
      ...{ width: WIDTH, height: 240 },
      children: [giftSlots({ slot: 180, anchor: [0.5, 0.5] })],
    }),
    buttonGround('buy', {
      name: 'btnBuy',
      ...{ width: 420, height: 128, click: call('buy') },
      children: [cost('062', '500', { label: 'price', size: 50, y: 6 })],
    }),
    text('', { name: 'next', kind: 'hint', width: WIDTH - 60, height: 40 }),
  ],
  { name: 'daily', components: { DailyPage: {} } },
);

/** What the pig says when it is tapped. */
const says = part(sliced('bubble', { width: 420, height: 150 }), {
  name: 't',
  ...{ x: 200, y: 180, active: false },
  children: [text('', { name: 'text', size: 30, width: 370, height: 90, y: 12 })],
});

const bankPage: NodeData = stack(
  [
    // The pig stands on the ground, while other pictures float.
    counter('texture/offer#offer6', [says], {
      y: -10,
      components: { Button: { feedback: 'none', clicks: [call('pigSay')] }, Animation: { first: '' } },
    }),
    { height: 110, children: [resourcePill('064', { name: 'purse', label: 'total', width: 420, scale: 1.4 })] },
    text('TID_PRE_ACTIVITY_6_DESC', { size: 32, width: WIDTH - 80 }),
    button('', { name: 'btnDone', means: 'buy', width: 460, label: 'label', click: call('btnClick') }),
  ],
  { name: 'bank', components: { BankPage: {} } },
);

export default activitiesPopup('ActivityView', {
  title: 'TID_PRE_ACTIVITY',
  about: 'ask',
  pages: [gifts, cardPage, dailyPage, bankPage],
});
