import { victory } from './results.parts';

export default victory('FightWinView', 2);
