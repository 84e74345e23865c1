import { COLOR, sliced, text, track } from '../../../resources/kit';
import type { NodeData } from '../../engine';

/** Springs in, stays long enough to be read, and rises away. */
const Toast = {
  seconds: 2.2,
  tracks: [
    { node: 'top', ...track('opacity', [0, 0], [0.12, 255], [1.8, 255], [2.2, 0]) },
    { node: 'top', ...track('scale', [0, 0.7, 'back'], [0.25, 1]) },
    { node: 'top', ...track('y', [0, 0], [1.8, 0, 'in'], [2.2, 80]) },
  ],
} as const;

const words = text('', { name: 'text', kind: 'heading', size: 40, color: COLOR.white });

const toast: NodeData = {
  name: 'ToastView',
  active: false,
  z: 10_000,
  components: { ToastView: {}, Animation: { clips: { Toast } } },
  children: [{ name: 'top', children: [sliced('message', { name: '1', width: 600, height: 110, children: [words] })] }],
};

export default toast;
