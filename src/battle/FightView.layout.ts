import {
  buttonWords,
  COLOR,
  call,
  card,
  edges,
  type NodeData,
  part,
  picture,
  progressBar,
  row,
  SIZE,
  screen,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';

const HALF = SIZE.screen.width / 2;
const HEAD = 132;
const BAR = { width: 306, height: 48 };
const SKILL = 176;
const BUTTON = { width: 350, height: 108 };

/** A head in a ring. Its picture is the node "icon/icon". */
const head = (size: number, own: NodeData): NodeData => ({
  name: 'head',
  width: size,
  height: size,
  children: [
    {
      name: 'icon',
      width: size * 0.88,
      height: size * 0.88,
      components: { Mask: { shape: 'ellipse' } },
      children: [
        sliced('inset', { width: size, height: size }),
        { name: 'icon', width: size * 0.88, height: size * 0.88, components: { Sprite: {} } },
      ],
    },
    sliced('ring', { name: 'ring', width: size, height: size }),
  ],
  ...own,
});

/** The health bar of a fighter or a pet. The bar behind it shows the health that was just lost. */
const health = (reverse: boolean, tone: 'green' | 'red' | 'blue', own: NodeData): NodeData[] => [
  progressBar({ ...own, name: 'lost', progress: 1, tone: 'gold', reverse }),
  part(progressBar({ ...own, name: 'bar', progress: 1, tone, reverse }), { components: { Sprite: { frame: null } } }),
  text('', { ...own, name: 'healt', kind: 'small', size: 30, width: (own.width ?? 0) - 24, height: 38 }),
];

/** One side of the top: the head, name, health and buffs of a fighter, and its pet. */
function side(index: 1 | 2): NodeData {
  const [out, align, reverse] = index === 1 ? ([-1, 'left', false] as const) : ([1, 'right', true] as const);
  /** The x of a place at a distance from the outer edge. */
  const at = (distance: number) => out * (HALF - distance);
  const inner = 20 + HEAD + 10;
  const fighter: NodeData = {
    name: 'info',
    components: { HealthBar: {} },
    children: [
      head(HEAD, { x: at(20 + HEAD / 2), y: -92 }),
      text('', { name: 'name', kind: 'number', size: 34, align, x: at(inner + 8), y: -52, width: 290, height: 46 }),
      ...health(reverse, index === 1 ? 'green' : 'red', { ...BAR, x: at(inner + BAR.width / 2), y: -104 }),
      {
        name: 'buff',
        x: at(inner + BAR.width / 2),
        y: -178,
        width: BAR.width,
        height: 76,
        components: { Layout: { direction: 'horizontal', spacingX: 8, reverse } },
      },
    ],
  };
  const pet: NodeData = {
    name: 'pet',
    active: false,
    components: { HealthBar: {} },
    children: [
      // The pet's head covers the end of its bar.
      ...health(reverse, 'blue', { width: 210, height: 38, x: at(20 + HEAD / 2 + 24 + 105), y: -250 }),
      head(88, { x: at(20 + HEAD / 2), y: -232 }),
    ],
  };
  return { name: `info${index}`, components: edges({ top: 0 }), children: [fighter, pet] };
}

const round: NodeData = {
  name: 'info',
  components: edges({ top: 0 }),
  children: [
    {
      name: 'info',
      children: [
        text('', { name: 'tile', kind: 'number', size: 34, y: -46, width: 220, height: 46 }),
        text('', { name: 'time', kind: 'number', size: 46, y: -104 }),
        { name: 'mon', y: -160 },
      ],
    },
  ],
};

/** The flash when a skill can be used again. */
const ClearCooltimesNode = {
  seconds: 0.5,
  tracks: [track('opacity', [0, 0, 'out'], [0.12, 255, 'in'], [0.5, 0]), track('scale', [0, 0.7, 'out'], [0.5, 1.35])],
} as const;

/** The hop of all skills when a pet makes them ready at once. */
const animation0 = {
  seconds: 0.4,
  tracks: [{ node: 'back.op', ...track('scale', [0, 1, 'out'], [0.12, 1.06, 'back'], [0.4, 1]) }],
} as const;

/** The pulse of the skill that comes next. */
const chosen = {
  seconds: 0.8,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.4, 1.08, 'inOut'], [0.8, 1])],
} as const;

