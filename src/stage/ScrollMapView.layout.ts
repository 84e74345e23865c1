import {
  button,
  call,
  edges,
  iconButton,
  picture,
  progressBar,
  redDot,
  resourcePill,
  row,
  screen,
  sliced,
  text,
  ui,
} from '../../resources/kit';
import type { NodeData } from '../engine';
import { air, farLand, foreground, heaven, road } from './landscape.parts';

/** The heights of the horizon and of the road above the lower edge of the window. */
const HORIZON = 1130;
const WALK = 840;
/** The widest window. */
const WIDTH = 1440;

const skeleton = (source: string, animation: string) => ({
  Skeleton: { source: { $skeleton: `spines/${source}` }, defaultAnimation: animation },
});

const drop = (name: string, source: string) => picture(source, { name, width: 72, height: 72, active: false });

/** The land and the figures. The scene stands on the lower edge, so that a tall phone shows more sky. */
const scene: NodeData = {
  name: 'scene',
  components: { ...edges({ bottom: 0 }), Landscape: {} },
  children: [
    // Only the sky of this picture is seen; it reaches up to the top of the tallest phones.
    picture('texture/pve_bg1', { name: 'bg', width: 1458, height: 2592, y: 20, anchor: [0.5, 0] }),
    ...heaven(HORIZON, { x: -60, y: 250 }),
    ...farLand(HORIZON),
    {
      name: 'castle',
      x: 250,
      y: HORIZON - 50,
      scale: 0.8,
      children: [
        { name: 'figure', components: { Skeleton: {} } },
        { name: 'fires' },
        { name: 'site', active: false, components: skeleton('feixu', '') },
      ],
    },
    road(HORIZON),
    air(HORIZON, { z: 8 }),
    // The home screen's buttons stand at the left.
    { name: 'hero', x: -130, y: WALK, z: 10, scale: 1.5 },
    { name: 'flyPetAt', x: -300, y: WALK + 250, z: 9, scale: 1.1 },
    { name: 'roundPetAt', x: -330, y: WALK - 24, z: 11, scale: 1.1 },
    { name: 'monster', x: 290, y: WALK, z: 10, scale: 1.2 },
    { name: 'cart', x: -110, y: WALK - 215, z: 12, scale: 1, components: skeleton('cart', 'idle_close') },
    { name: 'drops', x: 250, y: WALK - 20, z: 13, width: 620, height: 420, anchor: [0.5, 0] },
    { name: 'chest', x: -220, y: WALK - 90 },
    foreground({ y: HORIZON - 460, z: 14 }),
    progressBar({ name: 'blood', width: 420, height: 46, tone: 'red', progress: 1, active: false }),
    drop('dropVit', '063'),
    drop('dropGold', '064'),
    drop('dropExp', '136'),
  ],
};

const rate = (name: string, icon: string) => resourcePill(icon, { name, width: 284 });

/** The name of the stage, and its income. */
const news: NodeData = {
  name: 'top',
  components: edges({ top: 290 }),
  children: [
    sliced('banner-green', { width: 530, height: 120 }),
    text('', { name: 'stageName', kind: 'title', size: 42, y: 4, width: 400, height: 60 }),
    ...row(
      [rate('gold', '064'), rate('exp', '136'), rate('vit', '063')],
      // The home screen's buttons stand at the left.
      { x: 76, y: -118, gap: 16 },
    ),
  ],
};

const big = { width: 420, x: 90, y: -22 } as const;

/** The buttons to go on, with room for the tabs below. */
const bottom: NodeData = {
  name: 'bottom',
  components: edges({ bottom: 370 }),
  children: [
    sliced('wood', { name: 'ground', width: WIDTH + 120, height: 520, y: -130 }),
    sliced('panel', { name: 'bg', width: 1040, height: 250 }),
    text('TID_SCROLL_MAP_15', { kind: 'hint', size: 32, align: 'right', x: 82, y: 80 }),
    text('0/5', { name: 'progress', kind: 'heading', size: 38, align: 'left', x: 98, y: 82 }),
    {
      name: 'countdown',
      x: 90,
      y: -16,
      children: [
        sliced('pill', { width: 350, height: 84 }),
        text('TID_SCROLL_MAP_16', { kind: 'small', size: 34, x: -84, y: 2 }),
        text('00:50', { name: 'time', kind: 'number', size: 46, x: 70, y: 2 }),
      ],
    },
    button('TID_SCROLL_MAP_2', {
      name: 'boss',
      ...big,
      icon: 'texture/map#challenge',
      click: call('onBossClick'),
    }),
    button('TID_SCROLL_MAP_4', {
      name: 'next',
      ...big,
      active: false,
      click: call('onNextClick'),
      components: { Button: { refusals: [call('tellEnd')] } },
    }),
    iconButton('texture/ui#map', {
      name: 'map',
      words: 'TID_SCROLL_MAP_3',
      width: 140,
      x: 420,
      y: 6,
      click: call('onMapClick'),
      children: [
        picture(ui('lock'), { name: 'lock', width: 52, height: 52, x: 48, y: 50 }),
        redDot({ width: 140, height: 140 }, { name: 'red', active: false }),
      ],
    }),
    iconButton('texture/item#item2009', {
      name: 'quick',
      words: 'TID_SCROLL_MAP_1',
      width: 140,
      x: -260,
      y: 6,
      click: call('onQuickClick'),
      children: [
        redDot(
          { width: 140, height: 140 },
          { name: 'free', children: [text('2', { name: 'times', kind: 'small', size: 30 })] },
        ),
      ],
    }),
    iconButton('texture/texture3#gifts', {
      name: 'preview',
      words: 'TID_SCROLL_MAP_9',
      width: 140,
      x: -420,
      y: 6,
      click: call('onPreviewClick'),
    }),
  ],
};

export default screen('ScrollMapView', {
  components: {
    RoadCastle: { fire: { $skeleton: 'spines/xiaohuo' } },
    ScrollMapEffect: {},
    RoadFight: {},
  },
  children: [
    {
      name: 'back',
      width: 1080,
      height: 1920,
      components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
      children: [scene, news, bottom],
    },
  ],
});
