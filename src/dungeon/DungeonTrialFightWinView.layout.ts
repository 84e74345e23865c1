import { victory } from '../battle/results.parts';

export default victory('DungeonTrialFightWinView', 1);
