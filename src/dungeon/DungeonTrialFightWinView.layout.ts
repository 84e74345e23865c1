/*
 * Builds the tower's win screen from the shared victory parts, with the tap text at -410.
 */
import { clickText, victory } from '../battle/results.parts';

export default victory('DungeonTrialFightWinView', 1, [clickText(-410)]);
