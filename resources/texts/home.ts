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
  [12, '矿坑', '挖矿，请客，还能攻打邻居的矿洞'],
  [14, '精炼', '把旧装备炼进新装备里'],
  [15, '宠物召唤', '对着祭坛喊一声，结识新伙伴'],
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
  TID_TRAVEL: '冒险',
  TID_HOMEVIEW_SCROLL: '推图',
  TID_FRIEND_UPGRADE_2: '%d级',
  TID_EQU_VIEW_TILE: '铁匠铺',
  TID_JJC_NAME: '竞技场',
};
