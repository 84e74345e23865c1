/**
 * Holds the Chinese texts for the adventures, and a few labels for pets and locked functions,
 * under their text ids. The names of the title levels stand in one string that is split at its
 * spaces, and each gets a key with its place, counted from 0: the first becomes TID_TITLE_LV_0,
 * the last TID_TITLE_LV_20. A name put in the middle would therefore move all later ones up a
 * level, and a name must not contain a space.
 */
const titles =
  '门外汉 新手 学徒 帮手 熟手 能手 好手 快手 巧手 高手 老手 行家 名手 专家 大行家 师傅 大师 宗师 圣手 传奇 神话'.split(
    ' ',
  );

export default {
  ...Object.fromEntries(titles.map((title, level) => [`TID_TITLE_LV_${level}`, title])),
  TID_ADVENTURE_LIMIT: '[限]',
  TID_ADVENTURE_SUCCESS: '成功',
  TID_ADVENTURE_FAIL: '失败',
  TID_ADVENTURE_WON: '满载而归！',
  TID_ADVENTURE_LOST: '这次失手了，下次再来！',
  TID_ADVENTURE_TITLES: '头衔',
  TID_ADVENTURE_CARDS: '卡片',
  TID_ADVENTURE_FRUIT: '幸运转盘',
  TID_ADVENTURE_DESC: '冒险说明',
  TID_ADVENTURE_TEXT:
    '1. 派宠物和好友去冒险，时间到了就能领取奖励。\n2. 宠物级别（S、A、B）越高，成功率越高；战斗力越高，收益越多。\n3. 带上便当，收益更多。\n4. 每次冒险都会增加头衔经验，头衔会永久提升英雄属性。',
  TID_DIS_TYPE_0: '物品',
  TID_DIS_TYPE_1: '陆行宠物',
  TID_DIS_TYPE_2: '好友',
  TID_DIS_TYPE_3: '飞行宠物',
  TID_DISPATCH: '派遣',
  TID_DISPATCH_DONE: '完成派遣',
  TID_DISPATCH_GET: '收益比例：',
  TID_DISPATCH_SUCCESS: '成功率：',
  TID_DISPATCH_NO_FRIEND: '没有朋友可派遣，快去认识几个新朋友吧！',
  TID_DISPATCH_NO_ITEM: '物品不足，快去旅行商店买东西吧！',
  TID_DISPATCH_CANNOT_LIMIT: '体力不够，先歇一歇再出发吧',
  TID_DISPATCH_CANNOT_DONE: '队伍还有空位呢',
  TID_DISPATCH_FINISH_COST: '花费%d钻石立刻完成吗？',
  TID_DISPATCH_REFRESH: '换一个',
  TID_DISPATCH_REFRESH_FREE: '换一个任务吗？今天还能免费换%d次',
  TID_DISPATCH_REFRESH_COST: '花费%d体力换一个任务吗？',
  TID_DISPATCH_REFRESH_LIMIT: '体力不够了',
  TID_DISPATCH_REFRESH_ADD: '%s%',
  TID_DISPATCH_SPECIAL: '它最爱吃这个！收益+%s%',
  TID_DISPATCH_SPECIAL_INFO: '这次带上%s，收益+%s%',
  TID_DISPATCH_SUCCESS_SHOW: '成功率+%s%',
  TID_DISPATCH_ADD_SHOW: '收益+%s%',
  TID_FINISH_NOW: '立刻完成',
  TID_RECALL: '召回',

  TID_UNLOCK_ADVENTURE_FUNCTION_TIPS: '%d级解锁冒险',

  PET_SET_1: '出战中',
  TID_DIG_1: '挖矿中',
  TID_TRAVEL: '冒险',
  TID_TRAVEL_ZT_1: '旅行中',

  TID_LOCK_17: '冒险',
  TID_LOCK_DETAILS_17: '派宠物和好友去远方寻宝',
};
