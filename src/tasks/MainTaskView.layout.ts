import {
  call,
  edges,
  goButton,
  itemSlot,
  part,
  progressBar,
  screen,
  shining,
  sign,
  sliced,
  text,
  track,
} from '../../resources/kit';

const WIDTH = 960;
const HEIGHT = 156;
const HALF = WIDTH / 2;

export default part(
  screen('MainTaskView', {
    blocks: false,
    children: [
      {
        name: 'back',
        // The banner lies below the signposts, with room to move down to the tabs.
        components: edges({ bottom: 385 }),
        children: [
          sliced('panel', {
            name: 'root',
            ...{ width: WIDTH, height: HEIGHT },
            components: { Button: { feedback: 'scale', clicks: [call('press')] } },
            children: [
              // The sign lies beside the hero's feet.
              sign('good', 'TID_TASK_BOARD', { x: -200, y: HEIGHT / 2 + 6 }),
              text('TID_REWARDED', { kind: 'hint', size: 30, x: 64 - HALF, y: 6 }),
              itemSlot({ name: 'reward', width: 88, x: 156 - HALF, y: 8 }),
              text('', {
                name: 'words',
                ...{ kind: 'heading', size: 36, align: 'left' },
                ...{ x: 212 - HALF, y: 27, width: 494, height: 48 },
              }),
              text('', {
                name: 'progress',
                kind: 'heading',
                size: 34,
                align: 'left',
                x: 530 - HALF,
                y: -19,
                width: 178,
                height: 48,
              }),
              progressBar({ name: 'p', width: 304, height: 34, x: 212 + 152 - HALF, y: -19, tone: 'green' }),
              ...goButton(HALF - 138),
            ],
          }),
        ],
      },
    ],
  }),
  {
    components: {
      Animation: {
        clips: {
          taskopen: {
            seconds: 0.35,
            tracks: [
              { node: 'back.root', ...track('x', [0, -1200, 'out'], [0.35, 0]) },
              { node: 'back.root', ...track('opacity', [0, 0], [0.2, 255]) },
              // Removes the glow of the last task.
              { node: 'back.root.go', ...track('scale', [0, 1]) },
              { node: 'back.root.shine', ...track('opacity', [0, 0]) },
            ],
          },
          ...shining('back.root.'),
          taskclose: {
            seconds: 0.25,
            tracks: [{ node: 'back.root', ...track('x', [0, 0, 'in'], [0.25, 1200]) }],
          },
        },
      },
    },
  },
);
