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
const HEIGHT = 162;
const HALF = WIDTH / 2;

export default part(
  screen('MainTaskView', {
    blocks: false,
    children: [
      {
        name: 'back',
        // Below the signposts, with room to move down to the tabs.
        components: edges({ bottom: 371 }),
        children: [
          sliced('panel', {
            name: 'root',
            ...{ width: WIDTH, height: HEIGHT },
            components: { Button: { feedback: 'scale', clicks: [call('press')] } },
            children: [
              sign('good', 'TID_TASK_BOARD', { y: HEIGHT / 2 - 2 }),
              text('TID_REWARDED', { kind: 'hint', size: 26, x: 84 - HALF, y: 50 }),
              itemSlot({ name: 'reward', width: 82, x: 80 - HALF, y: -9 }),
              text('', {
                name: 'words',
                ...{ kind: 'heading', size: 36, align: 'left' },
                ...{ x: 170 - HALF, y: 26, width: 340, height: 48 },
              }),
              text('', {
                name: 'progress',
                kind: 'heading',
                size: 36,
                align: 'right',
                x: HALF - 256,
                y: 26,
                width: 190,
                height: 48,
              }),
              progressBar({ name: 'p', width: 536, height: 34, x: 170 + 268 - HALF, y: -28, tone: 'green' }),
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
              // The glow was for the task before.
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
