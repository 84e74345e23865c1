import { type NodeData, outlook, part, picture, track, ui } from '../../resources/kit';

// The place of an adventure, as its screens show it. Everything stands on a picture of 960 x 340; `FEET` is where.

const LAND_SIZE = { width: 960, height: 340 };
const FEET = -92;

const prop = (name: string, own: NodeData) => picture(`texture/adventure#${name}`, own);
const FISHES = 5;

/** What goes on at a place while somebody is there: the clip "go", over and over. */
const doing = (
  kind: number,
  seconds: number,
  tracks: readonly { node: string }[],
  children: readonly NodeData[],
): NodeData => ({
  name: `doing_${kind}`,
  active: false,
  components: { Animation: { first: 'go', clips: { go: { seconds, loop: true, tracks: tracks as never } } } },
  children,
});

const bob = (node: string, seconds: number, low: number, high: number, times = 3) => ({
  node,
  ...track(
    'y',
    ...Array.from(
      { length: 2 * times + 1 },
      (_, i) => [(i * seconds) / (2 * times), i % 2 ? high : low, 'inOut'] as const,
    ),
  ),
});

/** A line hangs from the rod, and sometimes a fish bites. */
const fishing = doing(
  1,
  FISHES,
  [
    bob('float', FISHES, -112, -106),
    { node: 'rod', ...track('rotation', [0, 0, 'inOut'], [3.4, 2], [3.5, 9, 'out'], [3.8, -8, 'inOut'], [4.4, 0]) },
    {
      node: 'ring',
      ...track('scale', [0, 0.3, 'out'], [1.6, 1.2], [1.61, 0.3, 'out'], [3.2, 1.2], [3.4, 0.3, 'out'], [5, 1.7]),
    },
    { node: 'ring', ...track('opacity', [0, 200], [1.6, 0], [1.61, 200], [3.2, 0], [3.4, 255], [5, 0]) },
    { node: 'fish', ...track('active', [0, false], [3.4, true], [4.4, false]) },
    { node: 'fish', ...track('x', [3.4, 190], [4.4, 290]) },
    { node: 'fish', ...track('y', [3.4, -118, 'out'], [3.9, 6, 'in'], [4.4, -118]) },
    { node: 'fish', ...track('rotation', [3.4, 50], [4.4, 230]) },
  ],
  [
    prop('ring', { name: 'ring', width: 90, height: 30, x: 146, y: -120 }),
    prop('fish', { name: 'fish', width: 62, height: 62, scaleX: -1 } as NodeData),
    prop('rod', { name: 'rod', width: 190, height: 110, anchor: [0.05, 0.08], x: -22, y: -62 }),
    prop('thread', { width: 6, height: 122, anchor: [0.5, 0], x: 146, y: -100 }),
    prop('float', { name: 'float', width: 36, height: 36, x: 146, y: -112 }),
  ],
);

const DIG = 6;
const digs = [0, 1, 2, 3].map((i) => i * 0.9);

/** The spade digs until something shines in the hole. */
const digging = doing(
  2,
  DIG,
  [
    {
      node: 'spade',
      ...track(
        'rotation',
        ...digs.flatMap(
          (at) =>
            [
              [at, 24, 'in'],
              [at + 0.35, -14, 'out'],
            ] as const,
        ),
        [3.6, 24],
        [DIG, 24],
      ),
    },
    {
      node: 'sand',
      ...track(
        'active',
        ...digs.flatMap(
          (at) =>
            [
              [at, false],
              [at + 0.3, true],
            ] as const,
        ),
        [3.6, false],
      ),
    },
    { node: 'chest', ...track('scale', [0, 0], [3.4, 0, 'back'], [4, 1]) },
    { node: 'chest', ...track('opacity', [0, 255], [5.6, 255], [6, 0]) },
    { node: 'light', ...track('opacity', [0, 0], [3.6, 0], [4.1, 255], [5.5, 255], [6, 0]) },
  ],
  [
    picture(ui('glow'), { name: 'light', width: 260, height: 220, x: 30, y: -90 }),
    prop('chest', { name: 'chest', width: 104, height: 80, anchor: [0.5, 0], x: 30, y: -132 }),
    {
      name: 'sand',
      ...{ width: 30, height: 8, x: 90, y: -126, active: false },
      components: {
        Particles: {
          frame: { $frame: 'texture/ui#ball-orange' },
          ...{ rate: 60, duration: 0.2, life: [0.3, 0.6], size: [8, 18] },
          ...{ speed: [120, 300], direction: [40, 110], gravity: 800 },
        },
      },
    },
    prop('spade', { name: 'spade', width: 46, height: 120, anchor: [0.5, 0.1], x: 104, y: -128 }),
  ],
);

