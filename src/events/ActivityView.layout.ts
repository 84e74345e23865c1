import {
  button,
  buttonGround,
  COLOR,
  call,
  card,
  cost,
  giftRow,
  giftSlots,
  type NodeData,
  part,
  resourcePill,
  sliced,
  text,
} from '../../resources/kit';
import { activitiesPopup, BELOW, counter, FOOT, giftCard, help, PAGE, rowsPage } from './event.parts';

const gifts = rowsPage(
  'gifts',
  'GiftPage',
  [giftRow({ name: 'counting', hasBar: true, click: call('take') }), giftRow({ name: 'plain', click: call('take') })],
  [
    button('', { name: 'btnRecharge', means: 'beside', width: 420, y: FOOT, label: 'label', click: call('recharge') }),
    help({ name: 'btnHelp', y: FOOT }),
  ],
);

const HALF = (PAGE.width - 20) / 2;
const twoGifts = { width: HALF, height: 290, y: BELOW - 250 };
const line = { width: PAGE.width - 60, height: 48 };

const cardPage: NodeData = {
  name: 'card',
  components: { CardPage: {} },
  children: [
    ...counter(),
    help({ y: BELOW + 70 }),
    text('', { name: 'until', kind: 'number', size: 40, y: BELOW + 46 }),
    text('', { name: 'desc', kind: 'heading', size: 38, y: BELOW - 52, ...line }),
    giftCard('', { name: 'once', ...twoGifts, x: -(HALF + 20) / 2 }),
    giftCard('TID_ACTIVITY_DAILY', { name: 'daily', ...twoGifts, x: (HALF + 20) / 2 }),
    button('TID_GET', { name: 'btnGet', width: 420, x: -230, y: FOOT, click: call('take') }),
    button('', { name: 'btnContinue', width: 420, x: 230, y: FOOT, means: 'buy', click: call('buy') }),
    button('', { name: 'btnBuy', width: 500, y: FOOT, click: call('buy') }),
  ],
};

const dailyPage: NodeData = {
  name: 'daily',
  components: { DailyPage: {} },
  children: [
    ...counter('texture/offer#offer3'),
    text('', { name: 'limit', kind: 'heading', size: 38, y: BELOW - 52, ...line }),
    card({
      look: 'inset',
      ...{ width: PAGE.width - 20, height: 260, y: BELOW - 220 },
      children: [giftSlots({ slot: 180, anchor: [0.5, 0.5] })],
    }),
    buttonGround('buy', {
      name: 'btnBuy',
      ...{ width: 420, height: 128, y: FOOT + 46 },
      click: call('buy'),
      children: [cost('062', '500', { label: 'price', size: 50, y: 6 })],
    }),
    text('', { name: 'next', kind: 'hint', y: FOOT - 46, ...line }),
  ],
};

const bankPage: NodeData = {
  name: 'bank',
  components: { BankPage: {} },
  children: [
    ...counter('texture/offer#offer6').map((one) =>
      one.name === 'thing'
        ? part(one, { components: { Button: { feedback: 'none', clicks: [call('pigSay')] } } })
        : one,
    ),
    part(sliced('bubble', { width: 420, height: 150 }), {
      name: 't',
      ...{ x: 200, y: BELOW + 470, active: false },
      children: [text('', { name: 'text', size: 30, width: 370, height: 90, y: 12 })],
    }),
    resourcePill('064', { name: 'purse', label: 'total', width: 420, scale: 1.4, y: BELOW - 80 }),
    text('TID_PRE_ACTIVITY_6_DESC', {
      kind: 'hint',
      size: 32,
      color: COLOR.ink,
      y: BELOW - 290,
      width: PAGE.width - 80,
    }),
    button('', { name: 'btnDone', width: 460, y: FOOT, label: 'label', click: call('btnClick') }),
  ],
};

export default activitiesPopup('ActivityView', {
  title: 'TID_PRE_ACTIVITY',
  about: 'ask',
  pages: [gifts, cardPage, dailyPage, bankPage],
});
