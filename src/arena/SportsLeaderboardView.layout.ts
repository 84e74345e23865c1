import { call, emptyHint, list, popup } from '../../resources/kit';
import { PANEL, rankRow, WIDTH } from './rank.parts';

export default popup('SportsLeaderboardView', {
  ...PANEL,
  title: 'TID_RANK',
  about: 'hero',
  close: call('close'),
  children: [
    list({ name: 'list', width: WIDTH, height: PANEL.height - 170, y: -42, gap: 12, components: { ListView: {} } }),
    rankRow(),
    emptyHint('TID_RANK_EMPTY', { active: false }),
  ],
});
