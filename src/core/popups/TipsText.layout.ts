import { text } from '../../../resources/kit';
import type { NodeData } from '../../engine';

const tips: NodeData = {
  name: 'TipsText',
  components: { TipsText: {} },
  children: [text('', { name: 'content', kind: 'number' })],
};

export default tips;
