import type { Figure } from '../figure';
import { buluoqiuzhang } from './buluoqiuzhang';
import { buluozhanshi } from './buluozhanshi';
import { dijingcike } from './dijingcike';
import { dijinggongchengshi } from './dijinggongchengshi';
import { dijingxiaotou } from './dijingxiaotou';
import { qingnianqiangdao } from './qingnianqiangdao';
import { yemanren } from './yemanren';
import { zhongnianqiangdao } from './zhongnianqiangdao';

export const figures: Record<string, Figure> = {
  buluoqiuzhang,
  buluozhanshi,
  dijingcike,
  dijinggongchengshi,
  dijingxiaotou,
  qingnianqiangdao,
  yemanren,
  zhongnianqiangdao,
};
