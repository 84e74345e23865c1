/*
 * Holds the table of all items that are not worn. Most are written out as rows and turned into
 * goods by `list`, which adds the group and the bag page; outfit scraps, blueprints, cards and
 * random chests are generated, with ids, names and qualities computed from their position in a
 * short list. The blocks are joined by kind and not by number, for example outfits from 2100 after
 * tickets up to 3010, so the whole list is sorted by id at the end.
 */
import { HOUR } from '../../src/core/time';
import { QUICK_BATTLE } from '../../src/stage/rules';
import { type Good, Group, list, type Row, Way } from './good';
import { charms, foods } from './provisions';

/**
 * Short names for the rows below; the number of each way stays defined in `Way`.
 */
const { Arena, ArenaShop, Events, Friends, Mine, PetCall, Shop, Stages } = Way;

/**
 * Rows without ways get an empty list from `list`.
 */
const battle: Row[] = [
  [1001, '生命药水', 1, '咕咚一口，伤口就不疼了。', 'a round flask of red potion'],
  [1002, '力量药水', 2, '喝下去，胳膊立刻粗了一圈。', 'a square flask of orange potion with a fist on it'],
  [1003, '时光药水', 3, '时间打了个盹，技能醒得更快。', 'a flask shaped like an hourglass, blue sand'],
  [1004, '烈焰卷轴', 2, '展开时请离自己的眉毛远一点。', 'a rolled scroll with a flame seal'],
  [1005, '迷雾卷轴', 2, '让对手在雾里找不着北。', 'a rolled scroll with a violet cloud seal'],
  [1006, '惊雷卷轴', 3, '晴天里的一道霹雳。', 'a rolled scroll with a lightning seal'],
];

const points: Row[] = [
  [2003, '属性点', 3, '用来提升英雄的五项属性。', 'a blue star badge with an arm', [ArenaShop]],
  [2004, '技能点', 3, '用来学习和提升英雄技能。', 'a red star badge with crossed swords', [ArenaShop]],
  [2005, '天赋点', 4, '用来点亮英雄的天赋。', 'a violet star badge with a glowing eye', [ArenaShop]],
];

/**
 * The hours are worked out from the rule itself, so the text follows when the rule changes. The
 * result is not rounded, so the duration should be a whole number of hours.
 */
const quickBattle = `在“快速战斗”里使用，立刻领取${QUICK_BATTLE / HOUR}小时的战斗收益。`;

const tickets: Row[] = [
  [2006, '竞技场积分', 3, '竞技场商店购买消耗品', 'a silver medal with two crossed swords', [Arena]],
  [2007, '矿石', 2, '矿坑里挖来的宝贝，用来升级城堡。', 'a lump of ore with golden veins', [Mine]],
  [2008, '摇奖卷', 3, '投进幸运转盘，听听好运的声音。', 'a golden ticket with a cherry', [Shop, Events]],
  [2009, '扫荡卷', 2, quickBattle, 'a wooden token with a running boot', [Shop, ArenaShop, Events]],
  [
    2010,
    '宠物召唤券',
    3,
    '对着祭坛喊一声，看看谁会跑来和你做朋友。',
    'a blue ticket with a paw',
    [PetCall, ArenaShop, Events],
  ],
  [3001, '通缉令', 3, '把欺负过你的家伙贴上墙，请全世界帮忙教训他。', 'a wanted poster with a grumpy face', [Shop]],
  [3003, '喇叭', 2, '让整个世界都听见你的声音。', 'a brass trumpet', [Shop]],
  [3004, '改名卡', 3, '每次改名消耗一个改名卡', 'a name card with a quill', [Shop]],
  [3005, '形象卡', 3, '每次修改形象，需要消耗一个形象卡', 'a card with a mirror', [Shop]],
  [3007, '瞄准镜', 2, '看清石弹的去路，弹弓例无虚发。', 'a brass spyglass', [Shop]],
  [3008, '进攻许可证', 3, '今天还没打够？凭此证再攻一次。', 'a sealed letter with a red castle stamp', [Shop]],
  [3010, '炮弹', 1, '弹弓用的石弹，又圆又沉。', 'a round stone ball', [Shop, Mine]],
];

