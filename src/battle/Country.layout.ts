import { SIZE } from '../../resources/kit';
import type { NodeData } from '../engine';
import { country } from './country.parts';

/** The land behind duels that are fought away from the arena. */
const layout: NodeData = {
  name: 'Country',
  ...SIZE.screen,
  components: { Landscape: { clear: true } },
  children: [country],
};

export default layout;
