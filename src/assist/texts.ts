import { STATS } from '../../resources/texts/stats';

export default {
  TID_UNLOCK_ASSIST_FUNCTION_TIPS: '%d级解锁智慧之书',

  PET_ILLUSTRATED: '图鉴',
  PET_ILLUSTRATED_ADD: '加成效果:',
  ...Object.fromEntries(STATS.map((stat, i) => [`PET_ILLUSTRATED_ADD_${10 + i}`, `${stat}+%d`])),
  PET_ADD: '宠物选择',
  PET_ADD_DO: '放入',
  PET_ADD_NONE: '还没有这样的宠物，去召唤一只吧',
  PET_ASSIST: '协助',
  PET_ASSIST_PET: '宠物加成',
  PET_ASSIST_POSITION: '位置加成',
  PET_ASSIST_ADD_INFO: '宠物属性的%d%会赋予英雄',
  PET_ASSIST_POLISH_FREE: '免费洗炼',
  PET_ASSIST_POLISH_BUY: '%d 洗炼',
  PET_ASSIST_POLISH_COST: '花费%d钻石洗炼这个位置吗？',
  PET_ASSIST_POLISH_MAX: '已经是最好的加成了',
  TID_PET_WISDOM: '智慧之书',
  PET_TROOPS: '阵型',

  TID_LOCK_18: '智慧之书',
  TID_LOCK_DETAILS_18: '收集宠物，让伙伴互相协助',
};
