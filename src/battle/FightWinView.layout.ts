import { cost, text } from '../../resources/kit';
import { line, result, reward, waysOut } from './results';

export default result('FightWinView', {
  won: true,
  height: 660,
  title: 'TID_FIGHT_WIN',
  children: [
    cost('064', '', { name: 'gd', label: 'gd', y: 200, width: 240 }),
    {
      name: 'r',
      children: [text('TID_FIGHT_RESULT_SUCCESS', { kind: 'heading', y: 130 }), line('list', 4), reward],
    },
    waysOut(-208),
  ],
});
