import { victory } from '../battle/results';

export default victory('DungeonDailyFightWinView', 1);
