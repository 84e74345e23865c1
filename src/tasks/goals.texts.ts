/** The words of a task, by the server's number of its kind. The placeholder is the number to reach. */
const goals: Record<number, string> = {
  2: '攻打矿洞%d次',
  10: '在商店购买%d次',
  11: '在旅行商店购买%d次',
  12: '消耗体力%d点',
  13: '获得金币%d枚',
  14: '挑战boss%d次',
  21: '分配属性点%d点',
  22: '升级城堡%d次',
  23: '在矿坑挖矿%d次',
  24: '在竞技场挑战%d次',
  25: '完成冒险任务%d次',
  26: '拥有%d位好友',
  27: '提升技能%d次',
  28: '锻造%d次',
  29: '宠物等级到达%d级',
  30: '宠物升星%d次',
  31: '宠物升阶%d次',
  32: '拥有%d只宠物',
  33: '角色等级达到%d级',
  34: '装备部位强化总等级达到%d级',
  35: '添加%d位好友',
  36: '任意冒险头衔达到%d级',
  37: '在矿坑挖到%d块矿石',
  38: '升级城堡用掉%d块矿石',
  39: '精炼装备%d次',
  40: '分解宠物%d次',
};

const dailyNames: Record<number, string> = {
  2: '攻打矿洞',
  12: '体力',
  13: '金币',
  14: '挑战boss',
  23: '矿坑',
  24: '竞技场',
  25: '冒险',
  26: '好友',
  29: '宠物升级',
  32: '宠物',
};

const numbered = (prefix: string, texts: Record<number, string>) =>
  Object.fromEntries(Object.entries(texts).map(([id, text]) => [prefix + id, text]));

/** Main tasks, daily tasks, novice goals and achievements. */
export default {
  ...numbered('TID_MAIN_', goals),
  ...numbered('TID_DAILY_TASK_NAME_', dailyNames),
  ...numbered('TID_DAILY_TASK_DESC_', goals),
};