const eggs: Row[] = [
  [3201, '花斑蛋', 2, '蛋壳上的花斑会跟着心跳一闪一闪。', 'an egg with green spots', [Events]],
  [3202, '森林蛋', 3, '带着青苔的清香，里面的小家伙已经在打呼噜。', 'an egg with leaves painted on it', [Events]],
  [3203, '蟾蜍蛋', 3, '摇一摇，能听见“呱”的一声。', 'a green bumpy egg in a lily leaf', [ArenaShop]],
  [3204, '小猪蛋', 4, '圆滚滚、粉嘟嘟，闻到饭香就会滚过来。', 'a pink egg with a curly tail', [Events]],
  [3205, '金猪蛋', 4, '沉甸甸的，里面的小猪睡得正香。', 'a golden egg with a curly tail', [Events]],
  [3206, '王者蛋', 5, '戴着小王冠的蛋，孵出来的一定不简单。', 'a violet egg wearing a little crown', [Events]],
  [3207, '白色宠物蛋', 1, '普普通通的蛋，装着不普通的期待。', 'a plain cream egg in a nest'],
  [3208, '蓝色宠物蛋', 3, '蓝得像清晨的湖，里面的小家伙很有精神。', 'a blue egg with white waves', [ArenaShop, Events]],
  [3209, '紫色宠物蛋', 4, '壳上有星星在转，强大的伙伴就要醒了。', 'a violet egg with golden stars', [Events]],
];

/**
 * The last number is the experience that one piece gives. The description repeats it as plain
 * text, so both have to be changed together.
 */
const petFood: Row[] = [
  [3301, '初级口粮', 1, '宠物最爱的小饼干，吃一块增加1000经验。', 'a bone biscuit', [Shop, ArenaShop, Events], 1000],
  [3302, '中级口粮', 2, '喷香的肉干，一块增加2000经验。', 'dried meat on a plate', [Shop, Events], 2000],
  [3303, '高级口粮', 3, '慢火炖的大鱼，吃一份增加5000经验。', 'a grilled fish on a plate', [Shop, Events], 5000],
  [3304, '特级口粮', 4, '排队才吃得到，一份增加10000经验。', 'a drumstick with herbs', [Shop, Events], 10000],
];

/**
 * The two families run in parallel: 3401 to 3405 and 3501 to 3505 rise in quality from 1 to 5 with
 * the last digit. 3400 and 3500 are what the texts of the golden ones say they are exchanged for.
 */
const stars: Row[] = [
  [3400, '进化石', 3, '宠物突破到下一颗星时要用。', 'a violet crystal with a star', [Shop, ArenaShop, Events]],
  [3401, '绿进化结晶', 1, '可以在熔炉里换成别的进化结晶。', 'one small green crystal shard'],
  [3402, '青进化结晶', 2, '可以在熔炉里换成别的进化结晶。', 'two teal crystal shards'],
  [3403, '蓝进化结晶', 3, '可以在熔炉里换成别的进化结晶。', 'three blue crystal shards'],
  [3404, '紫进化结晶', 4, '可以在熔炉里换成别的进化结晶。', 'a cluster of violet crystals'],
  [3405, '金进化结晶', 5, '可以在福利的“旧物回收”里换进化石。', 'a great cluster of golden crystals'],
  [3500, '生命之尘', 2, '闪着微光，用来点亮宠物的星。', 'a heap of glowing green dust', [Shop, ArenaShop, Events]],
  [3501, '绿生命精华', 1, '可以在熔炉里换成别的生命精华。', 'a small bottle with a green drop'],
  [3502, '青生命精华', 2, '可以在熔炉里换成别的生命精华。', 'a teal bottle with a leaf'],
  [3503, '蓝生命精华', 3, '可以在熔炉里换成别的生命精华。', 'a blue bottle with a heart'],
  [3504, '紫生命精华', 4, '可以在熔炉里换成别的生命精华。', 'a violet bottle with a flower'],
  [3505, '金生命精华', 5, '可以在福利的“旧物回收”里换生命之尘。', 'a golden bottle with wings'],
];

const materials: Row[] = [
  [3702, '强化石碎片', 1, '攒够了，可以在福利的“旧物回收”里换强化石。', 'a few grey-blue stone chips'],
  [
    3703,
    '初级强化石',
    2,
    '用来强化装备部位，越敲越结实。',
    'a blue stone with a hammer mark',
    [Stages, Shop, ArenaShop],
  ],
  [3901, '庆典徽章', 3, '新服庆典的纪念徽章，可以换取好礼。', 'a festive badge with ribbons', [Stages, Events]],
  [8001, '黑精石原石', 1, '还没打磨，拿在手里暖暖的。', 'a rough black stone, violet glint'],
  [8101, '黑精石', 2, '锻造装备的材料，黑得发亮。', 'a cut black gem', [Stages, ArenaShop, Events]],
  [
    8102,
    '蓝精石',
    3,
    '锻造装备的材料，里面像藏着一片海。',
    'a cut blue gem with a silver rim',
    [Stages, ArenaShop, Events],
  ],
  [
    8103,
    '紫精石',
    4,
    '锻造装备的材料，只在深夜里发光。',
    'a cut violet gem with a golden rim',
    [Stages, ArenaShop, Events],
  ],
  [
    8104,
    '龙精石',
    5,
    '锻造装备的顶级材料，据说是龙的眼泪。',
    'a cut orange gem held by a dragon claw',
    [Stages, ArenaShop],
  ],
];

