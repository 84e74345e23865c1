import { victory } from './results';

export default victory('FightWinView', 2);
