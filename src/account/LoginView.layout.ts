import {
  button,
  call,
  edges,
  iconButton,
  land,
  type NodeData,
  picture,
  screen,
  sliced,
  text,
  track,
} from '../../resources/kit';
import { cloud } from './cloud.parts';
import { lamps } from './zone.parts';

const heroes: NodeData = {
  name: 'figure',
  y: -370,
  scale: 0.64,
  components: { Skeleton: { source: { $skeleton: 'spines/denglu' }, defaultAnimation: 'logIn_cycle' } },
};

/** Springs up and then floats. */
const name = {
  first: 'arrive',
  clips: {
    arrive: {
      seconds: 0.7,
      calls: [[0.7, 'play', 'float']],
      tracks: [track('scale', [0, 0.5, 'back'], [0.6, 0.96])],
    },
    float: {
      seconds: 5,
      loop: true,
      tracks: [track('y', [0, 650, 'inOut'], [2.5, 664, 'inOut'], [5, 650])],
    },
  },
} as const;

const breathe = {
  seconds: 2.4,
  loop: true,
  tracks: [track('scale', [0, 1.2, 'inOut'], [1.2, 1.27, 'inOut'], [2.4, 1.2])],
} as const;

const zone = sliced('pill', {
  name: 'part',
  width: 640,
  height: 92,
  y: 470,
  components: { Button: { feedback: 'scale', clicks: [call('onPartClick')] } },
  children: [
    lamps('light', { x: -270, scale: 1.2 }),
    text('', { name: 'state', kind: 'small', x: -200 }),
    text('', { name: 'name', kind: 'number', size: 36, x: -20, width: 250, height: 48 }),
    text('TID_SERVICE_5', { name: 'select', kind: 'small', color: 0xffe27a, x: 210 }),
  ],
});

const line = (words: string, own: NodeData) => text(words, { kind: 'small', size: 30, width: 912, height: 38, ...own });

/** The legal notices. The last two lines come from the settings of the build. */
const legal = sliced('pill', {
  name: 'legal',
  ...{ width: 980, height: 176, anchor: [0.5, 0], y: 20 },
  components: { Layout: { direction: 'vertical', padding: 14, fits: true } },
  children: [
    line('TID_HEALTH_ADVICE', { height: 76 }),
    line('', { name: 'rights', active: false }),
    line('', { name: 'approvals', active: false }),
  ],
});

/** Stands on the lower edge of the window. */
const below: NodeData = {
  name: 'below',
  width: 1080,
  height: 0,
  anchor: [0.5, 0],
  components: edges({ bottom: 0 }),
  children: [
    zone,
    button('TID_LOGIN', {
      name: 'login',
      width: 420,
      y: 320,
      components: { Animation: { first: 'breathe', clips: { breathe } } },
      click: call('onLoginClick'),
    }),
    legal,
  ],
};

const above: NodeData = {
  name: 'above',
  width: 1080,
  height: 0,
  anchor: [0.5, 1],
  components: edges({ top: 0 }),
  children: [
    iconButton('texture/ui#info', {
      name: 'server',
      words: '客服',
      x: 450,
      y: -100,
      click: call('onServerClick'),
    }),
    text('', { name: 'version', kind: 'small', align: 'left', x: -510, y: -40 }),
  ],
};

export default screen('LoginView', {
  children: [
    land('texture/journey'),
    cloud('texture/cloud_1', 800, 1.5, 90, -330),
    cloud('texture/cloud_2', 560, 1.2, 70, 420),
    cloud('texture/cloud_1', 330, 0.8, 120, -480),
    picture('texture/title', { name: 'title', y: 650, scale: 0.96, components: { Animation: name } }),
    heroes,
    below,
    above,
  ],
});
