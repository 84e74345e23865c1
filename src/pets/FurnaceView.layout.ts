import {
  burst,
  button,
  COLOR,
  call,
  card,
  chosenFrame,
  editBox,
  iconButton,
  itemSlot,
  LAND,
  type NodeData,
  outlook,
  part,
  picture,
  popup,
  row,
  STRIP_CELL,
  STRIP_PICTURE,
  strip,
  text,
  track,
  ui,
} from '../../resources/kit';
import { WIDTH } from './pet.parts';

const HEIGHT = 1300;
const TOP = HEIGHT / 2 - 74;
const SCENE = { width: WIDTH, height: 350, y: TOP - STRIP_CELL.height - 10 - 175 };
const OPTION = { width: (WIDTH - 36) / 4, height: 310, y: SCENE.y - 175 - 14 - 155 };
const COUNT = { y: OPTION.y - 155 - 24 - 50 };
const FURNACE = { x: 0, y: SCENE.y - 20 };
const SOURCE = { x: -300, y: SCENE.y };

/** Something that can go in. */
const source: NodeData = {
  name: 'templete',
  ...{ ...STRIP_CELL, active: false },
  components: { FurnaceSource: {}, Button: { feedback: 'scale', clicks: [call('choose')] } },
  children: [
    chosenFrame(STRIP_PICTURE.width, { y: STRIP_PICTURE.y }),
    itemSlot({ name: 'slot', ...STRIP_PICTURE, quality: 1 }),
    text('', { name: 'name', kind: 'heading', size: 30, y: -72, width: STRIP_CELL.width - 4, height: 36 }),
  ],
};

/** One of the things that the chosen one can become. */
const option = (number: number): NodeData =>
  card({
    name: `option${number}`,
    look: 'inset',
    ...{ width: OPTION.width, height: OPTION.height },
    components: { Button: { feedback: 'scale', clicks: [call('choosePlan', number - 1)] } },
    children: [
      chosenFrame(140, { y: 62 }),
      itemSlot({ name: 'slot', width: 140, y: 62, quality: 1 }),
      text('', {
        name: 'name',
        kind: 'hint',
        size: 30,
        color: COLOR.ink,
        y: -38,
        width: OPTION.width - 16,
        height: 38,
      }),
      ...['can', 'no'].map((name): NodeData => {
        const can = name === 'can';
        const words = can ? 'TID_FURNACE_CAN_CHOOSE' : 'TID_FURNACE_NO_CHOOSE';
        return {
          name,
          y: -96,
          children: [
            picture(ui(can ? 'tick' : 'lock'), { width: 44, height: 44, x: -68 }),
            text(words, { kind: 'heading', size: 30, color: can ? COLOR.good : COLOR.soft, align: 'left', x: -38 }),
          ],
        };
      }),
    ],
  });

const options = row([1, 2, 3, 4].map(option), { y: OPTION.y, gap: 12 });

/** The item flies into the fire, and what is made of it lands on its place. */
const melting = (target: NodeData) => ({
  seconds: 1.7,
  tracks: [
    { node: 'in', ...track('x', [0, SOURCE.x, 'in'], [0.4, FURNACE.x]) },
    { node: 'in', ...track('y', [0, SOURCE.y + 40, 'in'], [0.4, FURNACE.y]) },
    { node: 'in', ...track('scale', [0, 1], [0.4, 0.3]) },
    { node: 'in', ...track('active', [0, true], [0.4, false]) },
    { node: 'heat', ...track('opacity', [0, 0], [0.4, 0], [0.7, 255], [1.2, 255], [1.7, 0]) },
    { node: 'sparks', ...track('active', [0, false], [0.4, true], [1.3, false]) },
    { node: 'out', ...track('active', [0, false], [1.2, true]) },
    { node: 'out', ...track('x', [1.2, FURNACE.x, 'out'], [1.6, target.x!]) },
    { node: 'out', ...track('y', [1.2, FURNACE.y, 'out'], [1.6, target.y! + 62]) },
    { node: 'out', ...track('scale', [1.2, 0.3, 'back'], [1.6, 1.1]) },
  ],
});
const clips = Object.fromEntries(options.map((target, index) => [`FurnaceView_${index + 1}`, melting(target)]));

const flying = (name: string): NodeData => ({
  name,
  ...{ width: 110, height: 110, active: false },
  components: { Sprite: {} },
});

const effect: NodeData = {
  name: 'effect',
  ...{ active: false, z: 1 },
  components: { Animation: { clips } },
  children: [
    picture(ui('glow'), { name: 'heat', width: 520, height: 480, ...FURNACE, opacity: 0 }),
    {
      name: 'sparks',
      ...{ width: 80, height: 20, ...FURNACE, active: false },
      components: {
        Particles: {
          frame: ui('star'),
          ...{ rate: 60, duration: 0.8, life: [0.4, 0.9], size: [12, 34] },
          ...{ speed: [200, 520], direction: [30, 150], gravity: 900 },
        },
      },
    },
    flying('in'),
    flying('out'),
  ],
};

const step = (name: string, sign: 'less' | 'more', by: number) =>
  iconButton(`texture/ui#${sign}`, { name, width: 100, x: by * 230, ...COUNT, click: call('count', by) });

export default popup('FurnaceView', {
  ...{ height: HEIGHT, y: -30 },
  title: 'TID_FURNACE',
  about: 'world',
  close: call('close'),
  children: [
    strip({ y: TOP - STRIP_CELL.height / 2, components: { Strip: {} }, children: [source] }),
    outlook('texture/glade', { ...SCENE, shown: { ...LAND, y: -160 } }),
    picture(ui('shadow'), { width: 320, height: 70, x: FURNACE.x, y: FURNACE.y - 128 }),
    picture('texture/texture3#furnace', { width: 270, height: 270, ...FURNACE }),
    burst({ ...FURNACE, width: 520 }),
    card({
      name: 'selected',
      ...{ ...SOURCE, width: 270, height: 286 },
      children: [
        itemSlot({ name: 'slot', width: 150, y: 46, quality: 1, click: call('explain') }),
        text('', { name: 'name', kind: 'hint', size: 30, color: COLOR.ink, y: -54, width: 250, height: 38 }),
        text('', { name: 'need', kind: 'heading', size: 36, y: -98, width: 250, height: 48 }),
      ],
    }),
    text('TID_FURNACE_TIPS', { kind: 'small', size: 32, x: 300, y: SCENE.y + 24, width: 270 }),
    iconButton('texture/ui#info', { name: 'btnRule', width: 88, x: 300, y: SCENE.y - 100, click: call('help') }),
    ...options,
    step('sub', 'less', -1),
    ...editBox('1', { name: 'num', maxLength: 6, width: 300, ...COUNT }),
    step('add', 'more', 1),
    button('TID_FURNACE_CONVERSION', { name: 'btnDone', width: 460, y: COUNT.y - 140, click: call('convert') }),
    part(effect),
  ],
});
