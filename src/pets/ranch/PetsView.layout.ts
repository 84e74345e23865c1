import {
  burst,
  button,
  type Call,
  COLOR,
  call,
  edges,
  halo,
  iconButton,
  type NodeData,
  part,
  picture,
  redDot,
  screen,
  sliced,
  text,
  track,
} from '../../../resources/kit';

/** Above the lower edge of the window. */
const NEST = 1076;
const GATE = { x: 345, y: 1130 };
const FIELD = 900;
/** Pets choose their places for a narrower field, which is stretched by this. */
const SPREAD = 1.5;
const BUTTONS = 356;

const skeleton = (source: string, animation = '') => ({
  Skeleton: { source: { $skeleton: `spines/${source}` }, defaultAnimation: animation },
});

/** A cloud that crosses the meadow again and again. */
const cloud = (name: string, y: number, seconds: number, from: number): NodeData =>
  picture(`texture/${name}`, {
    y,
    components: {
      NightTint: {},
      Animation: {
        first: 'sail',
        clips: {
          sail: {
            seconds,
            loop: true,
            tracks: [
              track(
                'x',
                [0, from],
                [(seconds * (900 - from)) / 1800, 900, 'step'],
                [(seconds * (900 - from)) / 1800 + 0.01, -900],
                [seconds, from],
              ),
            ],
          },
        },
      },
    },
  });

/** Where pets are called: a small gate in the meadow, with its name. */
const gate: NodeData = {
  name: 'call',
  ...GATE,
  ...{ width: 290, height: 330, anchor: [0.5, 0] },
  components: { Button: { feedback: 'scale', clicks: [call('onBtnCall')] } },
  children: [
    { scale: 0.43, y: 16, components: skeleton('zhaohuantai', 'choujiang1') },
    sliced('banner-blue', { width: 210, height: 72, y: 6 }),
    text('TID_PET_CALL', { kind: 'small', size: 34, y: 10 }),
    redDot({}, { name: 'red', x: 118, y: 268, active: false }),
  ],
};

const nest: NodeData = {
  name: 'nest',
  y: NEST,
  components: { Nest: {} },
  children: [
    halo({ name: 'glow', width: 620, height: 620, y: 150, active: false }),
    { name: 'background', scale: 0.64, active: false, components: skeleton('fuhuachao') },
    burst({ width: 700, y: 150 }),
    { name: 'newcomer', y: 96 },
  ],
};

const ranch: NodeData = {
  name: 'bg',
  components: edges({ bottom: 0 }),
  children: [
    picture('texture/ranch', { anchor: [0.5, 0], components: { NightTint: {} } }),
    cloud('cloud_1', 1730, 90, -200),
    cloud('cloud_2', 1560, 130, 420),
    gate,
    nest,
    {
      name: 'petsAt',
      ...{ width: 720, height: 1280, y: FIELD, scale: SPREAD },
      children: [{ name: 'heroAt', x: -205, y: -92 }],
    },
  ],
};

const way = (name: string, icon: string, words: string, x: number, click: Call) =>
  iconButton(icon, {
    ...{ name, words, width: 146, x, y: BUTTONS, click },
    children: [redDot({ width: 146, height: 146 }, { name: 'red', active: false })],
  });

const MAIN = { width: 470, x: 270, y: BUTTONS };

const controls: NodeData = {
  name: 'root',
  components: edges({ bottom: 0 }),
  children: [
    way('character', 'texture/icon#hero', 'TID_HERO', -436, call('onCharacterClick')),
    way('culture', 'item3303', 'PET_CULTURE_T', -274, call('onBtnCulture')),
    part(way('furnace', 'texture/texture3#furnace', 'TID_FURNACE', -436, call('onBtnFurnace')), { y: BUTTONS + 172 }),
    way('wisdombooks', 'texture/icon#lock_18', 'TID_PET_WISDOM', -112, call('onBtnIllustrated')),
    button('TID_PET_H', {
      name: 'btnHatch',
      ...{ ...MAIN, icon: 'texture/ui#egg', click: call('onBtnHatch') },
      components: { Button: { refusals: [call('onBtnHatch')] } },
    }),
    button('TID_PET_MEET', { name: 'get', ...MAIN, active: false, click: call('onBtnGet') }),
    sliced('pill', {
      name: 'clock',
      ...{ width: 330, height: 72, y: NEST + 330, active: false },
      children: [text('', { name: 'hatchTime', kind: 'small', size: 36, color: COLOR.gold, y: 2 })],
    }),
    part(button('TID_ACCELERATE', { name: 'btnVideoAd', size: 'small', means: 'beside', click: call('onAdClick') }), {
      ...{ y: NEST + 416, active: false },
    }),
  ],
};

export default screen('PetsView', { children: [ranch, controls] });
