import { clickText, duelResult, WAYS_HEIGHT, ways } from './results.parts';

const height = WAYS_HEIGHT + 360;

export default duelResult('FightFriendLoseView', {
  ...{ won: false, height },
  children: [{ name: 'r', children: ways(-120) }, clickText(-height / 2 - 80)],
});
