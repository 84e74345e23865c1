import { clickText, result, WAYS_HEIGHT, ways } from './results.parts';

const height = WAYS_HEIGHT + 210;

export default result('FightLoseView', {
  ...{ won: false, height },
  title: 'TID_FIGHT_LOSE',
  children: [...ways(-50), clickText(-height / 2 - 80)],
});
