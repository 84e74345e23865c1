import { button, dim, edges, type NodeData, panel, progressBar, SIZE, screen, text, track } from '../../resources/kit';
import login from '../account/LoginView.layout';

/** The same land as on the login screen, which follows. */
const land = (login.children ?? []).filter(({ name = '' }) => !['above', 'below'].includes(name));

const progress: NodeData = {
  name: 'below',
  width: SIZE.screen.width,
  height: 0,
  anchor: [0.5, 0],
  components: edges({ bottom: 0 }),
  children: [
    text('TID_CHECK_UPDATE', { name: 'message', kind: 'number', y: 446, active: false }),
    progressBar({ name: 'bar', width: 720, height: 48, y: 380, progress: 0, tone: 'gold', active: false }),
  ],
};

const WindowActionOpen = {
  seconds: 0.28,
  tracks: [
    { ...track('scale', [0, 0.7, 'back'], [0.28, 1]), node: 'bg' },
    { ...track('opacity', [0, 0], [0.28, 255]), node: 'text' },
    { ...track('opacity', [0, 0], [0.28, 255]), node: 'layout' },
  ],
};

const choice = (name: string, own: Parameters<typeof button>[1]) => button('TID_CANCEL', { name, width: 320, ...own });

const alert: NodeData = {
  name: 'alert',
  active: false,
  components: { Animation: { clips: { WindowActionOpen } } },
  children: [
    dim(),
    panel({ name: 'bg', width: 880, height: 580, title: 'TID_ALERT' }),
    text('', { name: 'text', kind: 'heading', size: 40, y: 70, width: 740, height: 220 }),
    {
      name: 'layout',
      height: 128,
      y: -160,
      components: { Layout: { direction: 'horizontal', spacingX: 60, fits: true } },
      children: [choice('button2', { means: 'no' }), choice('button1', {})],
    },
  ],
};

const scene: NodeData = {
  name: 'Loading',
  children: [
    screen('Loading', {
      name: 'Canvas',
      children: [...land, progress, alert],
    }),
  ],
};

export default scene;
