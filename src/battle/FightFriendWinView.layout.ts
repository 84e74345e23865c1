import { duelResult, waysOut } from './results';

export default duelResult('FightFriendWinView', { won: true, height: 440, children: [waysOut(-90)] });
