import type { Figure } from '../figure';
import { qingnianqiangdao } from './qingnianqiangdao';
import { yemanren } from './yemanren';
import { zhongnianqiangdao } from './zhongnianqiangdao';

export const figures: Record<string, Figure> = { qingnianqiangdao, yemanren, zhongnianqiangdao };
