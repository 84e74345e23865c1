import { backdrop, edges, SIZE } from '../../resources/kit';
import type { NodeData } from '../engine';
import { farLand, foreground, road } from '../stage/landscape.parts';
import { petStands } from './petStands.parts';

/** How much of the ground lies beyond the window, for when it shakes. */
const MARGIN = -30;
const GROUND = -400;

/** The road's land, seen from nearer. */
const NEARER = 1.45;

const land: NodeData = {
  name: 'land',
  scale: NEARER,
  children: [...farLand(0), road(0), foreground({ components: { Align: { bottom: MARGIN, toWindow: true } } })],
};

const stage: NodeData = {
  name: 'StageScene',
  ...SIZE.screen,
  components: { Align: { centerX: 0, centerY: 0, toWindow: true }, Landscape: {} },
  children: [
    backdrop('texture/pve_bg1', {
      name: 'bg',
      components: { ...edges({ left: MARGIN, right: MARGIN, top: MARGIN, bottom: MARGIN }) },
      children: [land],
    }),
    { name: 'p1', x: -240, y: GROUND },
    { name: 'p2', x: 236, y: GROUND },
    ...petStands(430, GROUND),
  ],
};

export default stage;
