import {
  button,
  COLOR,
  call,
  edges,
  halo,
  iconButton,
  itemSlot,
  land,
  type NodeData,
  part,
  picture,
  screen,
  sliced,
  text,
  track,
} from '../../resources/kit';

const mine = (name: string) => `texture/texture4#${name}`;

/** The floors of the pits in the picture behind them. */
const FLOORS = [274, -136, -546] as const;
const CART = { x: -352, y: 0 };
const DIGGER = 96;

// Diggers

/** Pets have no hands, so beside them picks swing by themselves. */
const swing = {
  seconds: 0.9,
  loop: true,
  tracks: [track('rotation', [0, -58, 'inOut'], [0.36, -84, 'in'], [0.5, 14, 'out'], [0.62, 2, 'inOut'], [0.9, -58])],
};
const tool = (index: number): NodeData =>
  picture(mine('pick'), {
    name: `pick${index}`,
    // In the picture its head is on the left; the ore is on the right.
    ...{ width: 92, height: 92, anchor: [0.8, 0.15], scale: [-1, 1], x: 210 + index * 34, y: 30 + index * 26 },
    components: { Animation: { clips: { petMining: swing } } },
  });

const talk = (kind: number, words: string): NodeData =>
  iconButton(mine(`talk${kind}`), {
    name: `talk${kind + 1}`,
    ...{ width: 134, x: (kind - 1) * 150, words, click: call('interact', kind) },
  });

const ready = {
  seconds: 1,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.5, 1.07, 'inOut'], [1, 1])],
};

const pit = (index: number): NodeData => ({
  name: `role_${index + 1}`,
  y: FLOORS[index]!,
  tag: index + 1,
  components: { MinePit: {} },
  children: [
    picture(mine('heap'), { name: 'heap', width: 146, height: 100, anchor: [0.5, 0], x: CART.x }),
    picture(mine('cart'), { name: 'cart', width: 210, height: 150, anchor: [0.5, 0], ...CART }),
    {
      name: 'digger',
      ...{ width: 260, height: 270, anchor: [0.5, 0], x: DIGGER },
      components: { Button: { feedback: 'none', clicks: [call('toggleMenu')] } },
    },
    { name: 'tools', active: false, children: [tool(0), tool(1)] },
    {
      name: 'says',
      active: false,
      children: [
        sliced('pill', { name: 'ground', width: 452, height: 92, x: -256, y: 252 }),
        text('', { name: 'name', kind: 'number', size: 34, align: 'left', x: -462, y: 272, width: 412, height: 44 }),
        text('', { name: 'time', kind: 'small', size: 30, color: COLOR.gold, align: 'left', x: -462, y: 233 }),
        picture(mine('talk2'), {
          name: 'chat',
          ...{ width: 64, height: 64, x: DIGGER + 98, y: 238 },
          components: { Animation: { first: 'ready', clips: { ready } } },
        }),
      ],
    },
    {
      name: 'loot',
      active: false,
      children: [
        halo({ width: 420, height: 420, x: -60, y: 140 }),
        {
          name: 'items',
          ...{ height: 132, x: -60, y: 140 },
          components: { Layout: { direction: 'horizontal', spacingX: 20, fits: true } },
          children: [itemSlot({ name: 'item1', width: 132, quality: 1 })],
        },
        button('TID_GET', {
          name: 'get',
          ...{ width: 250, x: 220, y: 140, click: call('getSlaveDrop') },
          components: { Animation: { first: 'ready', clips: { ready } } },
        }),
      ],
    },
    {
      name: 'menu',
      ...{ x: -252, y: 226, active: false },
      children: [talk(0, 'TID_FRIEND_SQUEEZE'), talk(1, 'TID_FRIEND_REWARD'), talk(2, 'TID_FRIEND_MOLEST')],
    },
    {
      name: 'lock',
      ...{ active: false },
      children: [
        picture(mine('boards'), { width: 760, height: 250, y: 152 }),
        text('TID_MINE_LOCKED', { kind: 'number', size: 38, x: -190, y: 150 }),
        part(button('', { name: 'unlock', width: 250, means: 'buy', click: call('unlock') }), {
          ...{ x: 190, y: 150 },
          children: [
            text('', { name: 'price', kind: 'number', size: 46, x: 34, y: 6 }),
            picture('062', { name: 'gem', width: 64, height: 64, x: -70, y: 6 }),
          ],
        }),
      ],
    },
  ],
});

/** The button that fills an empty pit. */
const sign = (index: number): NodeData =>
  button('TID_MINE_CALL', {
    name: String(index + 1),
    ...{ width: 360, icon: mine('helmet'), x: DIGGER - 60, y: FLOORS[index]! + 140, active: false },
    click: call('onBtnClick', index + 1),
  });

const counter = (name: string, words: string, index: number): NodeData =>
  sliced('pill', {
    ...{ width: 326, height: 58, x: (index - 1) * 340, y: 642 },
    children: [
      text(words, { kind: 'small', size: 30, align: 'left', x: -146 }),
      text('', { name, kind: 'small', size: 31, color: COLOR.gold, align: 'right', x: 146 }),
    ],
  });

const BOTTOM = 104;
/** Right below the home screen's bar, which moves down where a host has buttons of its own. */
const y = -50;
const corner = (name: string, icon: string, side: -1 | 1, press: string) =>
  iconButton(icon, {
    ...{ name, width: 124, x: side * 440, components: edges({ bottom: BOTTOM }) },
    click: call(press),
  });

export default screen('MineView', {
  children: [
    land('texture/mine', { y }),
    {
      ...{ name: 'back', y },
      children: [
        ...FLOORS.map((_, index) => pit(index)),
        ...FLOORS.map((_, index) => sign(index)),
        counter('catchTimes', 'TID_CATCH_TIMES', 0),
        counter('talkTimes', 'TID_HELP_TIMES', 1),
        counter('collected', 'TID_ACQUISITION_TIMES', 2),
        corner('quit', 'texture/ui#back', -1, 'onQuitClick'),
        corner('rule', 'texture/ui#info', 1, 'onRuleClick'),
        button('TID_MINE_RAID', {
          name: '210',
          ...{
            means: 'beside',
            width: 560,
            icon: 'item3010',
            components: edges({ bottom: BOTTOM }),
            click: call('onBtnFight'),
          },
        }),
        text('', { name: 'fightLabel', kind: 'small', size: 32, components: edges({ bottom: BOTTOM - 56 }) }),
      ],
    },
  ],
});
