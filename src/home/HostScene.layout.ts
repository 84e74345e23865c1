import { backdrop, edges, picture, SIZE, sliced, text, track } from '../../resources/kit';
import { petStands } from '../battle/petStands.parts';
import type { NodeData } from '../engine';

/** The height of the scene's middle above the lower edge of the window, so that every phone shows the ground. */
const RAISED = 180;

/** A node as large as the window. */
const WHOLE = { ...SIZE.screen, active: false, components: edges({ left: 0, right: 0, top: 0, bottom: 0 }) };

/** A backdrop whose picture is loaded only when it becomes visible. */
const backdropToCome = (name: string): NodeData => ({
  ...WHOLE,
  name,
  components: { ...WHOLE.components, Sprite: { mode: 'cover' } },
});

/** The ground below all places. */
const ground: NodeData = {
  name: 'ground',
  children: [0, 1, 2, 3, 4, 5].map((piece) => ({
    rotation: piece * 60,
    children: [picture('texture/world', { anchor: [0.5, 1], y: SIZE.wheel + 40 })],
  })),
};

const page = (index: number): NodeData => ({ name: `pageNode_${index}`, rotation: (index - 2) * 60 });

/** The clouds, which all drift around the wheel as one node. */
const clouds: NodeData = {
  name: 'cloud',
  components: {
    Animation: {
      first: 'drift',
      clips: { drift: { seconds: 1200, loop: true, tracks: [track('rotation', [0, 0], [1200, 360])] } },
    },
  },
};

/** The height of the wheel's top above the scene's middle. */
const GROUND = 550;

/** A width that covers all of the wheel that a window can show, at every angle. */
const BEYOND = 2 * (SIZE.wheel + 3000);

const wheel: NodeData = {
  name: 'rotateNode',
  y: GROUND - SIZE.wheel,
  children: [
    ...[clouds, ground, page(1), page(2), page(3)],
    // The night only darkens the land.
    sliced('night', { name: 'shade', width: BEYOND, height: BEYOND, active: false }),
    { name: 'lit' },
    { name: 'role', z: 4 },
    // The signs lie in front of all visitors.
    { name: 'signs', z: 5 },
  ],
};

/** A signpost. Its board points outwards, and moves in that direction. */
const signpost = (name: string, way: 1 | -1): NodeData => {
  const x = way * 436;
  return {
    name,
    x,
    width: 200,
    height: 130,
    components: {
      Animation: {
        first: 'nod',
        clips: {
          nod: {
            seconds: 1.6,
            loop: true,
            tracks: [track('x', [0, x, 'inOut'], [0.8, x + way * 12, 'inOut'], [1.6, x])],
          },
        },
      },
    },
    children: [
      picture('texture/texture3#board', { scale: [way, 1] }),
      text('', { name: 'text', kind: 'small', x: way * -8, y: 4, width: 130, height: 42 }),
    ],
  };
};

const signposts: NodeData = {
  name: 'signposts',
  y: 320,
  active: false,
  components: { Signposts: {} },
  children: [signpost('left', -1), signpost('right', 1)],
};

/** The place of duels, which take place on the home scene. */
const fight: NodeData = {
  name: 'fight',
  active: false,
  children: [
    backdropToCome('sports'),
    { name: 'road' },
    {
      name: 'scene',
      y: 300,
      children: [{ name: 'p1', x: -270 }, { name: 'p2', x: 270 }, ...petStands(430, 0)],
    },
  ],
};

const home: NodeData = {
  name: 'HostScene',
  components: {
    Align: { centerX: 0, bottom: RAISED, toWindow: true },
    Nightfall: {},
    SkyTextures: { textures: [1, 3, 4].map((sky) => ({ $frame: `texture/sky_${sky}` })) },
  },
  children: [
    ...['Sky', 'Sky_0'].map((name) => backdrop('texture/sky_3', { name })),
    ...['dusk', 'stars'].map(backdropToCome),
    wheel,
    signposts,
    fight,
  ],
};

export default home;
