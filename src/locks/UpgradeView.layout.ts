import {
  burst,
  button,
  call,
  card,
  edges,
  INSIDE,
  list,
  part,
  picture,
  popup,
  rays,
  row,
  SIZE,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';
import type { NodeData } from '../engine';

const WIDTH = INSIDE.small;
const LINE = { width: WIDTH, height: 150 };

/** The old and the new value, with an arrow between them. */
const change = (name: string, words: string, before: string, after: string): NodeData =>
  part({
    name,
    height: 100,
    children: [
      sliced('inset', { width: WIDTH, height: 100 }),
      text(words, { kind: 'heading', align: 'left', x: -370 }),
      ...row(
        [
          text('', { name: before, kind: 'number', size: 44, width: 190, height: 60 }),
          picture(ui('arrow'), { width: 52, height: 52 }),
          text('', { name: after, kind: 'number', size: 52, width: 210, height: 68, color: 0xffe27a }),
        ],
        { x: 150, gap: 10 },
      ),
    ],
  });

const side = { x: 300, y: 14 };
const line = card({
  name: 'template',
  ...LINE,
  active: false,
  children: [
    { name: 'icon', width: 104, height: 104, x: -330, components: { Sprite: {} } },
    text('', { name: 'name', kind: 'heading', align: 'left', x: -250, y: 28 }),
    text('', { name: 'details', kind: 'hint', align: 'left', x: -250, y: -30 }),
    picture(ui('unlocked'), { name: 'unlock', width: 72, height: 72, ...side }),
    picture(ui('lock'), { name: 'lock', width: 72, height: 72, ...side }),
    text('TID_CHAR_UPGRADE_5', { name: 'labelUnlock', kind: 'hint', x: side.x, y: -46 }),
    text('', { name: 'labelLock', kind: 'hint', x: side.x, y: -46 }),
  ],
});

/** The lock that shakes and disappears when a feature opens. */
const unlocking = picture(ui('lock'), {
  name: 'unlocking',
  width: 84,
  height: 84,
  active: false,
  components: {
    Animation: {
      clips: {
        lock: {
          seconds: 2,
          tracks: [
            track(
              'rotation',
              [0, 0],
              ...[0.6, 0.8, 1, 1.2, 1.4].map((time, i) => [time, i % 2 ? -16 : 16] as const),
              [1.6, 0],
            ),
            track('scale', [0, 0, 'back'], [0.3, 1], [1.6, 1, 'in'], [2, 1.6]),
            track('opacity', [0, 255], [1.6, 255], [2, 0]),
          ],
        },
      },
    },
  },
});

/** The hero's height. The hero stands on the upper edge of the panel, and the banner hides the shadow. */
const HERO = 380;
const behind = (node: NodeData, above: number): NodeData =>
  part(node, { z: -1, components: { Align: { top: -above - (node.height ?? 0) / 2 } } });

export default popup('UpgradeView', {
  size: 'small',
  y: -HERO / 2,
  title: 'TID_UPGRADE_TITLE',
  about: 'hero',
  close: call('close'),
  components: { BlockInput: {} },
  behind: [
    {
      name: 'beside',
      ...SIZE.screen,
      components: {
        ...edges({ left: 0, right: 0, top: 0, bottom: 0 }),
        Button: { feedback: 'none', clicks: [call('close')] },
      },
    },
  ],
  gap: 14,
  parts: [
    change('level', 'TID_CHAR_UPGRADE_2', 'level1', 'level2'),
    change('vitality', 'TID_CHAR_UPGRADE_3', 'vitality1', 'vitality2'),
    list({ name: 'features', width: WIDTH, height: 0, grows: { free: HERO }, components: { ListView: {} } }),
    { height: 4 },
    button('TID_SURE', { name: 'ok', width: 420, click: call('close') }),
  ],
  children: [
    behind(rays(), 215),
    behind(burst({ width: 1000 }), 215),
    behind({ name: 'heroNode' }, 45),
    line,
    unlocking,
  ],
});
