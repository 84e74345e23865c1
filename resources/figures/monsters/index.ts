/*
 * Gathers the monster figures of this folder into one table, so that a figure can be looked up by
 * name.
 */
import type { Figure } from '../figure';
import { bilanyoulong } from './bilanyoulong';
import { buluoqiuzhang } from './buluoqiuzhang';
import { buluozhanshi } from './buluozhanshi';
import { chandijiqiren } from './chandijiqiren';
import { dijingcike } from './dijingcike';
import { dijinggongchengshi } from './dijinggongchengshi';
import { dijingxiaotou } from './dijingxiaotou';
import { kexueguairen } from './kexueguairen';
import { long } from './long';
import { qingnianqiangdao } from './qingnianqiangdao';
import { senlinyoulong } from './senlinyoulong';
import { shixuebianfu } from './shixuebianfu';
import { wakuangjiqiren } from './wakuangjiqiren';
import { yemanren } from './yemanren';
import { zhengpengxingxing } from './zhengpengxingxing';
import { zhongnianqiangdao } from './zhongnianqiangdao';

/**
 * The shorthand makes each import's name its key, so renaming an import also changes the lookup
 * name. The `Record<string, Figure>` type accepts any string, yet an unknown name gives
 * `undefined` at run time.
 */
export const figures: Record<string, Figure> = {
  bilanyoulong,
  buluoqiuzhang,
  buluozhanshi,
  chandijiqiren,
  dijingcike,
  dijinggongchengshi,
  dijingxiaotou,
  kexueguairen,
  long,
  qingnianqiangdao,
  senlinyoulong,
  shixuebianfu,
  wakuangjiqiren,
  yemanren,
  zhengpengxingxing,
  zhongnianqiangdao,
};
