import { burst, INSIDE, LAND, type NodeData, outlook, part, picture, ROOM, track, ui } from '../../resources/kit';

// The smith's yard, for his screens.

export const WIDTH = INSIDE.large;
/** The height for which the smith's panel is laid out; its inside begins at `TOP`. */
export const HEIGHT = 1560;
export const TOP = 696;
/** An empty part of the panel that keeps the room above `y` free, where a list begins. */
export const roomDownTo = (y: number): NodeData => ({ height: HEIGHT / 2 - y - ROOM.top - ROOM.gap });

const BLOWS = [0.16, 0.44, 0.72];
const RAISED = -62;
const DOWN = 34;

const strike = {
  seconds: 1,
  tracks: [
    {
      node: 'hammer',
      ...track('rotation', [0, RAISED], ...BLOWS.flatMap((at) => blow(at))),
    },
    { node: 'hammer', ...track('opacity', [0, 255], [0.85, 255], [1, 0]) },
    { node: 'sparks', ...track('active', [0, false], ...BLOWS.flatMap((at) => flash(at)), [1, false]) },
    { node: 'heat', ...track('opacity', [0, 0], [0.16, 255], [0.75, 255], [1, 0]) },
  ],
};

function blow(at: number) {
  return [[at - 0.08, RAISED, 'in'] as const, [at, DOWN, 'out'] as const, [at + 0.14, RAISED] as const];
}
function flash(at: number) {
  return [[at, true] as const, [at + 0.26, false] as const];
}

/** An anvil; its `children` lie on it. The clip "strike" has three blows of the hammer, with sparks. */
export const anvil = ({ children = [], ...own }: NodeData = {}): NodeData =>
  part(
    {
      name: 'anvil',
      components: { Animation: { clips: { strike } } },
      children: [
        picture(ui('shadow'), { width: 230, height: 60, y: -76 }),
        picture('texture/texture3#anvil', { width: 210, height: 151 }),
        picture(ui('glow'), { name: 'heat', width: 360, height: 260, y: 74, opacity: 0 }),
        ...children,
        {
          name: 'sparks',
          ...{ width: 60, height: 10, y: 84, active: false },
          components: {
            Particles: {
              frame: ui('star'),
              ...{ rate: 130, duration: 0.12, life: [0.35, 0.7], size: [10, 30] },
              ...{ speed: [260, 620], direction: [20, 160], gravity: 1500 },
            },
          },
        },
        picture('item5002', {
          name: 'hammer',
          width: 170,
          height: 170,
          anchor: [0.12, 0.12],
          x: -110,
          y: 66,
          opacity: 0,
        }),
      ],
    },
    own,
  );

interface Yard {
  width: number;
  height: number;
  y: number;
}

/** The yard with the anvil and, if `x.hero` is given, a place for the hero, "heroNode". Spread it into `children`. */
export function yard(
  { width, height, y }: Yard,
  x: { anvil: number; hero?: number },
  ...onAnvil: NodeData[]
): NodeData[] {
  const ground = y - height / 2 + 96;
  const house: NodeData = {
    ...{ x: x.anvil + 40, y: ground - y + 50, scale: 0.64 },
    components: { Skeleton: { source: { $skeleton: 'spines/tiejiangpu' }, defaultAnimation: 'idle' } },
  };
  const hero = [
    picture(ui('podium'), { width: 230, height: 74, x: x.hero, y: ground - 12 }),
    { name: 'heroNode', x: x.hero, y: ground, scale: 0.84 },
  ];
  return [
    outlook('texture/glade', { width, height, y, shown: { ...LAND, y: ground - y - 40 }, inside: [house] }),
    burst({ x: x.hero ?? x.anvil, y: ground + 130, width: 420 }),
    ...(x.hero === undefined ? [] : hero),
    anvil({ x: x.anvil, y: ground + 36, children: onAnvil }),
  ];
}
