/** What each feature is called and what it brings, by the number of its lock. */
const features: [id: number, name: string, details: string][] = [
  [1, '福利', '每天都有好东西可以领'],
  [2, '特惠活动', '精打细算的冒险者都来这里'],
  [4, '新手目标', '一步一步来，步步有奖励'],
  [5, '商店', '应有尽有，童叟无欺'],
  [7, '世界地图', '升级城堡，获得长久的加成'],
  [8, '旅行商店', '神秘商人带来了装备图纸'],
  [9, '锻造', '用图纸和精石打造套装'],
  [10, '强化', '让每个装备部位更结实'],
  [11, '竞技场', '和各地的英雄比个高低'],
  [12, '矿坑', '挖矿，抓捕，还能去邻居家串门'],
  [14, '精炼', '把旧装备炼进新装备里'],
  [15, '宠物召唤', '吹响号角，结识新伙伴'],
  [16, '在线奖励', '在线一会儿，礼物就来了'],
  [17, '冒险', '派宠物和好友去远方寻宝'],
  [18, '智慧之书', '收集宠物，让伙伴互相协助'],
];

/** The home screen, its side buttons, and what opens with the player's level. */
export default {
  ...Object.fromEntries(
    features.flatMap(([id, name, details]) => [
      [`TID_LOCK_${id}`, name],
      [`TID_LOCK_DETAILS_${id}`, details],
    ]),
  ),

  TID_HOMEVIEW_SQUARE: '广场',
  TID_TRAVEL: '冒险',
  TID_HOMEVIEW_SCROLL: '推图',
  TID_HOMEVIEW_HOME: '家园',
  TID_BAG: '背包',
  TID_HOMEVIEW_DUNGEON: '副本',
  TID_HOMEVIEW_2: '体力满了，快去冒险',
  TID_BAG_ALMOST_FULL: '背包东西过多，快去清理吧',
  TID_ON_LINE_LEFT: '%s',
  TID_BLACKSMITH: '铁匠',
  TID_SALESMAN: '神秘商人',
  TID_BUTLER: '管家',

  TID_UNLOCK_MAP_FUNCTION_TIPS: '%d级解锁世界地图',
  TID_UNLOCK_TRAVELSHOP_FUNCTION_TIPS: '%d级解锁旅行商店',
  TID_UNLOCK_FORG_FUNCTION_TIPS: '%d级解锁锻造',
  TID_UNLOCK_EQU_FUNCTION_TIPS: '%d级解锁强化',
  TID_UNLOCK_SPORTS_FUNCTION_TIPS: '%d级解锁竞技场',
  TID_UNLOCK_MINE_FUNCTION_TIPS: '%d级解锁矿坑',
  TID_UNLOCK_PET_FUNCTION_TIPS: '%d级解锁宠物',
  TID_UNLOCK_PET_CALL_TIPS: '%d级解锁宠物召唤',
  TID_UNLOCK_ADVENTURE_FUNCTION_TIPS: '%d级解锁冒险',
  TID_UNLOCK_ASSIST_FUNCTION_TIPS: '%d级解锁智慧之书',

  TID_CHAR_UPGRADE_2: 'LV',
  TID_CHAR_UPGRADE_3: '体力上限',
  TID_CHAR_UPGRADE_5: '已解锁',
  TID_CHAR_UPGRADE_6: '%d级解锁',

  TID_SHORTCAT_VIEW: '快速通道',
  TID_MSG_NOTIFY: '消息提醒',
  TID_FAST_ENTRY: '获得途径',
  TID_CASTLE_UPGRADE: '城堡升级',
  TID_TRAVEL_LOG: '冒险日记',
  TID_ARSNAL: '军械库',
  TID_EQU_VIEW_TILE: '铁匠铺',
  TID_JJC_NAME: '竞技场',
  TID_MINE_HOLE: '矿坑',
  TID_PET: '宠物乐园',
  TID_FIGHT_1: '今天的进攻次数用完了',
};
