import { text } from '../../resources/kit';
import { clickText, line, result, way } from './results.parts';

export default result('FightLoseView', {
  won: false,
  height: 440,
  title: 'TID_FIGHT_LOSE',
  children: [text('TID_FIGHT_RESULT_FAIL', { kind: 'heading', y: 80 }), line('list', -60), way, clickText(-300)],
});
