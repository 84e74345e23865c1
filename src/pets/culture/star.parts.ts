/*
 * Lays out the star page: the pet's stars inside a ring of eight steps, with the cost and the
 * button to the right. StarPage lights the steps in the order of the ring's children, so STEPS
 * decides both where a step stands and when it is taken. The light for a new star is one hidden
 * node with two clips, which StarPage plays one after the other.
 */
import { COLOR, call, halo, type NodeData, picture, sliced, text, track, ui } from '../../../resources/kit';
import { starRow } from '../pet.parts';
import { costCell, PAGE, raisePet } from './page.parts';

const RING = { x: -158, y: 12 };
const STEP = 96;

/**
 * Ends at the scale it starts with, so the loop has no jump.
 */
const pulse = {
  seconds: 1,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.5, 1.1, 'inOut'], [1, 1])],
};

/** In the order in which a star's steps raise them: the place of each among the eight values, its picture and its name. */
const STEPS = [
  [8, 14, '暴击值'],
  [7, 15, '闪避值'],
  [4, 12, '远程攻击'],
  [5, 13, '格挡防御'],
  [6, 17, '格挡值'],
  [3, 16, '远程值'],
  [2, 11, '近战攻击'],
  [1, 10, '生命值'],
] as const;

/**
 * The name is the step's place among the values, not its turn. The first child is called 8, so it
 * is taken first and shows the eighth gain.
 */
const step = ([place, property, words]: (typeof STEPS)[number], index: number): NodeData => {
  // Starts at the top and goes clockwise: index 0 stands at (0, 254), index 2 at (232, 0).
  const angle = (index / STEPS.length) * 2 * Math.PI;
  const size = { width: STEP, height: STEP };
  return {
    name: String(place),
    ...{ x: 232 * Math.sin(angle), y: 254 * Math.cos(angle) },
    children: [
      sliced('ball-gray', { name: 'done', ...size }),
      sliced('ball-orange', { name: 'now', ...size }),
      sliced('ring-on', {
        name: 'select',
        ...{ width: STEP + 16, height: STEP + 16, active: false },
        components: { Animation: { first: 'pulse', clips: { pulse } } },
      }),
      picture(`property_${property}`, { width: 58, height: 58, y: 3 }),
      text(words, { kind: 'hint', size: 30, color: COLOR.ink, y: -68 }),
      text('', { name: 'name', kind: 'heading', size: 30, color: COLOR.good, y: -98 }),
    ],
  };
};

/**
 * Switches the node on but not off: it has to stay visible for BOOM, which takes over at the same
 * scale of 2.6. StarPage hides it when that clip ends.
 */
const GATHER = {
  seconds: 0.5,
  tracks: [
    track('active', [0, true]),
    track('opacity', [0, 255]),
    track('scale', [0, 0.2, 'out'], [0.5, 2.6]),
    track('rotation', [0, 0, 'in'], [0.5, 360]),
  ],
};
/**
 * The light is smallest at 0.25, the moment for which LANDS in StarPage schedules the new star to
 * shine. The two times have to change together.
 */
const BOOM = {
  seconds: 0.5,
  tracks: [
    track('scale', [0, 2.6, 'in'], [0.25, 0.9, 'out'], [0.5, 2]),
    track('opacity', [0, 255], [0.25, 255], [0.5, 0]),
  ],
};

/** Star by star: eight steps raise one value each, the ninth leads to the next star. */
export const starPage: NodeData = {
  name: 'o1',
  ...PAGE,
  components: { StarPage: {} },
  children: [
    halo({ ...RING, width: 460, height: 460 }),
    starRow(58, { ...RING, anchor: [0.5, 0.5] }),
    { name: 'upDone', ...RING, y: RING.y + 26, children: STEPS.map(step) },
    {
      name: 'upgradeSpine',
      ...{ ...RING, active: false },
      components: { Animation: { clips: { huiJu: GATHER, boomStar: BOOM } } },
      children: [picture(ui('rays'), { width: 220, height: 220 }), picture(ui('star'), { width: 60, height: 60 })],
    },
    { name: 'props', x: 316, y: 150, children: [costCell()] },
    text('', { name: 'castle', kind: 'hint', size: 30, color: COLOR.bad, x: 316, y: -50, width: 225 }),
    raisePet('TID_PET_STAR', call('raise'), { width: 270, x: 316, y: -190 }),
  ],
};
