import {
  button,
  call,
  INSIDE,
  list,
  part,
  picture,
  popup,
  rays,
  rewardSlot,
  SIZE,
  text,
  track,
} from '../../resources/kit';
import { place } from './place.parts';

const WIDTH = INSIDE.small;
const GAP = 24;

/** The words over the place spring up. */
const taskComplete = {
  seconds: 0.5,
  tracks: [
    { node: 'back.root.place.say', ...track('scale', [0, 0.4, 'back'], [0.4, 1]) },
    { node: 'back.root.place.say', ...track('opacity', [0, 0], [0.2, 255]) },
  ],
};
/** The ticket grows out of the middle before it flies. */
const rotaryTable = {
  seconds: 0.5,
  tracks: [
    { node: 'icon', ...track('scale', [0, 0.6, 'back'], [0.5, 2]) },
    { node: 'icon', ...track('opacity', [0, 0], [0.1, 255]) },
  ],
};

export default part(
  popup('AdventureRewardView', {
    size: 'small',
    about: 'hero',
    title: 'TID_REWARD_ITEMS',
    behind: [part(rays(), { name: 'win' })],
    parts: [
      place({
        name: 'place',
        ...{ width: WIDTH, height: 290, zoom: 0.96 },
        children: [text('', { name: 'say', kind: 'title', size: 50, y: 98 })],
      }),
      list({
        name: 'rewards',
        ...{ width: 4 * (SIZE.slot + GAP), height: 0, grows: true, view: 'view' },
        ...{ columns: 4, gap: GAP, padding: GAP / 2 },
      }),
      button('TID_GET', { name: 'close', width: 460, click: call('close') }),
    ],
    children: [rewardSlot({ name: 'reward', active: false })],
    over: [picture('texture/item#item2008', { name: 'icon', width: 120, height: 120, active: false })],
  }),
  { components: { Animation: { clips: { taskComplete, rotaryTable } as never } } },
);
