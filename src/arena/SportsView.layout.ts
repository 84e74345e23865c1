/*
 * Lays out the arena's main screen: the podium over its background with falling confetti, the
 * player's rank in a pill, a row of buttons along the bottom and the title with its close button
 * on top. The podium places start hidden, since the view shows one only when it has a hero for it.
 * Button clicks name the view's methods, and the bottom row, the pill and the title keep to the
 * screen's edges.
 */
import {
  banner,
  button,
  call,
  closeButton,
  edges,
  iconButton,
  land,
  type NodeData,
  SIZE,
  screen,
  sliced,
  text,
  ui,
} from '../../resources/kit';
import { heroStand } from '../companion/stand.parts';
import { PODIUM } from './podium.parts';

/**
 * In order of rank: index 0 belongs to the node h1 and the first entry of PODIUM, which gets the
 * larger stand and caption.
 */
const CAPTIONS = ['TID_RANK_FIRST', 'TID_RANK_SEC', 'TID_RANK_THIRD'];

/** A place on the podium, with the hero's name on its front. */
const place = (index: number): NodeData => ({
  name: `h${index + 1}`,
  ...{ ...PODIUM[index]!, active: false, z: index ? 0 : 1 },
  children: [
    heroStand({ scale: index ? 1.2 : 1.42 }),
    text(CAPTIONS[index]!, { name: 'caption', kind: 'number', size: index ? 36 : 42, y: -76 }),
    text('', { name: 'name', kind: 'small', size: 30, y: -126, width: 310, height: 40 }),
  ],
});

/** It snows paper, a little. */
const confetti: NodeData = {
  ...{ width: 1440, height: 20, y: 1000 },
  components: {
    Particles: {
      frame: ui('star'),
      ...{ rate: 4, life: [7, 9], size: [14, 26], speed: [90, 150], direction: [255, 285], gravity: 14 },
    },
  },
};

/**
 * Shared by the whole lower row, so that its buttons move together; the match button sits 4
 * higher.
 */
const BOTTOM = 70;
/**
 * Makes one of the small buttons. They stand at 298 and 452 on either side of the middle; being
 * 136 wide, the inner ones begin at 230, which leaves 20 beside the match button, 420 wide.
 */
const side = (words: string, icon: string, x: number, click: string) =>
  iconButton(icon, { ...{ words, x, width: 136, click: call(click) }, components: edges({ bottom: BOTTOM }) });

/**
 * The second and third places are added before the first, which also has the higher z and so lies
 * over its neighbours.
 */
export default screen('SportsView', {
  children: [
    {
      name: 'back',
      ...SIZE.screen,
      components: edges({ left: 0, right: 0, top: 0, bottom: 0 }),
      children: [
        land('texture/arena'),
        confetti,
        ...[1, 2, 0].map(place),
        sliced('pill', {
          name: 'own',
          ...{ width: 460, height: 84 },
          components: edges({ bottom: 236 }),
          children: [text('', { name: 'rank', kind: 'number', size: 44, width: 420, height: 58 })],
        }),
        side('TID_RANK', 'texture/icon#rank', -452, 'onBtnLeaderboard'),
        side('TID_RANK_5', 'texture/ui#gift', -298, 'onBtnPreview'),
        button('TID_RANK_3', {
          name: 'btnMatch',
          width: 420,
          click: call('onChallengeClick'),
          components: edges({ bottom: BOTTOM + 4 }),
        }),
        side('TID_SHOP', 'texture/icon#lock_5', 298, 'onBtnShopview'),
        side('TID_HELP', 'texture/ui#info', 452, 'onBtnRule'),
        {
          name: 'head',
          width: 1080,
          height: 130,
          components: edges({ top: 40 }),
          children: [
            ...banner('TID_JJC_NAME', { about: 'hero' }),
            closeButton({ name: 'close', x: 464, click: call('close') }),
          ],
        },
      ],
    },
  ],
});
