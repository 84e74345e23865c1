import {
  button,
  call,
  card,
  list,
  panel,
  part,
  progressBar,
  screen,
  slider,
  text,
  toggleSwitch,
} from '../../resources/kit';
import type { NodeData } from '../../src/engine/prefab';
import type {} from './DemoView';

const row = (index: number): NodeData =>
  card({
    name: `row${index}`,
    width: 420,
    height: 120,
    children: [
      text(`第 ${index} 行`, { name: 'text', x: -60 }),
      button('领取', {
        name: 'take',
        x: 110,
        width: 150,
        size: 'small',
        click: call('take', index),
      }),
    ],
  });

const editBox = (own: NodeData) =>
  part(
    card({
      look: 'inset',
      width: 420,
      height: 90,
      children: [
        {
          name: 'box',
          width: 380,
          height: 70,
          color: 0x4a3426,
          components: {
            EditBox: { placeholder: '输入名字', maxLength: 8, ends: [call('named')] },
          },
        },
      ],
    }),
    own,
  );

const hop = {
  seconds: 1,
  loop: true,
  tracks: [
    {
      property: 'y',
      keys: [
        [0, 0, 'out'],
        [0.5, 60, 'in'],
        [1, 0],
      ],
    },
    {
      property: 'rotation',
      keys: [
        [0, 0],
        [1, 360],
      ],
    },
  ],
} as const;

const masked = (name: string, x: number, shape: 'ellipse' | { $frame: string }): NodeData => ({
  name,
  x,
  y: -130,
  width: 130,
  height: 130,
  components: { Mask: { shape } },
  children: [{ width: 260, height: 260, components: { Sprite: { frame: { $frame: 'texture/sky_1' } } } }],
});

const field = (name: string, x: number, y: number, width: number, height: number, children: NodeData[]): NodeData =>
  card({ name, x, y, width, height, children });

/** One of everything that the engine can show. */
export const demo: NodeData = screen('DemoView', {
  background: 'texture/sky_1',
  children: [
    panel({
      name: 'panel',
      width: 1000,
      height: 1700,
      title: '部件',
      children: [
        list({
          name: 'list',
          x: -240,
          y: 300,
          width: 440,
          height: 880,
          children: Array.from({ length: 30 }, (_, i) => row(i + 1)),
        }),
        editBox({ name: 'edit', x: 240, y: 690 }),
        text('你好！', { name: 'hello', x: 240, y: 600, width: 420, height: 56 }),
        toggleSwitch({ name: 'toggle', x: 110, y: 500, check: call('sound') }),
        text('音效', { name: 'state', x: 320, y: 500 }),
        slider({
          name: 'slider',
          x: 240,
          y: 400,
          width: 400,
          progress: 0.3,
          slide: call('slide'),
        }),
        progressBar({ name: 'bar', x: 240, y: 310, width: 400, words: '30%', tone: 'gold', progress: 0.3 }),
        {
          name: 'rich',
          x: 240,
          y: 160,
          color: 0x4a3426,
          components: {
            RichText: {
              text: '打败<color=#d8402f>史莱姆</color>，得到<size=56><color=#d97a12>100</color></size>金币和<b>新装备</b>。<br/>再来<i>一次</i>？',
              fontSize: 36,
              maxWidth: 420,
            },
          },
        },
        field('clip', 240, -60, 420, 200, [
          {
            name: 'star',
            width: 80,
            height: 80,
            components: {
              Sprite: { frame: { $frame: 'texture/ui#star' } },
              Animation: { clips: { hop }, first: 'hop' },
            },
          },
        ]),
        field('figure', 0, -480, 920, 520, [
          {
            name: 'hero',
            y: -220,
            scale: 0.55,
            components: { Skeleton: { source: { $skeleton: 'spines/men' }, defaultAnimation: 'idle' } },
          },
          {
            name: 'pie',
            x: 330,
            y: 140,
            width: 120,
            height: 120,
            components: {
              Sprite: { frame: { $frame: 'texture/ui#star' }, mode: 'filled', fillFrom: 'clock', fill: 0.7 },
            },
          },
          {
            name: 'number',
            x: -300,
            y: 180,
            components: { Label: { text: '+12345', font: { $font: 'font/n1' }, fontSize: 70 } },
          },
          button('不可用', { name: 'off', x: -300, y: 40, width: 220, means: 'buy' }),
          {
            name: 'sparks',
            x: 330,
            y: -60,
            width: 120,
            components: {
              Particles: {
                frame: { $frame: 'texture/ui#star' },
                gravity: 300,
                direction: [60, 120],
                speed: [200, 320],
              },
            },
          },
          masked('round', -390, 'ellipse'),
          masked('cut', -240, { $frame: 'texture/ui#star' }),
        ]),
      ],
    }),
  ],
});
