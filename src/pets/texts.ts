import { STATS } from '../../resources/texts/stats';

/** The pets that a player can have. */
const pets: Record<number, string> = {
  1: '土拨鼠',
  2: '羽冠勇士',
  3: '梅花小鹿',
  4: '发条骑士',
  5: '冰匣精灵',
  17: '小天狗',
  22: '小老虎',
  29: '招财金蟾',
  33: '霸道公鸡',
  34: '铁头小猪',
  36: '补丁僵尸',
  81: '害羞幽灵',
  97: '月影飞猫',
  101: '飞天木桶',
  102: '彩羽鹦鹉',
  113: '小鲲',
  118: '热气小飞船',
  124: '独角飞马',
};
/** The goblin thieves are one family with many brothers. */
const goblins =
  '圆耳 长鼻 豆牙 翘脚 红帽 铜铃 大勺 小钉 蓝袜 补丁 铁桶 麻绳 灯芯 烟斗 蒜头 竹篓 木鞋 芝麻 胡椒 纽扣 核桃 螺丝 蜡烛 草绳 泥巴 石子 陶片 羽毛 贝壳 铃铛'.split(
    ' ',
  );
const goblinIds = [
  ...[6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 21, 23, 24, 25, 26, 27, 28, 30, 31, 32, 35],
  ...[37, 38, 39, 40, 41, 42, 43, 44],
];
/** Pets of the tables that cannot be had yet. */
const names: Readonly<Record<number, string>> = {
  ...{ 18: '黑天狗', 19: '白天狗', 20: '花天狗' },
  ...Object.fromEntries(goblinIds.map((id, i) => [id, `地精·${goblins[i]}`])),
};
const value = (text: string) => `<color=#267324>${text}</color>`;
/** Pet skills by id: the name, what it does with its numbers, and what it does before it is learnt. */
const skills: [id: number, name: string, description: string, unlearnt: string][] = [
  ...STATS.map((stat, i): [number, string, string, string] => {
    return [101 + i, `强健·${stat}`, `战斗中，宠物的${stat}增加${value('<add>')}`, `增加宠物的${stat}`];
  }),
  [201, '吸血之牙', `英雄的吸血几率增加${value('<add>%')}`, '增加英雄的吸血几率'],
  [202, '不屈之心', `英雄的复活几率增加${value('<add>%')}`, '增加英雄的复活几率'],
  [203, '机敏', `英雄的技能冷却缩短${value('<add>%')}`, '缩短英雄的技能冷却'],
  [204, '猛攻', `英雄的技能伤害增加${value('<add>%')}`, '增加英雄的技能伤害'],
  [205, '妙手', `英雄的治疗效果增加${value('<add>%')}`, '增加英雄的治疗效果'],
  ...STATS.map((stat, i): [number, string, string, string] => {
    return [
      301 + i,
      `鼓舞·${stat}`,
      `战斗开始时，英雄的${stat}提高${value('<mult>%')}`,
      `战斗开始时，提高英雄的${stat}`,
    ];
  }),
  [401, '迷眼粉', `有${value('<odds>%')}几率让对手失明${value('<darution>')}回合`, '有几率让对手失明'],
  [
    402,
    '舔舔伤口',
    `有${value('<odds>%')}几率为英雄恢复${value('近战攻击*<mult>%+<add>')}点生命`,
    '有几率为英雄恢复生命',
  ],
  [403, '提神醒脑', `有${value('<odds>%')}几率清除英雄的技能冷却`, '有几率清除英雄的技能冷却'],
  [404, '同甘共苦', `替英雄承受${value('<mult>%')}的伤害`, '替英雄承受一部分伤害'],
  [405, '满身是刺', `把英雄受到伤害的${value('<mult>%')}还给对手`, '把一部分伤害还给对手'],
  [406, '加油助威', `有${value('<odds>%')}几率让英雄力量大增`, '有几率让英雄力量大增'],
  [407, '惊雷', `有${value('<odds>%')}几率召来闪电，击晕对手`, '有几率召来闪电，击晕对手'],
  [408, '火球', `有${value('<odds>%')}几率吐出火球，造成大量伤害`, '有几率吐出火球'],
  [409, '舍身', `英雄快倒下时，有${value('<odds>%')}几率挺身挡下这一击`, '英雄快倒下时，有几率挺身相救'],
  [410, '清醒铃', `英雄要被击晕时，有${value('<odds>%')}几率把他摇醒`, '有几率让英雄免于被击晕'],
];

