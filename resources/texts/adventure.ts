/** Each kind of adventure, with its thirty targets, from near to far. */
const kinds: [name: string, targets: string][] = [
  [
    '钓鱼',
    '小虾米 泥鳅 鲫鱼 鲤鱼 河蟹 草鱼 鲈鱼 鳗鱼 甲鱼 金鱼 虹鳟 气泡鱼 飞鱼 章鱼 龙虾 石斑鱼 河豚 灯笼鱼 剑鱼 铜锣蟹 铁锤鱼 月光水母 大王乌贼 珍珠贝 旗鱼 独角鱼 幽灵鳐 彩虹鱼 水晶鱼 鱼王',
  ],
  [
    '寻宝',
    '旧铜钱 漏水壶 铁戒指 小银勺 破账本 藏宝图 铜烛台 银怀表 玉佩 金纽扣 牛角梳 宝石盒 金酒杯 海盗箱 古剑 王妃镜 琉璃灯 金面具 夜明珠 银王冠 魔法书 龙鳞盾 飞毯 聚宝盆 许愿灯 金苹果 星星罗盘 国王宝库 巨人钱袋 沉没金船',
  ],
  [
    '采集',
    '蒲公英 野草莓 薄荷 松果 蘑菇 蜂蜜 甘草 野葡萄 四叶草 山参 桂花 莲蓬 灵芝 月见草 火焰椒 雪莲 彩虹花 银叶藤 发光苔 龙舌兰 凤尾蕨 曼陀罗 冰晶果 金丝菇 云中茶 星辰花 千年藤 仙人果 凤凰木 世界树叶',
  ],
  [
    '探险',
    '后山小屋 废弃磨坊 漏雨粮仓 老橡树洞 蝙蝠洞 干涸古井 雾中渡口 猎人小屋 断桥 石头迷宫 荒村 回音谷 沉默钟楼 水下神殿 流沙古城 巨人脚印 冰封山洞 无人灯塔 风暴岛 骷髅海湾 天空石阶 熔岩隧道 倒悬城堡 幽灵船 月亮湖 巨龙墓地 迷雾王座 云中花园 时间裂缝 世界尽头',
  ],
  [
    '狩猎',
    '灰兔 山鸡 大牙鼠 野鸭 偷蛋狐 打洞獾 野猪 卷角羊 月嚎狼 银角鹿 刺球兽 影耳猫 打呼熊 铁蹄牛 霜尾豹 风暴鹰 石背熊 铁角兽 剑齿虎 猛犸 双头蛇 石甲龟 狮鹫 火蜥蜴 雪怪 独眼巨人 地狱犬 九尾狐 飞龙 远古巨兽',
  ],
  [
    '护送',
    '送信小童 卖花姑娘 老木匠 面包车队 牧羊人 巡回马戏 药材商人 吟游诗人 新娘花轿 学院先生 酒桶商队 钟表匠 香料商队 皇家信使 布匹商队 炼金术士 瓷器商队 画家 宝石商人 骑士遗孀 花车游行 公爵夫人 占星师 流亡王子 黄金马车 圣物箱 公主 龙蛋 老国王 睡美人',
  ],
];

/**
 * A title's place in this list is its level, counted from 0: the 21 titles become `TID_TITLE_LV_0`
 * to `TID_TITLE_LV_20`. A title put in between would move all later ones up by a level. The
 * targets above depend on their place in the same way, but their numbers run on through all kinds:
 * the first target of the second kind is 1 * 30 + 0 + 1 = 31. So each kind needs exactly thirty,
 * since with one more its last key would also be the first of the next kind, and the later text
 * would win.
 */
const titles =
  '门外汉 新手 学徒 帮手 熟手 能手 好手 快手 巧手 高手 老手 行家 名手 专家 大行家 师傅 大师 宗师 圣手 传奇 神话'.split(
    ' ',
  );

/** Adventures, their titles and pet travel. */
export default {
  ...Object.fromEntries(
    kinds.flatMap(([name, targets], kind) => [
      [`TID_ADVENTURE_TYPE_${kind + 1}`, `${name}-%s`],
      [`TID_ADVENTURE_TASK_TYPE_${kind + 1}`, name],
      ...targets.split(' ').map((target, i) => [`TID_ADVENTURE_TARGET_${kind * 30 + i + 1}`, target]),
    ]),
  ),
  ...Object.fromEntries(titles.map((title, level) => [`TID_TITLE_LV_${level}`, title])),

  TID_ADVENTURE_UNLOCK: '%d级开放',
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
  TID_NO_PET: '您还没有宠物，快去召唤一个吧！',

  TID_TRAVEL_PREVIEW: '冒险预览',
  TRAVEL_DROP_1: '本级掉落',
  TRAVEL_DROP_2: '下级掉落',
  TRAVEL_DROP_EQUIPMENT: '角色相关',
  TRAVEL_DROP_PROPERTY: '装备相关',
  TRAVEL_DROP_ITEM: '宠物相关',
};
