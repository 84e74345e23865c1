import {
  button,
  call,
  checkBox,
  list,
  part,
  picture,
  popup,
  qualityFrame,
  text,
  track,
  ui,
} from '../../../resources/kit';

/** Four stand side by side. */
const SLOT = 180;
const GAP = 20;

const cell = (index: number) =>
  part({
    name: `icon_${index}`,
    width: SLOT,
    height: 300,
    children: [
      qualityFrame(1, { name: 'quality', width: SLOT, height: SLOT, y: 46 }),
      { name: 'icon', width: 130, height: 130, y: 50, components: { Sprite: {} } },
      { name: 'gd', x: -58, y: 104, components: { Sprite: { ownSize: true } } },
      text('', { name: 'name', kind: 'heading', size: 30, y: -96, width: SLOT + 10, height: 80 }),
    ],
  });

/** Rays burst out behind the panel and then turn on. */
const rays = picture(ui('rays'), {
  name: 'rays',
  width: 1500,
  height: 1500,
  components: {
    Animation: {
      clips: {
        animation0: {
          seconds: 0.4,
          tracks: [track('scale', [0, 0, 'out'], [0.4, 1])],
        },
        animation1: {
          seconds: 24,
          loop: true,
          tracks: [track('rotation', [0, 0], [24, 360])],
        },
      },
    },
  },
});

export default popup('RewardItemView', {
  behind: [rays],
  size: 'small',
  about: 'hero',
  title: 'TID_REWARD_ITEMS',
  close: call('close'),
  gap: 30,
  parts: [
    list({
      ...{ width: 4 * (SLOT + GAP), height: 300, view: 'view', content: 'items' },
      ...{ columns: 4, gap: GAP, padding: GAP / 2, grows: true },
      children: [1, 2, 3].map(cell),
    }),
    checkBox({ name: 'ck', words: 'TID_PET_GET', label: 'p', checked: false }),
    button('TID_GET', { name: 'get', width: 420, click: call('get') }),
    button('TID_SHARE_8', { name: 'share', label: '1', width: 420, click: call('share') }),
  ],
});
