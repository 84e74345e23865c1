import { cost, SIZE, text } from '../../resources/kit';
import { result, reward, waysOut } from './results';

const GAP = 16;

/** Rows of four. */
const list = {
  name: 'list',
  width: 4 * SIZE.slot + 3 * GAP,
  y: 66,
  components: { Layout: { direction: 'grid', spacingX: GAP, spacingY: GAP, fits: true } },
} as const;

export default result('FightWinView', {
  won: true,
  height: 880,
  title: 'TID_FIGHT_WIN',
  children: [
    { name: 'r', children: [text('TID_FIGHT_RESULT_SUCCESS', { kind: 'heading', y: 344 }), list, reward] },
    cost('064', '', { name: 'gd', label: 'gd', y: -198, width: 240 }),
    waysOut(-314),
  ],
});
