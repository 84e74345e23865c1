import {
  button,
  buttonGround,
  buttonWords,
  call,
  card,
  cost,
  emptyHint,
  INSIDE,
  itemSlot,
  line,
  list,
  type NodeData,
  picture,
  popup,
  resourcePill,
  sliced,
  tabs,
  text,
  ui,
} from '../../resources/kit';

const WIDTH = INSIDE.large;
const COLUMNS = 3;
const GAP = 20;
const WARE = { width: (WIDTH - (COLUMNS - 1) * GAP) / COLUMNS, height: 406 };
const ACROSS = WARE.width - 28;

const ribbon: NodeData = {
  name: 'badge',
  ...{ x: 82, y: 118, rotation: 8 },
  children: [
    sliced('banner-red', { width: 142, height: 62 }),
    text('', { name: 'badgeText', kind: 'small', y: 2, width: 118, height: 38 }),
  ],
};

/** Something to buy: what it is, what the player should know of it, and the price on its button. */
const ware = card({
  name: 'ware',
  ...WARE,
  components: { Ware: {} },
  children: [
    text('', { name: 'name', kind: 'heading', size: 32, y: 176, width: ACROSS, height: 40 }),
    itemSlot({ name: 'slot', width: 144, y: 83, click: call('explain') }),
    ...[0, 1, 2].map((line) =>
      text('', { name: `hint_${line + 1}`, kind: 'hint', y: -8 - 32 * line, width: ACROSS, height: 38 }),
    ),
    buttonGround('buy', {
      name: 'buy',
      ...{ width: WARE.width - 36, height: 88, y: -146 },
      click: call('buy'),
      children: [
        cost('062', '6480', { name: 'gems', label: 'price', size: 40, y: 4 }),
        buttonWords('', 'buy', { name: 'money', size: 42, y: 4 }),
      ],
    }),
    ribbon,
  ],
});

/** Something for a video or a share. */
const free = (name: string, words: string, icon: string) =>
  button(words, {
    ...({ name, width: 450, means: 'beside', icon, click: call('take') } as const),
    components: { FreeGift: { stamina: name === 'btnVitFree' }, Button: { refusals: [call('refuse')] } },
    children: [
      picture(ui('film'), { name: 'film', width: 52, height: 52, x: 184, y: 22 }),
      buttonWords('', 'beside', { name: 'time', size: 40, x: 36, y: -24, active: false }),
    ],
  });

export default popup('ShopView', {
  title: 'TID_SHOP',
  close: call('close'),
  keeps: 'top',
  gap: 16,
  parts: [
    {
      name: 'top',
      height: 96,
      children: [
        tabs(['TID_HOTSELL', 'TID_ITEM', 'TID_GEM'], {
          ...{ name: 'tabs', width: 620, x: -(WIDTH - 620) / 2 },
          names: ['tag_1', 'tag_2', 'tag_3'],
          check: call('onClickTag'),
        }),
        resourcePill('062', { name: 'purse', width: 260, x: WIDTH / 2 - 130 }),
      ],
    },
    list({
      name: 'ListView_1',
      ...{ width: WIDTH, height: 0, grows: true },
      ...{ columns: COLUMNS, gap: GAP, components: { ListView: {} } },
    }),
    emptyHint('TID_SHOP_EMPTY', { active: false }),
    line([free('btnFree', 'TID_FREE_GEM', '062'), free('btnVitFree', 'TID_FREE_VIT', '063')], {
      name: 'free',
      gap: 20,
    }),
  ],
  children: [{ name: 'template', active: false, children: [ware] }],
});
