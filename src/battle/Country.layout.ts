import { SIZE } from '../../resources/kit';
import type { NodeData } from '../engine';
import { country } from './country.parts';

/** The land behind all duels that do not take place in the arena. */
const layout: NodeData = {
  name: 'Country',
  ...SIZE.screen,
  components: { Landscape: { clear: true } },
  children: [country],
};

export default layout;
