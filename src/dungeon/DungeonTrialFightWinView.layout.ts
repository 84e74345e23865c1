import { victory } from '../battle/results';

export default victory('DungeonTrialFightWinView', 1);