/**
 * The nine ids after each outfit belong to its scraps, 2101 to 2109 for 2100, so outfits must be
 * at least 10 apart.
 */
const outfits: Row[] = [
  [2100, '刺客套装', 4, '影子里走出来的人，脚步比猫还轻。', 'a dark hooded cloak with a red scarf', [Events]],
  [2110, '魔法套装', 5, '星星缝的长袍，喷嚏会冒火花。', 'a blue robe with stars and a pointed hat', [Events]],
];

/**
 * The position gives the id, 9001 to 9009, and the number of the picture. The card text speaks of
 * nine different cards, so the length matters as well.
 */
const cardNames = ['晨曦', '麦浪', '风车', '彩虹', '灯塔', '萤火', '极光', '流星', '王冠'];
/**
 * The position picks the hundred in the blueprint's id, so a new part belongs at the end;
 * inserting one earlier would renumber those after it.
 */
const blueprintParts = ['武器', '远程', '盾牌', '头盔', '铠甲', '战靴'];
/**
 * Chests use all ten grades, blueprints only the first nine. An eleventh would run into the next
 * colour's ids, because each colour has room for ten.
 */
const grades = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];
/**
 * The position sets both the quality, from 1 to 3, and the block of ten ids.
 */
const colours: [name: string, shows: string][] = [
  ['白色', 'a grey chest with a question mark'],
  ['绿色', 'a green chest with a question mark'],
  ['蓝色', 'a blue chest with a question mark'],
];

/** Every item that is not worn, in id order. */
export const goods: readonly Good[] = [
  ...list(Group.Battle, 3, battle),
  ...list(Group.Points, 3, points),
  ...list(Group.Tickets, 3, tickets),
  ...outfits.flatMap((outfit) => {
    // Skips the outfit's quality and description; scraps have their own.
    const [id, name, , , shows] = outfit;
    const scraps = Array.from({ length: 9 }, (_, i): Row => {
      // Scraps count from 1 in id and name, so the first piece of 2110 is 2111. Their quality is 3
      // whatever the outfit's is.
      return [id + i + 1, `${name}碎片${i + 1}`, 3, `集齐九片，拼成${name}。`, shows, [Events]];
    });
    // `Row` has no place for `scrapOf`, so it is added once `list` has made the goods.
    return [
      ...list(Group.Outfit, 4, [outfit]),
      ...list(Group.Outfit, 4, scraps).map((scrap) => ({ ...scrap, scrapOf: id })),
    ];
  }),
  ...list(Group.Egg, 3, eggs),
  ...list(Group.PetFood, 3, petFood),
  ...list(Group.Star, 3, stars),
  ...list(Group.Material, 4, materials),
  ...list(Group.Food, 2, foods),
  ...list(Group.Charm, 2, charms),
  ...blueprintParts.flatMap((part, f) =>
    list(
      Group.Blueprint,
      4,
      Array.from({ length: 9 }, (_, t): Row => {
        const name = `${grades[t]}阶${part}图纸`;
        // The word for ranged is no noun by itself, so the description adds "weapon"; the item's
        // name keeps the short form.
        const thing = part === '远程' ? '远程武器' : part;
        const description = `铁匠看得懂的图纸，可以锻造${grades[t]}阶${thing}。`;
        // Quality rises with every second grade: the fifth grade (t = 4) has 1 + 2 = 3, the ninth
        // 5. For the third part (f = 2) that fifth grade gets id 7101 + 200 + 4 = 7305.
        return [7101 + f * 100 + t, name, 1 + (t >> 1), description, 'a blueprint'];
      }),
    ),
  ),
  ...list(
    Group.Cards,
    4,
    cardNames.map((name, i): Row => {
      return [
        9001 + i,
        `${name}卡片`,
        4,
        '集齐九张不同的卡片，可以兑换本月大奖。',
        `picture card ${i + 1}`,
        [Stages, Friends],
      ];
    }),
  ),
  ...list(Group.Mystery, 0, [
    [
      40001,
      '神秘装备',
      3,
      '谁也不知道下一件是什么，这才有意思。',
      'a chest with a question mark and a sword',
      [Stages],
    ],
    [40002, '神秘物品', 3, '打开之前，它可以是任何东西。', 'a sack with a question mark', [Stages]],
  ]),
  ...colours.flatMap(([colour, shows], c) =>
    list(
      Group.Mystery,
      0,
      grades.map((grade, g): Row => {
        const name = `${colour}${grade}阶随机装备`;
        // The third grade in green (c = 1, g = 2) becomes 40015 with quality 2. Its picture is
        // borrowed from 40013, the first of its colour, so ten grades share one chest.
        return [40003 + c * 10 + g, name, c + 1, `随机获得一个${colour}${grade}阶装备`, shows, [Stages]];
      }),
    ).map((good) => ({ ...good, looksLike: 40003 + c * 10 })),
  ),
].sort((a, b) => a.id - b.id);
