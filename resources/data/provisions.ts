import { extraByItem } from '../../src/adventure/rules';
import { inPercent } from '../../src/core/texts/odds';
import type { Row } from './good';

const dishes: [name: string, shows: string, line: string][] = [
  ['包子', 'a steamed bun', '皮薄馅大，热气腾腾。'],
  ['馒头', 'two plain steamed rolls', '越嚼越甜的老味道。'],
  ['烤红薯', 'a baked sweet potato cut open', '捧在手里，暖到心里。'],
  ['玉米棒', 'a corn cob', '金灿灿的一口香甜。'],
  ['煎饼', 'a folded pancake', '多放葱花，少放忧愁。'],
  ['苹果', 'a red apple', '一天一个，药水少喝。'],
  ['香蕉', 'a bunch of bananas', '记得别把皮扔在路上。'],
  ['面包', 'a loaf of bread', '刚出炉，外脆里软。'],
  ['奶酪', 'a wedge of cheese', '洞越多越香，老鼠说的。'],
  ['煮鸡蛋', 'a boiled egg cut in half', '蛋黄正好流出一点点。'],
  ['饭团', 'a rice ball with seaweed', '三个角，三倍元气。'],
  ['香肠', 'a grilled sausage on a fork', '滋滋冒油，狗都跟着走。'],
  ['蘑菇汤', 'a wooden bowl of mushroom soup', '颜色正常的蘑菇，放心喝。'],
  ['烤鸡腿', 'a roast chicken leg', '冒险者的第一口肉。'],
  ['蜂蜜罐', 'a jar of honey', '小心，熊也在找它。'],
  ['葡萄', 'a bunch of grapes', '吃葡萄不吐葡萄皮。'],
  ['西瓜', 'a slice of watermelon', '夏天的声音是“咔嚓”。'],
  ['水饺', 'a plate of dumplings', '其中一个包着好运。'],
  ['面条', 'a bowl of noodles with chopsticks', '吸溜一声，路就不远了。'],
  ['烤鱼', 'a fish on a skewer', '河边现抓，篝火现烤。'],
  ['苹果派', 'a piece of apple pie', '奶奶的配方，不外传。'],
  ['炖肉锅', 'a small pot of stew', '闻到香味的宠物都不肯走。'],
  ['胡萝卜蛋糕', 'a cake with a carrot on it', '兔子出发前点名要吃。'],
  ['炸虾', 'two fried prawns', '金黄酥脆，尾巴也能吃。'],
  ['月饼', 'a moon cake', '想家的时候咬一口。'],
  ['火腿', 'a whole ham', '够一支小队吃三天。'],
  ['螃蟹', 'a steamed crab', '八条腿，八分满足。'],
  ['布丁', 'a caramel pudding', '软软地晃一晃，疲惫就没了。'],
  ['烤乳鸽', 'a roast pigeon on leaves', '林间客栈的招牌菜。'],
  ['佛跳墙', 'a lidded clay pot with steam', '香得连石像都想翻墙。'],
];

/** What a lunch box adds to an adventure. */
function boost(id: number) {
  const share = extraByItem(id, undefined);
  return `带去冒险，奖励${share === 1 ? '翻倍' : `多${inPercent(share)}`}。`;
}

/** Food for adventures. */
export const foods: Row[] = [
  ...dishes.map(([name, shows, line], i): Row => {
    return [6001 + i, name, 1 + Math.floor(i / 8), line, shows];
  }),
  [6401, '冒险便当', 1, boost(6401), 'a small lunch box'],
  [6402, '丰盛便当', 2, boost(6402), 'a lunch box with rice and an egg'],
  [6403, '豪华便当', 3, boost(6403), 'a two-storey lunch box with meat and fish'],
  [6404, '皇家便当', 4, boost(6404), 'a golden lunch box with a little flag'],
  [6501, '菲力牛排', 2, '三分熟，七分干劲。', 'a steak with rosemary'],
  [6502, '鲜鱼汤', 3, '汤色奶白，鲜掉眉毛。', 'a white fish soup in a blue bowl'],
  [6503, '刺身拼盘', 4, '今早的海，现在在盘子里。', 'a boat of raw fish slices'],
];

/** Lucky charms for adventures. */
export const charms: Row[] = [
  [6201, '英雄幸运符', 4, '带在身上，英雄总能碰见好事。', 'a red lucky pouch with a sword'],
  [6202, '宠物幸运符', 4, '挂在脖子上，宠物总能叼回好东西。', 'a green lucky pouch with a paw'],
  [6203, '装备幸运符', 4, '系在包上，路上总能捡到好装备。', 'a blue lucky pouch with a shield'],
];
