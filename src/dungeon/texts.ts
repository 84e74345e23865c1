const difficulties = '入门 简单 普通 进阶 困难 噩梦 地狱 深渊'.split(' ');

export default {
  ...Object.fromEntries(
    difficulties.flatMap((name, i) => [1, 2, 3, 4].map((type) => [`DUNGEON_DIFF_TIP_${type * 100 + i + 1}`, name])),
  ),

  DUNGEON_TIP_0: '日常',
  DUNGEON_TIP_1: '试炼',
  DUNGEON_TIP_3: '%d级解锁',
  DUNGEON_TIP_4: '战力%d开启',
  DUNGEON_TIP_5: '扫荡',
  DUNGEON_TIP_6: '今天的扫荡次数用完了',
  DUNGEON_TIP_7: '先打通前一关吧',
  DUNGEON_TIP_8: '今日总次数:',
  DUNGEON_TIP_10: '本关奖励',
  DUNGEON_TIP_11: '副本',
  DUNGEON_TIP_12: '第%d层',
  DUNGEON_TIP_13: '日常',
  DUNGEON_TIP_14: '试炼',
  DUNGEON_TIP_15: '试炼通关',
  DUNGEON_LIST_TIP_1: '掉落：经验、金币、\n强化石、口粮',
  DUNGEON_LIST_TIP_2: '掉落：金币、进化石、\n属性点、宠物蛋',
  TID_FU_EXP: '角色经验',
  TID_FU_GOLD: '金币宝库',
  TID_FU_EQU: '装备强化',
  TID_FU_ITEM: '宠物口粮',

  TID_HOMEVIEW_DUNGEON: '副本',
};
