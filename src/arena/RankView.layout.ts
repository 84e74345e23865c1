/*
 * Lays out the popup with the boards: tabs for the kind, tabs for the scope, and three stacks of
 * lists. The stacks start hidden, and RankView shows one at a time. Their names and those of the
 * lists are the fields through which RankView reaches them, so both must change together.
 */
import { call, INSIDE, popup, stack, tabs, text } from '../../resources/kit';
import { board, rankRow } from './rank.parts';

/** Room for the player's own row and its two neighbours. */
const AROUND = 3 * 144;

export default popup('RankView', {
  title: 'TID_RANK',
  about: 'hero',
  close: call('close'),
  gap: 16,
  parts: [
    tabs(['TID_RANK_31', 'TID_RANK_30', 'TID_RANK_32'], {
      name: 'tags',
      width: INSIDE.large,
      names: ['tag_1', 'tag_2', 'tag_3'],
      check: call('chooseKind'),
    }),
    tabs(['TID_WHOLE_COUNTRY', 'TID_FRIENDS'], {
      name: 'scopes',
      ...{ width: 480, height: 80 },
      names: ['world', 'friend'],
      check: call('chooseScope'),
    }),
    stack([board('worldAbove'), text('TID_OWN_PLACE', { kind: 'heading', size: 36 }), board('around', AROUND)], {
      name: 'r1',
      ...{ gap: 12, active: false },
    }),
    stack([board('world_')], { name: 'r2', active: false }),
    stack([board('friends')], { name: 'r3', active: false }),
  ],
  children: [rankRow()],
});
