import { SIZE } from '../../resources/kit';
import type { NodeData } from '../engine';
import { country } from './country.parts';
import { petStands } from './petStands.parts';

const GROUND = -400;

const stage: NodeData = {
  name: 'StageScene',
  ...SIZE.screen,
  components: { Align: { centerX: 0, centerY: 0, toWindow: true }, Landscape: { clear: true } },
  children: [country, { name: 'p1', x: -240, y: GROUND }, { name: 'p2', x: 236, y: GROUND }, ...petStands(430, GROUND)],
};

export default stage;
