import { clickText, victory } from '../battle/results.parts';

export default victory('DungeonDailyFightWinView', 1, [clickText(-410)]);
