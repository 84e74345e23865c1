import { duelResult, waysOut } from './results.parts';

export default duelResult('FightFriendWinView', { won: true, height: 440, children: [waysOut(-90)] });
