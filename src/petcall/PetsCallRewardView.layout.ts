import {
  button,
  call,
  checkBox,
  edges,
  type NodeData,
  part,
  picture,
  rays,
  row,
  screen,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';
import { petHead } from '../pets/pet.parts';
import { petShow } from './petShow.parts';

const CELL = 160;

/** It jumps out of the light. */
const petcall1 = {
  seconds: 0.3,
  tracks: [track('scale', [0, 0.3, 'out'], [0.12, 1.2, 'inOut'], [0.3, 1]), track('opacity', [0, 0], [0.06, 255])],
};

const cell: NodeData = {
  name: 'cell',
  ...{ width: CELL, height: CELL, active: false },
  components: { Animation: { clips: { petcall1 } } },
  children: [
    // Brighter than what it lies behind.
    picture(ui('light'), { name: 'halo', width: CELL * 1.9, height: CELL * 1.9 }),
    petHead({ width: CELL }),
    text('', { name: 'words', kind: 'heading', size: 30, y: -CELL / 2 - 20, width: 240, height: 40 }),
  ],
};

const flare = {
  seconds: 0.7,
  tracks: [track('scale', [0, 0.2, 'out'], [0.7, 1]), track('opacity', [0, 255], [0.7, 200])],
};

/** The pets gather on the meadow behind the gate; below are their names. */
const meadow: NodeData = {
  name: 'meadow',
  children: [
    picture('texture/glade', { width: 1800, height: 3300, y: 330 }),
    part(rays({ name: 'light', width: 1500, height: 1500, y: 420 }), {
      components: { Animation: { clips: { reward: flare } } },
    }),
    { name: 'crowd', y: 130 },
  ],
};

/** The flash in which the gate opened dies down. */
const dawn = picture(ui('white'), {
  ...{ width: 1600, height: 2640 },
  components: {
    Animation: { first: 'fade', clips: { fade: { seconds: 0.5, tracks: [track('opacity', [0, 255], [0.5, 0])] } } },
  },
});

const BUTTON = { width: 420, size: 'medium' } as const;

const board: NodeData = {
  name: 'root',
  children: [
    sliced('panel', { name: 'board', width: 1060, height: 950, anchor: [0.5, 0], y: -870 }),
    { name: 'grid' },
    cell,
    { name: 'appear', components: { Skeleton: { source: { $skeleton: 'spines/petAppear' } } } },
    checkBox({ name: 'ck', words: 'TID_PET_GET', x: 230, y: -560, checked: false }),
    ...row(
      [
        button('PET_CALL_ONE', {
          name: 'btnContinue',
          label: 'again',
          ...BUTTON,
          means: 'beside',
          click: call('callAgain'),
        }),
        button('TID_GET', {
          name: 'btnDone',
          ...BUTTON,
          click: call('done'),
          // Pale until all have come.
          components: { Button: { grays: false } },
        }),
      ],
      { y: -778, gap: 40 },
    ),
  ],
};

export default screen('PetsCallRewardView', {
  children: [
    meadow,
    { name: 'back', children: [board] },
    petShow,
    dawn,
    part(button('TID_PET_CALL_SKIP', { name: 'skip', means: 'no', size: 'medium', click: call('hurry') }), {
      components: edges({ top: 50, right: 40 }),
    }),
  ],
});
