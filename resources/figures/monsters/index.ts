import type { Figure } from '../figure';
import { buluoqiuzhang } from './buluoqiuzhang';
import { buluozhanshi } from './buluozhanshi';
import { chandijiqiren } from './chandijiqiren';
import { dijingcike } from './dijingcike';
import { dijinggongchengshi } from './dijinggongchengshi';
import { dijingxiaotou } from './dijingxiaotou';
import { kexueguairen } from './kexueguairen';
import { qingnianqiangdao } from './qingnianqiangdao';
import { wakuangjiqiren } from './wakuangjiqiren';
import { yemanren } from './yemanren';
import { zhengpengxingxing } from './zhengpengxingxing';
import { zhongnianqiangdao } from './zhongnianqiangdao';

export const figures: Record<string, Figure> = {
  buluoqiuzhang,
  buluozhanshi,
  chandijiqiren,
  dijingcike,
  dijinggongchengshi,
  dijingxiaotou,
  kexueguairen,
  qingnianqiangdao,
  wakuangjiqiren,
  yemanren,
  zhengpengxingxing,
  zhongnianqiangdao,
};
