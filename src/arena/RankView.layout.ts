import { call, list, popup, tabs, text } from '../../resources/kit';
import { PANEL, rankRow, WIDTH } from './rank.parts';

const TOP = PANEL.height / 2 - 144;
const BOTTOM = 44 - PANEL.height / 2;
const LISTS = TOP - 162;
const HEIGHT = LISTS - BOTTOM;
/** Room for the player and whoever stands next to him. */
const AROUND = 3 * 144 + 4;

const board = (name: string, height: number, y: number) =>
  list({ name, width: WIDTH, height, y, gap: 12, components: { ListView: {} } });

export default popup('RankView', {
  ...PANEL,
  title: 'TID_RANK',
  about: 'hero',
  close: call('close'),
  children: [
    tabs(['TID_RANK_31', 'TID_RANK_30', 'TID_RANK_32'], {
      name: 'tags',
      ...{ width: WIDTH, y: TOP },
      names: ['tag_1', 'tag_2', 'tag_3'],
      check: call('chooseKind'),
    }),
    tabs(['TID_WHOLE_COUNTRY', 'TID_FRIENDS'], {
      name: 'scopes',
      ...{ width: 480, height: 80, y: TOP - 104 },
      names: ['world', 'friend'],
      check: call('chooseScope'),
    }),
    {
      name: 'r1',
      active: false,
      children: [
        board('worldAbove', HEIGHT - AROUND - 68, LISTS - (HEIGHT - AROUND - 68) / 2),
        text('TID_OWN_PLACE', { kind: 'heading', size: 36, y: BOTTOM + AROUND + 32 }),
        board('around', AROUND, BOTTOM + AROUND / 2),
      ],
    },
    { name: 'r2', active: false, children: [board('world_', HEIGHT, LISTS - HEIGHT / 2)] },
    { name: 'r3', active: false, children: [board('friends', HEIGHT, LISTS - HEIGHT / 2)] },
    rankRow(),
  ],
});
