import { button, call, card, list, part, picture, popup, rays, rewardSlot, text, track } from '../../resources/kit';
import { place } from './place.parts';

const PANEL = { width: 940, height: 960, y: -20 };
const WIDTH = 852;

/** What the team comes home with. */
const taskComplete = {
  seconds: 0.5,
  tracks: [
    { node: 'back.root.say', ...track('scale', [0, 0.4, 'back'], [0.4, 1]) },
    { node: 'back.root.say', ...track('opacity', [0, 0], [0.2, 255]) },
  ],
};
/** The ticket leaves the heap before it flies on. */
const rotaryTable = {
  seconds: 0.5,
  tracks: [
    { node: 'icon', ...track('scale', [0, 0.6, 'back'], [0.5, 2]) },
    { node: 'icon', ...track('opacity', [0, 0], [0.1, 255]) },
  ],
};

export default part(
  popup('AdventureRewardView', {
    ...PANEL,
    about: 'hero',
    title: 'TID_REWARD_ITEMS',
    closeName: 'corner',
    behind: [part(rays(), { name: 'win' })],
    children: [
      place({ name: 'place', width: WIDTH, height: 290, y: 248, zoom: 0.96 }),
      text('', { name: 'say', kind: 'title', size: 50, y: 346 }),
      card({ look: 'inset', width: WIDTH, height: 290, y: -66 }),
      list({
        name: 'rewards',
        ...{ width: WIDTH - 20, height: 270, y: -66, horizontal: true, gap: 24, padding: 20, view: 'view' },
      }),
      rewardSlot({ name: 'reward', active: false }),
      button('TID_GET', { name: 'close', width: 460, y: -328, click: call('close') }),
    ],
    over: [picture('texture/item#item2008', { name: 'icon', width: 120, height: 120, active: false })],
  }),
  { components: { Animation: { clips: { taskComplete, rotaryTable } as never } } },
);