const PICK = 4;
const flies = (node: string, from: number, x: number, y: number) => [
  { node, ...track('active', [0, false], [from, true], [from + 1, false]) },
  { node, ...track('x', [from, x], [from + 1, 0]) },
  { node, ...track('y', [from, y, 'out'], [from + 0.4, y + 60, 'in'], [from + 1, -96]) },
  { node, ...track('rotation', [from, 0], [from + 1, 300]) },
];

/** Berries and leaves fly into the basket. */
const picking = doing(
  3,
  PICK,
  [
    ...flies('berry', 0.2, -180, -40),
    ...flies('leaf', 2.1, 186, -40),
    {
      node: 'basket',
      ...track(
        'scale',
        [0, 1],
        [1.15, 1, 'out'],
        [1.25, 1.1, 'in'],
        [1.4, 1],
        [3.05, 1, 'out'],
        [3.15, 1.1, 'in'],
        [3.3, 1],
      ),
    },
    { node: 'butterfly', ...track('x', [0, -60, 'inOut'], [2, 110, 'inOut'], [4, -60]) },
    bob('butterfly', PICK, 20, 70),
    {
      node: 'butterfly',
      ...track('scaleX', ...Array.from({ length: 17 }, (_, i) => [i / 4, i % 2 ? 0.5 : 1] as const)),
    },
  ],
  [
    prop('berry', { name: 'berry', width: 38, height: 38 }),
    prop('leaf', { name: 'leaf', width: 38, height: 38 }),
    prop('basket', { name: 'basket', width: 92, height: 92, anchor: [0.5, 0], y: -138 }),
    prop('butterfly', { name: 'butterfly', width: 42, height: 42 }),
  ],
);

const LOOK = 5;
const glances = (node: string) => ({
  node,
  ...track('scaleY', [0, 0], [0.8, 0, 'out'], [0.95, 1], [1.9, 1], [1.98, 0], [2.06, 1], [3.2, 1], [3.3, 0], [LOOK, 0]),
});

/** A lantern lights a gate, from which eyes look back. */
const exploring = doing(
  4,
  LOOK,
  [
    {
      node: 'lantern',
      ...track('rotation', [0, -9, 'inOut'], [1.25, 9, 'inOut'], [2.5, -9, 'inOut'], [3.75, 9, 'inOut'], [5, -9]),
    },
    {
      node: 'light',
      ...track('opacity', [0, 170, 'inOut'], [1.2, 255, 'inOut'], [2.5, 190, 'inOut'], [3.8, 255, 'inOut'], [5, 170]),
    },
    glances('eye1'),
    glances('eye2'),
    { node: 'bat', ...track('x', [0, 0], [3.3, 0], [5, 300]) },
    { node: 'bat', ...track('y', [0, -20], [3.3, -20, 'out'], [4, 70, 'inOut'], [4.5, 30, 'inOut'], [5, 120]) },
    { node: 'bat', ...track('active', [0, false], [3.3, true], [5, false]) },
  ],
  [
    picture(ui('ball-orange'), { name: 'eye1', width: 13, height: 15, x: -18, y: -10 }),
    picture(ui('ball-orange'), { name: 'eye2', width: 13, height: 15, x: 18, y: -10 }),
    prop('bat', { name: 'bat', width: 56, height: 56 }),
    picture(ui('glow'), { name: 'light', width: 330, height: 280, y: -56 }),
    prop('lantern', { name: 'lantern', width: 62, height: 62, anchor: [0.5, 1], y: -40 }),
  ],
);

const HUNT = 5;

