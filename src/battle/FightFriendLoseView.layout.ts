import { text } from '../../resources/kit';
import { clickText, duelResult, line, way } from './results.parts';

export default duelResult('FightFriendLoseView', {
  won: false,
  height: 500,
  children: [
    { name: 'r', children: [text('TID_FIGHT_RESULT_FAIL', { kind: 'heading', y: 20 }), line('list', -110), way] },
    clickText(-330),
  ],
});
