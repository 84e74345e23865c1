import {
  avatar,
  COLOR,
  call,
  cost,
  edges,
  picture,
  progressBar,
  resourcePill,
  row,
  screen,
  sliced,
  text,
  track,
} from '../../resources/kit';
import type { Clip, NodeData } from '../engine';
import { HomeToggleType } from './HomeToggleType';

const TAB = 230;
const BAR = 200;

/** The chosen tab rises out of the bar. */
const rise = (up: boolean): Clip => ({
  seconds: 0.16,
  tracks: [{ node: 'on', ...track('active', [0, up]) }, track('y', [0, up ? 0 : 24, 'back'], [0.16, up ? 24 : 0])],
});

const tab = (name: string, toggleType: HomeToggleType, icon: string, words: string): NodeData => ({
  name,
  width: TAB,
  height: BAR,
  components: {
    HomeViewToggle: { toggleType },
    Animation: { clips: { ToggleChecked: rise(true), ToggleUnchecked: rise(false) } as never },
  },
  children: [
    sliced('nav', { name: 'off', width: TAB - 16, height: 176 }),
    sliced('nav-on', { name: 'on', width: TAB - 4, height: 196, active: false }),
    picture(icon, { name: 'icon', width: 112, height: 112, y: 22 }),
    text(words, { name: 'text', kind: 'number', size: 36, y: -56 }),
  ],
});

const menu: NodeData = {
  name: 'menu',
  components: edges({ bottom: 0 }),
  children: [
    sliced('wood', { name: 'bg', width: 1500, height: BAR + 60, y: BAR / 2 - 20 }),
    {
      name: 'float',
      y: BAR / 2,
      children: [
        {
          name: 'group',
          children: row(
            [
              tab('scroll', HomeToggleType.Scroll, 'texture/ui#map', 'TID_HOMEVIEW_SCROLL'),
              tab('square', HomeToggleType.Square, 'texture/ui#home', 'TID_HOMEVIEW_SQUARE'),
            ],
            { gap: 40 },
          ),
        },
      ],
    },
  ],
};

/** Rises, and fades away. */
const float = (
  name: string,
  { x, y, color = COLOR.gold }: { x: number; y: number; color?: number },
  children: readonly NodeData[] = [],
): NodeData => ({
  name,
  x,
  active: false,
  components: {
    Animation: {
      clips: {
        StageReward: {
          seconds: 1.4,
          tracks: [track('y', [0, y, 'out'], [1.4, y + 36]), track('opacity', [0, 255], [0.9, 255], [1.4, 0])],
        },
      },
    },
  },
  children: [text('', { name: 'label', kind: 'number', size: 36, color }), ...children],
});

/** Who the player is, and what the player has. */
const info: NodeData = {
  name: 'info',
  width: 1080,
  height: 220,
  components: { Align: { top: 0, centerX: 0, toWindow: true } },
  children: [
    avatar({ name: 'head', x: -436, y: -4, click: call('openSettings') }),
    text('', { name: 'name', kind: 'number', align: 'left', x: -344, y: 44 }),
    sliced('button-red', {
      name: 'level',
      x: -286,
      y: -12,
      width: 116,
      height: 50,
      children: [text('', { name: 'text', kind: 'small', size: 28, y: 3 })],
    }),
    progressBar({ name: 'exp', x: -112, y: -12, width: 210, height: 40, tone: 'gold', words: '' }),
    cost('texture/ui#swords', '0', { name: 'power', x: -258, y: -70, size: 36 }),
    resourcePill('064', { name: 'gold', x: 150, y: 44 }),
    resourcePill('062', { name: 'gem', x: 405, y: 44 }),
    resourcePill('063', { name: 'vit', x: 360, y: -48, width: 330, active: false }),
    float('animGold', { x: 150, y: -44 }),
    // With its own picture and colour, or it would read like more combat power.
    float('animExp', { x: 46, y: -96, color: 0x9be4ff }, [picture('136', { width: 52, height: 52, x: -66 })]),
    float('animVit', { x: 360, y: -142 }),
    float('onLineReward', { x: 20, y: -400 }, [
      { name: 'goods', width: 84, height: 84, x: -84, components: { Sprite: {} } },
    ]),
  ],
};

const floating = (name: string) => ({ $node: `info.${name}` });

export default screen('HomeView', {
  blocks: false,
  components: {
    Purse: {},
    IncomeFloats: {
      animGold: floating('animGold'),
      animExp: floating('animExp'),
      animVit: floating('animVit'),
      onLineReward: floating('onLineReward'),
    },
  },
  children: [
    {
      name: 'back',
      width: 1080,
      height: 1920,
      components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
      children: [menu],
    },
    info,
  ],
});
