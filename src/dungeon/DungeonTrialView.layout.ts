import {
  banner,
  button,
  call,
  closeButton,
  edges,
  halo,
  type NodeData,
  picture,
  progressBar,
  rewardSlot,
  screen,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';
import { CLIMB, FLOOR } from './sizes';

/** The tower comes down by one floor: the player has climbed it. */
const climb = { seconds: 1.1, tracks: [track('y', [0, FLOOR.height, 'inOut'], [1.1, 0])] };

/** A floor with its reward, which is marked when the player has won it. */
const floor = (at: number) =>
  picture('texture/tower_floor', {
    name: `floor${at + 3}`,
    ...FLOOR,
    y: at * FLOOR.height,
    children: [
      picture(ui('glow'), { name: 'light', width: 420, height: 300, y: -40 }),
      { name: 'prize', width: 130, height: 130, y: -60, components: { Sprite: {} } },
      picture(ui('tick'), { name: 'won', width: 96, height: 96, x: 56, y: -110 }),
      // Below the reward, where the screen's title does not reach.
      text('', { name: 'number', kind: 'number', size: 40, y: -152 }),
    ],
  });

/** The height at which the hero and the monster stand. */
const GROUND = 54 - FLOOR.height / 2;

/**
 * Five floors, the next one in the middle. At the first floor the tower's foot comes into sight, at the last its roof,
 * for which there is room below the screen's title.
 */
const tower: NodeData = {
  y: -130,
  children: [
    {
      name: 'tower',
      components: { Animation: { clips: { climb } } },
      children: [
        picture('texture/tower_foot', { name: 'foot', width: 1440, height: 1200, anchor: [0.5, 1] }),
        picture('texture/tower_roof', { name: 'roof', width: FLOOR.width, height: 420, anchor: [0.5, 0] }),
        ...[-2, -1, 0, 1, 2].map(floor),
      ],
    },
    {
      name: 'normalNodes',
      children: [
        { name: 'spine1', x: -150, y: GROUND },
        { name: 'spine2', x: 160, y: GROUND, scale: [-1, 1] },
        sliced('sign-here', {
          ...{ width: 270, height: 92, y: FLOOR.height / 2 - 44 },
          children: [text('第5层', { name: 'stageIdNode', kind: 'number', size: 46, y: 6 })],
        }),
      ],
    },
    {
      name: 'maxNodes',
      active: false,
      children: [
        halo({ width: 560, height: 500, y: -50 }),
        picture(ui('crown'), { width: 210, height: 210, y: -50 }),
        ...banner('DUNGEON_TIP_15', { about: 'hero', y: FLOOR.height / 2 - 40 }),
      ],
    },
  ],
};

/** From the foot up to the roof: how high the player is, and where the next egg waits. */
const height: NodeData = {
  x: -486,
  y: 120,
  children: [
    progressBar({ name: 'height', width: CLIMB, height: 34, tone: 'gold', progress: 0, rotation: -90 }),
    picture(ui('egg'), { name: 'egg', width: 84, height: 84 }),
    sliced('sign-here', {
      name: 'climber',
      ...{ width: 88, height: 64 },
      children: [text('', { name: 'passed', kind: 'small', size: 30, y: 4 })],
    }),
  ],
};

/** So tall is the home screen's bar. */
const HUD = 236;
const CARD = { width: 1000, height: 310 };
const below: NodeData = {
  name: 'next',
  y: 240,
  components: edges({ bottom: 240 }),
  height: CARD.height,
  children: [
    // Covers the floors down to the home screen's tabs.
    sliced('wood', { width: 1560, height: CARD.height, y: -CARD.height / 2 }),
    sliced('panel', CARD),
    text('DUNGEON_TIP_10', { kind: 'heading', size: 36, x: -330, y: 104 }),
    rewardSlot({ name: 'reward', width: 136, x: -330, y: -24 }),
    button('TID_FIGHT', { name: 'fight', width: 420, x: 170, click: call('onClickFight') }),
  ],
};

export default screen('DungeonTrialView', {
  background: 'texture/tower_sky',
  children: [
    tower,
    height,
    below,
    // Covers the floors behind the home screen's bar.
    { components: edges({ top: 0 }), children: [sliced('wood', { width: 1560, height: HUD + 400, y: 200 - HUD / 2 })] },
    {
      width: 1080,
      height: 130,
      components: edges({ top: 250 }),
      children: [...banner('DUNGEON_TIP_14', { about: 'hero' }), closeButton({ x: 464, click: call('quit') })],
    },
  ],
});
