import { edges, iconButton, part, picture, richText, SIZE, sliced, track, ui } from '../../../resources/kit';
import { backdrop } from '../../../resources/kit/backdrop';
import type { NodeData } from '../../engine';
import netError from '../popups/NetErrorView.layout';
import toast from '../popups/ToastView.layout';
import { ZIndex } from '../views/ZIndex';

const WHOLE = { ...SIZE.screen, components: edges({ left: 0, right: 0, top: 0, bottom: 0 }) };

/** The busy sign: three balls hop one after the other. */
const balls = ['ball-orange', 'ball-green', 'ball-blue'];
const GROUND = -18;
const hop = balls.map((ball, index) => {
  const start = 0.1 + index * 0.12;
  const hop = track('y', [start, GROUND, 'out'], [start + 0.2, GROUND + 36, 'in'], [start + 0.4, GROUND]);
  return { node: `sign.${ball}`, ...hop };
});

/** The sign shows late, so that a quick request shows none. */
const appear = {
  seconds: 0.5,
  tracks: [{ node: 'sign', ...track('opacity', [0, 0], [0.35, 0], [0.5, 255]) }],
} as const;

const busy: NodeData = {
  ...WHOLE,
  name: 'NetPromptView',
  active: false,
  z: 20,
  components: {
    ...WHOLE.components,
    BlockInput: {},
    NetPromptView: {},
    Animation: { clips: { appear, hop: { seconds: 0.9, loop: true, tracks: hop } } },
  },
  children: [
    sliced('dark', {
      name: 'sign',
      width: 260,
      height: 140,
      children: balls.map((ball, index) => picture(ui(ball), { name: ball, x: (index - 1) * 60 })),
    }),
  ],
};

/** The channel's sign springs up before the sky, and both soon give way to the first screen: nobody waits for them. */
const Splash = {
  seconds: 0.8,
  tracks: [
    track('opacity', [0, 255], [0.6, 255], [0.8, 0]),
    { node: 'logo', ...track('scale', [0, 0.5, 'back'], [0.3, 1]) },
  ],
} as const;

const splash: NodeData = {
  ...WHOLE,
  name: 'Splash',
  active: false,
  z: 1001,
  components: { ...WHOLE.components, BlockInput: {}, Animation: { clips: { Splash } } },
  children: [backdrop('texture/sky_1'), { name: 'logo', components: { Sprite: { ownSize: true } } }],
};

/** The server's announcements run through it. */
const marquee: NodeData = sliced('dark', {
  name: 'MarqueeNode',
  ...{ width: 500, height: 70, active: false, z: 999 },
  components: { Align: { centerX: 0, toWindow: true } },
  children: [
    {
      name: 'cut',
      ...{ width: 440, height: 70 },
      components: { Mask: { shape: 'box' } },
      children: [part(richText('', { name: 'richText', width: 0 }), { color: 0xffffff })],
    },
  ],
});

/** Leads to the other players on hosts that have a club for them. Its place is free on the most used screens. */
const club = iconButton('texture/ui#tent', {
  name: 'GameClub',
  words: 'TID_GAME_CLUB',
  width: 100,
  height: 100,
  components: { Align: { right: 4, centerY: -190, toWindow: true } },
});

/** The frame of all screens: those on "Canvas", and above them what is always there. */
const scene: NodeData = {
  name: 'Scene',
  children: [
    { ...WHOLE, name: 'Canvas', z: ZIndex.Canvas, components: { ...WHOLE.components, Main: {} } },
    {
      ...WHOLE,
      name: 'PreloadView',
      z: ZIndex.Preload,
      children: [marquee, netError, busy, club, splash, toast],
    },
  ],
};

export default scene;
