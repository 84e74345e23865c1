import { edges, type NodeData, picture, SIZE, text, track, ui } from '../../resources/kit';

const light = (name: string): NodeData => ({
  name,
  ...{ y: 120, scale: 1.5, active: false },
  components: { Skeleton: { source: { $skeleton: `spines/${name}` } } },
});

/** At first only the pet's outline shows against the light, then the pet itself. */
const petscall10 = {
  seconds: 2.5,
  tracks: [
    track('opacity', [0, 0], [0.1, 255], [2.35, 255], [2.5, 0]),
    {
      node: 'pet',
      ...track('scale', [0, 0.3, 'out'], [0.35, 1.04], [0.8, 1.1, 'out'], [0.95, 1.34, 'inOut'], [1.15, 1.2]),
    },
    { node: 'flash', ...track('opacity', [0, 0], [0.78, 0, 'out'], [0.84, 235, 'in'], [1.2, 0]) },
    { node: 'who', ...track('opacity', [0, 0], [0.9, 0], [1, 255]) },
    { node: 'who', ...track('scale', [0, 1], [0.9, 2.2, 'in'], [1.08, 1]) },
  ],
  calls: [[0.84, 'unveil']] as const,
};

/** A seldom pet has the whole screen for itself. */
export const petShow: NodeData = {
  name: 'petShow',
  ...{ ...SIZE.screen, active: false },
  components: {
    ...edges({ left: 0, right: 0, top: 0, bottom: 0 }),
    PetShow: {},
    BlockInput: {},
    Animation: { clips: { petscall10 } as never },
  },
  children: [
    picture('texture/clearing', { width: 1800, height: 3300, y: -330 }),
    picture(ui('dim'), { width: 1600, height: 2640 }),
    light('glow01'),
    light('glow03'),
    { name: 'pet', y: -40 },
    {
      name: 'who',
      y: -420,
      children: [
        text('', { name: 'petName', kind: 'title', size: 84, y: 0, width: 900, height: 110 }),
        text('S', { name: 'growth', kind: 'title', size: 220, x: 300, y: 250 }),
      ],
    },
    picture(ui('white'), { name: 'flash', width: 1600, height: 2640, opacity: 0 }),
  ],
};
