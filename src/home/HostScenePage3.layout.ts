import { iconButton, part, redDot, track } from '../../resources/kit';
import type { NodeData } from '../engine';
import { placeOnWheel } from './page.parts';

const SECONDS = 0.3;
/** The places of the buttons around the smith. They keep clear of the buttons at the left edge of the screen. */
const PLACES = { EquView: [24, 400], ForgeView: [240, 400] } as const;

/** The clip that moves the buttons out of the smith or back. Their red dots show while they are out. */
const spring = (opening: boolean) => ({
  seconds: SECONDS,
  tracks: [...buttons(opening), { node: 'red', ...track('opacity', [0, 0, 'step'], [SECONDS, opening ? 255 : 0]) }],
});
const buttons = (opening: boolean) =>
  Object.entries(PLACES).flatMap(([node, [x, y]]) => {
    const move = (property: 'x' | 'y' | 'scale', shut: number, open: number) => {
      const [from, to] = opening ? [shut, open] : [open, shut];
      return { node, ...track(property, [0, from, opening ? 'back' : 'in'], [SECONDS, to]) };
    };
    return [move('x', 0, x), move('y', 150, y), move('scale', 0, 1)];
  });

const dot = (own: NodeData = {}) => redDot({ width: 170, height: 170 }, { name: 'red', active: false, ...own });

const button = (name: keyof typeof PLACES, source: string, words: string): NodeData => ({
  // The wheel passes taps on, since it can tell them from drags.
  ...part(iconButton(source, { name, words, width: 170, height: 170, scale: 0, y: 150 }), { children: [dot()] }),
});

export default placeOnWheel({
  far: 'texture/far_smithy',
  road: 'texture/road_2',
  building: 'tiejiangpu',
  things: [
    ['lamp', 410, 20, 1.3],
    ['barrel', 360, 110, 1.3],
  ],
  npc: {
    name: 'shizhuang',
    label: 'TID_BLACKSMITH',
    children: [
      {
        name: 'ActionNode',
        x: -300,
        y: -90,
        z: 1,
        components: {
          ActionRing: {},
          Animation: { clips: { open: spring(true), close: spring(false) } },
        },
        children: [
          button('EquView', 'texture/icon#lock_10', 'TID_INTENSIFY'),
          button('ForgeView', 'texture/icon#lock_9', 'TID_FORGGE'),
          dot({ x: 60, y: 282, opacity: 0 }),
        ],
      },
    ],
  },
});
