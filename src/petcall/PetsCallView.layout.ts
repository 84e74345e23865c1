import {
  banner,
  buttonGround,
  buttonWords,
  COLOR,
  call,
  closeButton,
  cost,
  edges,
  editBox,
  iconButton,
  type NodeData,
  part,
  picture,
  redDot,
  rewardSlot,
  screen,
  sign,
  sliced,
  text,
  ui,
} from '../../resources/kit';
import { callStage, flash, scene } from './stage.parts';

const DRAW = { width: 450, height: 156, y: -300 };

/** "0" calls one pet, "1" ten. */
const draw = (way: 0 | 1, words: string, means: 'beside' | 'next'): NodeData =>
  buttonGround(means, {
    name: String(way),
    ...{ ...DRAW, x: way ? 240 : -240 },
    click: call('summon', way),
    children: [
      buttonWords(words, means, { name: 'words', size: 46, y: 34, width: 400, height: 60 }),
      cost('item2010', 'x10', { name: 'price', label: 'tickets', size: 36, width: 150, y: -32 }),
      redDot(DRAW, { name: 'red', active: false }),
    ],
  });

const BUY = { width: 1000, height: 420, y: -640 };

/** Goods, and the tickets that come with them. */
const offer: NodeData = sliced('panel', {
  name: 'buy',
  ...BUY,
  components: { TicketShop: {} },
  children: [
    rewardSlot({ name: 'get', x: -360, y: 32 }),
    picture(ui('more'), { width: 52, height: 52, x: -234, y: 54 }),
    rewardSlot({ name: 'gift', x: -110, y: 32 }),
    sign('note', 'PET_CALL_BUY_GIFT', { x: -170, y: 132 }),
    picture('item2010', { name: 'ticket', width: 64, height: 64, x: 90, y: 122 }),
    text('', { name: 'has', kind: 'heading', size: 36, align: 'left', x: 134, y: 122 }),
    iconButton('texture/ui#less', { name: 'sub', width: 96, x: 98, y: 16, click: call('less') }),
    ...editBox('', {
      name: 'count',
      width: 180,
      height: 88,
      x: 252,
      y: 16,
      maxLength: 4,
      components: { EditBox: { ends: [call('typed')] } },
    }),
    iconButton('texture/ui#more', { name: 'add', width: 96, x: 406, y: 16, click: call('more') }),
    buttonGround('buy', {
      name: 'btnBuy',
      ...{ width: 400, height: 110, x: 252, y: -112 },
      click: call('buy'),
      children: [cost('062', '99999', { name: 'need', label: 'gems', size: 42, width: 230, y: 5 })],
    }),
  ],
});

const side = (name: string, icon: string, words: string, x: number): NodeData =>
  iconButton(icon, { name, words, width: 136, x, y: -20, click: call(name) });

const controls: NodeData = {
  name: 'root',
  ...{ width: 1080, height: 1920 },
  components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
  children: [
    { components: edges({ top: 110 }), children: banner('PET_CALL', { about: 'world' }) },
    side('preview', 'item3209', 'PET_PRE_TITLE', -440),
    side('altar', 'item3500', 'TID_PET_ALTAR', 440),
    sliced('pill', {
      ...{ width: 560, height: 70, y: -110 },
      children: [text('', { name: 'desc', kind: 'small', size: 34, color: COLOR.gold })],
    }),
    text('', { name: 'time', kind: 'small', size: 32, x: -240, y: DRAW.y + 112 }),
    text('PET_CALL_TEM_DESC', {
      name: 'tenDesc',
      kind: 'small',
      size: 34,
      color: 0xe6b8ff,
      x: 240,
      y: DRAW.y + 112,
      active: false,
    }),
    draw(0, 'PET_CALL_ONE', 'beside'),
    draw(1, 'PET_CALL_TEN', 'next'),
    offer,
    part(iconButton('texture/ui#info', { name: 'btnRule', width: 88, click: call('help') }), {
      components: edges({ top: 32, left: 32 }),
    }),
    part(closeButton({ click: call('quit') }), { components: edges({ top: 24, right: 24 }) }),
  ],
};

export default screen('PetsCallView', {
  children: [
    callStage({
      name: 'back',
      ...{ width: 1080, height: 1920 },
      components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
      children: [scene, controls, flash],
    }),
  ],
});