export default {
  TID_HOMEVIEW_HOME: '家园',

  ...Object.fromEntries(Object.entries({ ...pets, ...names }).map(([id, name]) => [`PET_NAME_${id}`, name])),
  ...Object.fromEntries(
    skills.flatMap(([id, name, description, unlearnt]) => [
      [`PET_SKILL_${id}`, name],
      [`PET_SKILL_${id}_DESC`, description],
      [`PET_SKILL_${id}_DESC_NONE`, unlearnt],
    ]),
  ),

  TID_PET_TPYE_1: '陆行',
  TID_PET_TPYE_2: '飞行',
  TID_PET_Q: '品质：',
  TID_PET_GD_COLOR_1: '白色',
  TID_PET_GD_COLOR_2: '绿色',
  TID_PET_GD_COLOR_3: '蓝色',
  TID_PET_GD_COLOR_4: '紫色',
  TID_PET_GD_COLOR_5: '橙色',

  TID_ACCELERATE: '加速',
  TID_PET_H: '孵化',
  TID_PET_H_T: '选一颗蛋',
  TID_PET_HATCH_LEFT: '还要 ',
  TID_PET_HATCH_LESS: '还没有宠物蛋',
  TID_PET_MEET: '迎接新伙伴',
  TID_PET_HATCH_OVER: '破壳啦！',
  TID_PET_HATCH_ING: '已经有一颗蛋在孵化了',
  TID_PET_HATCH_WAIT: '蛋放好了，耐心等它破壳吧',

  PET_CULTURE_T: '宠物培养',
  PET_POWER: '战斗力：%d',
  TID_PET_STAR: '升星',
  TID_PET_GRADE: '升阶',
  TID_PET_LV: '喂养',
  TID_PET_SKILL: '技能',
  TID_PET_SKILL_UP: '升级',
  TID_PET_LV_UP: '升级啦！',
  TID_PET_HP_VALUE: '生命成长',
  TID_PET_CLOSE_HURT: '近战成长',
  TID_PET_RANGE_HURT: '远程成长',
  TID_PET_BLOCK_HURT: '防御成长',
  TID_PET_CRIT_VALUE: '暴击成长',
  TID_PET_DODGE_VALUE: '闪避成长',
  TID_PET_RANGE_VALUE: '远程值成长',
  TID_PET_BLOCK_VALUE: '格挡值成长',
  TID_PET_ST_CASTLE: '角色%d级后可以继续升星',
  TID_PET_GD_CASTLE: '角色%d级后可以继续升阶',
  TID_PET_GD_CASTLE_LESS: '角色等级还不够',
  TID_PET_STAR_DONE: '升星成功，又亮了一点',
  TID_PET_UP_DONE: '升阶成功，脱胎换骨',
  TID_PET_FEED: '喂养',
  TID_PET_FEED_ALL: '一键喂养',
  TID_PET_FEED_DESC: '经验+%d',
  TID_PET_FEED_DONE: '真好吃！',
  TID_PET_LV_MAX: '已满级',
  TID_PET_LV_MAX_TITLE: '它已经吃到满级啦',
  TID_PET_PROP_MAX: '星星已经全部点亮了',
  TID_PET_PET_MAX: '已经是最高品阶了',
  TID_PET_PET_LESS: '还需要一只同样的宠物',
  TID_PET_CLICK_FAST: '先有一只宠物，才能培养',
  TID_PET_SKILL_LOCK: '%s解锁',
  PET_SKILL_MAX: '这个技能已经练到头了',
  PET_SKILL_LIMIT: '宠物先升到%d级吧',
  TID_PET_CULTURE_DESC: '培养说明',
  TID_PET_CULTURE_TEXT:
    '1. 喂养：用口粮提升宠物等级，等级越高属性越强。\n2. 升星：用生命之尘点亮星星，凑满一圈再用进化石突破。\n3. 升阶：消耗一只同样的宠物，每次喂养的成长会更多。\n4. 技能：升阶会解锁新技能，用金币提升。',

  PET_SET: '选择',
  PET_SET_T: '选择出战宠物',
  PET_SET_TS: '它高兴地站到了你身边',
  PET_SET_L: '出战',
  PET_DEC__T: '宠物分解',
  PET_DEC_LESS: '没有多余的可以分解了',
  TID_PET_DEC: '分解',
  TID_PET_DEC_NUM: '多余%d只',
  TID_PET_DEC_ALL: '全部分解',
  TID_SURE_DESC: '送它回森林吗？它会留下一些礼物。',

  TID_FURNACE: '宠物熔炉',
  TID_FURNACE_TIPS: '选一种材料，换成你需要的',
  TID_FURNACE_CONVERSION: '转换',
  TID_FURNACE_CAN_CHOOSE: '可转换',
  TID_FURNACE_NO_CHOOSE: '材料不足',
  TID_FURNACE_NO_ENOUGH: '材料不够了',
  TID_FURNACE_MAX: '材料只够这么多了',
  TID_FURNACE_LESS: '数量要大于零',
  TID_FURNACE_NO_IN: '先填个数量吧',
  TID_FURNACE_DESC: '熔炉说明',
  TID_FURNACE_TEXT:
    '1. 同一类的五种材料可以互相转换。\n2. 先选材料，再选想要的东西和次数。\n3. 转换之后不能反悔，看准了再点。',

  TID_VIDEO_2: '看完视频才能加速哦',
  TID_NO_PET: '您还没有宠物，快去召唤一个吧！',
};