const skill = (id: number): NodeData => ({
  name: `skill${id}`,
  width: SKILL,
  height: SKILL,
  components: { Button: { feedback: 'scale', sound: '' } },
  children: [
    picture(ui('glow'), {
      name: 'chosen',
      ...{ width: SKILL * 1.7, height: SKILL * 1.7, active: false },
      components: { Animation: { first: 'chosen', clips: { chosen } } },
    }),
    sliced('nav-on', { name: 'ground', width: SKILL, height: SKILL }),
    sliced('card', { width: SKILL - 16, height: SKILL - 24, y: 4 }),
    picture(`skill${id}`, { name: 'icon', width: SKILL * 0.7, height: SKILL * 0.7, y: 5 }),
    {
      name: 'time',
      active: false,
      components: { ProgressBar: { bar: { $node: './shade' }, vertical: true, length: SKILL } },
      children: [sliced('dark', { name: 'shade', width: SKILL, height: SKILL, y: -SKILL / 2, anchor: [0.5, 0] })],
    },
    text('', { name: 'num', kind: 'number', width: SKILL - 16, height: 52 }),
    {
      name: 'lock',
      children: [sliced('dark', { width: SKILL, height: SKILL }), picture(ui('lock'), { width: 80, height: 80 })],
    },
    picture(ui('glow'), {
      name: 'actionWidget',
      ...{ width: SKILL * 1.6, height: SKILL * 1.6, opacity: 0 },
      components: { Animation: { clips: { ClearCooltimesNode } } },
    }),
  ],
});

const skills: NodeData = {
  name: 'op',
  components: edges({ bottom: 262 }),
  children: row([1, 2, 3, 4, 5].map(skill), { gap: 26 }),
};

/** The switch that lets the hero choose its skills by itself. */
const auto: NodeData = {
  name: 'auto',
  ...BUTTON,
  x: -130,
  components: { ...edges({ bottom: 36 }), Button: { clicks: [call('onAutoClick')] } },
  children: [
    sliced('button-no', { name: 'un', ...BUTTON, children: [text('TID_AUTO_FIGHT', { kind: 'heading', y: 6 })] }),
    sliced('button-next', { name: 'ing', ...BUTTON }),
    buttonWords('TID_AUTO_FIGHT_ING', 'next', { name: 'label', size: 42 }),
  ],
};

const pause = part(
  sliced('button-beside', {
    name: 'pause',
    ...{ width: 230, height: BUTTON.height, x: 190 },
    children: [buttonWords('TID_PAUSE', 'beside', { size: 42 })],
  }),
  { components: { ...edges({ bottom: 36 }), Button: { feedback: 'scale', clicks: [call('onPauseClick')] } } },
);

/** The sign of a buff, with the number of buffs and the rounds left. */
const template: NodeData = {
  name: 'template',
  ...{ width: 72, height: 72, active: false },
  components: { Sprite: {} },
  children: [
    text('', { name: 'num', kind: 'small', size: 30, align: 'right', x: 38, y: 22 }),
    text('', { name: 'time', kind: 'small', size: 30, y: -30 }),
  ],
};

const description = card({
  name: 'desc',
  ...{ width: 940, height: 210, active: false },
  components: edges({ top: 320 }),
  children: [
    picture('skill1', { name: 'icon', width: 140, height: 140, x: -370 }),
    text('', { name: 'name', kind: 'heading', align: 'left', x: -270, y: 50 }),
    {
      name: 'desc',
      ...{ x: -270, y: -28, anchor: [0, 0.5], color: COLOR.ink },
      components: { RichText: { text: '', fontSize: 34, maxWidth: 700 } },
    },
  ],
});

export default screen('FightView', {
  components: { Animation: { clips: { animation0 } } },
  children: [
    {
      name: 'back',
      ...SIZE.screen,
      components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
      children: [round, side(1), side(2), skills, auto, pause, template, description],
    },
  ],
});