/** A boar in the bush ducks from an arrow. */
const hunting = doing(
  5,
  HUNT,
  [
    {
      node: 'boar',
      ...track(
        'y',
        [0, -74, 'out'],
        [0.5, -16],
        [2.2, -16, 'in'],
        [2.4, -74],
        [3.6, -74, 'out'],
        [3.9, -32],
        [4.7, -32, 'in'],
        [5, -74],
      ),
    },
    {
      node: 'bush',
      ...track('rotation', [0, 0], [0.2, 2], [0.4, -2], [0.6, 0], [2.3, 0], [2.45, -2], [2.6, 2], [2.8, 0], [5, 0]),
    },
    { node: 'arrow', ...track('active', [0, false], [2, true], [2.7, false]) },
    { node: 'arrow', ...track('x', [2, -60], [2.7, 420]) },
    { node: 'arrow', ...track('y', [2, -36, 'out'], [2.35, -14, 'in'], [2.7, -40]) },
  ],
  [
    prop('boar', { name: 'boar', width: 92, height: 92, x: 176, y: -74 }),
    prop('bush', { name: 'bush', width: 180, height: 100, anchor: [0.5, 0], x: 176, y: -122 }),
    prop('arrow', { name: 'arrow', width: 96, height: 23 }),
  ],
);

const RIDE = 3;
const wheel = (name: string, x: number) => prop('wheel', { name, width: 56, height: 56, x, y: -62 });
const turns = (node: string) => ({ node, ...track('rotation', [0, 0], [RIDE, 720]) });

/** The wagon rolls, and the roadside goes by. */
const escorting = doing(
  6,
  RIDE,
  [
    bob('wagon', RIDE, -64, -60, 5),
    turns('wagon.left'),
    turns('wagon.right'),
    { node: 'tuft', ...track('x', [0, 520], [RIDE, -520]) },
    { node: 'stone', ...track('x', [0, 90], [1.25, -520], [1.26, 520], [RIDE, 90]) },
  ],
  [
    {
      name: 'wagon',
      ...{ x: 150, y: -64 },
      children: [prop('wagon', { width: 190, height: 133 }), wheel('left', -54), wheel('right', 54)],
    },
    prop('bush', { name: 'tuft', width: 96, height: 54, y: -146 }),
    prop('bush', { name: 'stone', width: 64, height: 36, y: -150 }),
  ],
);

const breathe = {
  seconds: 1.6,
  loop: true,
  tracks: [track('opacity', [0, 110, 'inOut'], [0.8, 230, 'inOut'], [1.6, 110])],
};

/** Where somebody could stand. */
const free = (): NodeData => ({
  name: 'free',
  ...{ y: 20 },
  components: { Animation: { first: 'breathe', clips: { breathe } } },
  children: [picture(ui('shadow'), { width: 110, height: 34, y: -18 })],
});

const stand = (index: number): NodeData => ({
  name: `stand_${index}`,
  y: FEET,
  children: [
    free(),
    { name: 'figure' },
    {
      name: 'friend',
      ...{ width: 110, height: 110, y: 76, active: false },
      children: [
        {
          ...{ width: 96, height: 96 },
          components: { Mask: { shape: 'ellipse' } },
          children: [{ name: 'head', width: 96, height: 96, components: { Sprite: {} } }],
        },
        picture(ui('ring'), { width: 110, height: 110 }),
      ],
    },
  ],
});

/** The place of an adventure in its frame; `zoom` 1 shows it as large as it was drawn. */
export const place = ({ zoom = 1, ...own }: NodeData & { width: number; height: number; zoom?: number }): NodeData => {
  const size = { width: LAND_SIZE.width * zoom, height: LAND_SIZE.height * zoom };
  // The frame shows the lower part of the picture, with the ground, but for its edge.
  const y = (size.height - own.height) / 2 + 8;
  return part(
    outlook('texture/adventure_1', {
      ...own,
      shown: { name: 'land', ...size, y },
      inside: [
        {
          name: 'scene',
          scale: zoom,
          y,
          children: [stand(1), stand(2), fishing, digging, picking, exploring, hunting, escorting],
        },
      ],
    }),
    { components: { AdventurePlace: {} } },
  );
};
