import { victory } from '../battle/results.parts';

export default victory('DungeonDailyFightWinView', 1);
