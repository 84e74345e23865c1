/*
 * Lays out the leaderboard popup: a board with the list, one row as its pattern, and a centred
 * hint that starts hidden.
 */
import { call, emptyHint, part, popup } from '../../resources/kit';
import { board, rankRow } from './rank.parts';

export default popup('SportsLeaderboardView', {
  title: 'TID_RANK',
  about: 'hero',
  close: call('close'),
  parts: [board('list')],
  children: [
    rankRow(),
    part(emptyHint('TID_RANK_EMPTY', { active: false }), { components: { Align: { centerY: 0 } } }),
  ],
});
