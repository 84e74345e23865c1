import {
  avatar,
  bitmapNumber,
  button,
  call,
  card,
  edges,
  emptyHint,
  iconButton,
  land,
  list,
  type NodeData,
  part,
  picture,
  redDot,
  resourcePill,
  screen,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';

const raid = (name: string) => `texture/texture5#${name}`;

// The castle

const TOWER = { width: 124, height: 198 };

const tower: NodeData = {
  name: 'target',
  ...TOWER,
  active: false,
  children: [
    picture(raid('tower'), { name: 'walls', ...TOWER }),
    {
      name: 'prize',
      y: TOWER.height / 2 + 24,
      children: [picture('item2007', { name: '1', width: 58, height: 58 })],
    },
  ],
};

const pieces = (name: string, picture: string, direction: readonly [number, number]): NodeData => ({
  name,
  ...{ width: 70, height: 110 },
  components: {
    Particles: {
      frame: { $frame: raid(picture) },
      ...{ rate: 260, duration: 0.05, life: [0.7, 1.2], speed: [260, 620], size: [20, 44], direction, gravity: 1500 },
    },
  },
});

/** Dust and a flash where a stone comes down. */
const hit = {
  seconds: 0.5,
  tracks: [
    { node: 'flash', ...track('scale', [0, 0.3, 'out'], [0.16, 1], [0.3, 1.15]) },
    { node: 'flash', ...track('opacity', [0, 255], [0.14, 255], [0.26, 0]) },
    { node: 'dust1', ...track('x', [0, 0, 'out'], [0.5, -64]) },
    { node: 'dust2', ...track('x', [0, 0, 'out'], [0.5, 64]) },
    { node: 'dust3', ...track('y', [0, 0, 'out'], [0.5, 52]) },
    ...[1, 2, 3].flatMap((puff) => [
      { node: `dust${puff}`, ...track('scale', [0, 0.4, 'out'], [0.5, 1.25]) },
      { node: `dust${puff}`, ...track('opacity', [0, 235], [0.25, 200], [0.5, 0]) },
    ]),
  ],
};

const FIGHT = { y: -876, scale: 1.5 };
const fight: NodeData = {
  name: 'fight',
  ...FIGHT,
  components: { RaidCastle: {} },
  children: [
    { name: 'keepAt', y: 788, scale: 0.62 },
    { name: 'castleAt', y: 548 },
    { name: 'towers' },
    tower,
    picture(raid('ruin'), { name: 'ruin', width: 124, height: 74, active: false }),
    {
      name: 'rubble',
      active: false,
      children: [pieces('bricks', 'brick', [20, 160]), pieces('tiles', 'tile', [40, 140])],
    },
    {
      name: 'hit',
      active: false,
      components: { Animation: { clips: { hit } } },
      children: [
        ...[1, 2, 3].map((puff) => picture(raid('dust'), { name: `dust${puff}`, width: 100, height: 100 })),
        picture(raid('flash'), { name: 'flash', width: 190, height: 190 }),
      ],
    },
    {
      name: 'coins',
      active: false,
      scale: 0.8,
      components: { Skeleton: { source: { $skeleton: 'spines/feijinbi' } } },
    },
  ],
};

// The slingshot. Its pieces count from the lower left corner of its box. The box's width limits how far a stone can be
// drawn, so that new players who draw it to the limit reach the towers in the middle.

const BOW = { width: 152, height: 200, scale: 1.4 };
const REST = { x: BOW.width / 2, y: 0.7 * BOW.height };
const PRONG = { x: 76, y: 26 };
const band = (name: string, side: -1 | 1): NodeData =>
  picture(raid('band'), {
    name,
    ...{ width: 14, height: 80, anchor: [0.5, 0], x: REST.x + side * PRONG.x, y: REST.y + PRONG.y },
  });
const slot = (number: 1 | 2): NodeData => ({ name: `slot${number}`, x: number === 1 ? -40 : 40, y: 8 });

const shot: NodeData = {
  name: 'shot',
  ...BOW,
  anchor: [0, 0],
  x: -REST.x * BOW.scale,
  y: -400 - REST.y * BOW.scale,
  components: { Slingshot: {} },
  children: [
    { name: 'porter', x: REST.x - 136, y: REST.y - 196, scale: 1 / BOW.scale },
    picture(raid('fork'), { name: 'fork', width: 224, height: 328, x: REST.x, y: REST.y - 106 }),
    picture(raid('dust'), { name: 'puff', width: 46, height: 46, active: false }),
    picture(raid('line'), { name: 'previewbullet', width: 18, height: 23, active: false }),
    picture(raid('point'), { name: 'point', width: 84, height: 84, active: false, z: 1 }),
    band('band1', -1),
    band('band2', 1),
    {
      name: 'holder',
      ...{ ...REST, z: 2 },
      children: [picture(raid('pouch'), { width: 92, height: 58, y: -14 }), slot(1), slot(2)],
    },
    picture(raid('stone'), { name: 'bullet', width: 64, height: 64, ...REST, z: 3, active: false }),
  ],
};

// Whose castle it is, and whose it could be

const OWNER = { width: 500, height: 132 };
const DRAWER = { width: 1050, height: 620 };
const ROW = { width: DRAWER.width - 70, height: 176 };

const row = card({
  name: 'templete',
  ...ROW,
  active: false,
  children: [
    avatar({ width: 128, x: 84 - ROW.width / 2, head: 'heads/1', components: {}, name: 'face' }),
    text('', {
      name: 'name',
      kind: 'heading',
      size: 38,
      align: 'left',
      x: 166 - ROW.width / 2,
      y: 48,
      width: 380,
      height: 50,
    }),
    text('', { name: 't1', kind: 'hint', align: 'left', x: 166 - ROW.width / 2, y: 4, width: 380, height: 40 }),
    text('', { name: 't2', kind: 'hint', align: 'left', x: 166 - ROW.width / 2, y: -38, width: 380, height: 40 }),
    text('', { name: 't3', kind: 'hint', size: 30, x: ROW.width / 2 - 138, y: -58, width: 256, height: 36 }),
    text('', { name: 'avengeTimes', kind: 'hint', size: 30, x: ROW.width / 2 - 138, y: -58, width: 256, height: 36 }),
    button('TID_ATTACK', {
      name: 'op',
      size: 'medium',
      ...{ width: 216, x: ROW.width / 2 - 138, y: 16, click: call('attack') },
    }),
  ],
});

const way = (name: string, words: string, icon: string, x: number, press: string) =>
  iconButton(icon, { name, width: 124, x, y: -10, words, click: call(press) });

const role: NodeData = {
  name: 'role',
  ...{ width: 1080, height: 150 },
  components: { ShotPanelView: {}, ...edges({ top: 16, left: 0, right: 0 }) },
  children: [
    {
      name: 'window',
      ...{ width: DRAWER.width, height: DRAWER.height, anchor: [0.5, 0], y: -75 - DRAWER.height - 8 },
      components: { Mask: {} },
      children: [
        sliced('panel', {
          name: 'drawer',
          ...DRAWER,
          y: DRAWER.height / 2,
          components: { BlockInput: {} },
          children: [
            list({
              name: 'list',
              ...{ width: ROW.width + 20, height: DRAWER.height - 150, y: 42, gap: 12 },
              components: { ListView: {} },
            }),
            emptyHint('', { y: 40, active: false }),
            button('TID_RAID_LIST_CLOSE', {
              name: 'btn',
              size: 'small',
              means: 'no',
              y: 62 - DRAWER.height / 2,
              click: call('popPanel'),
            }),
          ],
        }),
      ],
    },
    row,
    sliced('message', {
      name: 'owner',
      ...OWNER,
      x: 24 + OWNER.width / 2 - 540,
      children: [
        avatar({ name: 'face', width: 128, x: 68 - OWNER.width / 2 }),
        text('', {
          name: 'name',
          kind: 'number',
          size: 38,
          align: 'left',
          x: 150 - OWNER.width / 2,
          y: 24,
          width: 320,
          height: 50,
        }),
        text('', { name: 'lv', kind: 'small', align: 'left', x: 150 - OWNER.width / 2, y: -28 }),
      ],
    }),
    sliced('chosen', { name: 'light', width: 136, height: 136, active: false }),
    part(way('revenge', 'TID_REVENGE', 'texture/icon#message_1', 290, 'pressRevenge'), {}),
    part(way('wanted', 'TID_WANTED', 'item3001', 440, 'pressWanted'), {
      children: [redDot({ width: 124, height: 124 }, { name: 'red', active: false })],
    }),
  ],
};

// What the player has

/** A pill with a solid ground, since clouds pass behind it. */
const count = (name: string, icon: string, x: number): NodeData =>
  part(resourcePill(icon, { name, label: 'num', width: 220, x }), { components: { Sprite: { frame: ui('message') } } });

const items: NodeData = {
  name: 'items',
  ...{ width: 1080, height: 100 },
  components: edges({ bottom: 20, left: 0, right: 0 }),
  children: [
    count('item', 'item3010', -410),
    count('support', 'item3007', -170),
    button('TID_BUY_GOODS', {
      name: 'shop',
      size: 'medium',
      means: 'buy',
      width: 260,
      x: 386,
      click: call('buySight'),
    }),
  ],
};
const purse: NodeData = {
  name: 'purse',
  ...{ width: 1080, height: 80 },
  components: edges({ top: 180, left: 0, right: 0 }),
  children: [count('gold', 'item2007', 400), count('gem', '062', 160)],
};

const gold = {
  seconds: 1,
  tracks: [
    { node: 'effect', ...track('scale', [0, 0.3, 'back'], [0.3, 1], [0.8, 1], [1, 0.8]) },
    { node: 'effect', ...track('opacity', [0, 255], [0.75, 255], [1, 0]) },
  ],
};
/** Slingshot and counts leave the screen at the end. */
const hide = {
  seconds: 0.4,
  tracks: ['shot', 'items', 'purse', 'role'].map((node) => ({
    node,
    ...track('opacity', [0, 255], [0.4, 0]),
  })),
};

export default part(screen('SlingshotFightView', {}), {
  components: { Animation: { clips: { gold, hide } as never } },
  children: [
    land('texture/siege'),
    { name: 'Sky', x: -540, y: -960 },
    fight,
    shot,
    {
      name: 'effect',
      active: false,
      children: [
        picture('item2007', { width: 96, height: 96, x: -110, y: 130 }),
        bitmapNumber('*0', 'font/font1', { name: 'bitfont_3', size: 96, x: 40, y: 130 }),
      ],
    },
    purse,
    items,
    role,
  ],
});
