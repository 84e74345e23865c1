import { Charactars } from '../../src/hero/Charactars';
import { Stages } from '../../src/stage/Stages';

/** What each skeleton shows. */
const kinds: Record<string, string> = {
  yemanren: '野蛮人',
  qingnianqiangdao: '毛头强盗',
  zhongnianqiangdao: '老练强盗',
  buluozhanshi: '部落战士',
  buluoqiuzhang: '部落酋长',
  dijingxiaotou: '地精小偷',
  dijingcike: '地精刺客',
  dijinggongchengshi: '地精工匠',
  wakuangjiqiren: '挖矿魔像',
  chandijiqiren: '铲地魔像',
  zhengpengxingxing: '蒸汽猩猩',
  kexueguairen: '缝线怪人',
  shixuebianfu: '嗜血蝙蝠',
  bilanyoulong: '碧蓝幼龙',
  long: '红焰巨龙',
  senlinyoulong: '森林幼龙',
};

/** Words for the strength of monsters, from the beginning of the road to its end. */
const ranks = ['迷糊', '贪吃', '淘气', '壮实', '好斗', '凶猛', '狂暴', '铁甲', '暗影', '不死', '远古', '传说'];

const FIRST_FLOOR = 100000;
const FLOORS = 200;

function nameOf(id: number, spine: string) {
  const kind = kinds[spine] ?? spine;
  const progress = id > FIRST_FLOOR ? (id - FIRST_FLOOR) / 10 / (FLOORS + 1) : id / 10 / (Stages.length + 1);
  return ranks[Math.floor(progress * ranks.length)] + kind;
}

export default Object.fromEntries(
  Object.values(Charactars)
    .filter(({ spine }) => kinds[spine])
    .map(({ id, spine }) => [`TID_MONSTER_${id}`, nameOf(id, spine)]),
);
