import { basicId, Origin, pieceId } from '../../src/equipment/ids';
import { smithWords } from '../../src/equipment/Suits';

const SLOTS = [0, 1, 2, 3, 4, 5];

/**
 * The fifteen looks of worn things, from a wanderer's first rags to the hunter's furs. Each names its pieces by slot:
 * close weapon, ranged weapon, shield, hat, corselet, shoes.
 */
export interface Style {
  /** 1 to 15, the last two digits of the four-digit ids. */
  style: number;
  names: readonly [string, string, string, string, string, string];
  shows: readonly [string, string, string, string, string, string];
}

export const styles: readonly Style[] = [
  // The explorer.
  {
    style: 1,
    names: ['木棒', '树枝', '木盾', '草帽', '亚麻衫', '布鞋'],
    shows: ['a wooden club', 'a pointed branch', 'a shield of planks', 'a straw hat', 'a linen shirt', 'cloth shoes'],
  },
  // The smith.
  {
    style: 2,
    names: ['铁锤', '铁钉', '锅盖盾', '皮头巾', '皮围裙', '工靴'],
    shows: ['a hammer', 'a big nail', 'a pot lid', 'a leather headscarf', 'a leather apron', 'heavy work boots'],
  },
  // The shepherd.
  {
    style: 3,
    names: ['牧羊杖', '弹弓', '藤盾', '毡帽', '粗布衣', '草鞋'],
    shows: ['a crook', 'a slingshot', 'a wicker shield', 'a felt hat', 'a rough wool coat', 'straw sandals'],
  },
  // The forest hunter.
  {
    style: 4,
    names: ['猎刀', '短弓', '树皮盾', '羽毛头带', '鹿皮衣', '鹿皮靴'],
    shows: ['a hunting knife', 'a short bow', 'a bark shield', 'a feathered band', 'a deerskin vest', 'deerskin boots'],
  },
  // The seasoned beginner.
  {
    style: 5,
    names: ['短剑', '飞刀', '圆盾', '皮帽', '皮甲', '皮靴'],
    shows: ['a short sword', 'a throwing knife', 'a round shield', 'a leather cap', 'leather armour', 'leather boots'],
  },
  // The soldier.
  {
    style: 6,
    names: ['长剑', '标枪', '军盾', '铁盔', '锁子甲', '军靴'],
    shows: ['a long sword', 'a javelin', 'a blue army shield', 'an iron helmet', 'chain mail', 'army boots'],
  },
  // The corporal of the empire.
  {
    style: 7,
    names: ['阔剑', '飞斧', '鹰徽盾', '羽盔', '鳞甲', '铁护靴'],
    shows: ['a broadsword', 'a throwing axe', 'an eagle shield', 'a plumed helmet', 'scale armour', 'iron greaves'],
  },
  // The commander in heavy armour.
  {
    style: 8,
    names: ['战锤', '链锤', '塔盾', '重盔', '板甲', '板甲靴'],
    shows: ['a war hammer', 'a flail ball', 'a tower shield', 'a closed helmet', 'plate armour', 'plate boots'],
  },
  // The skull hunter.
  {
    style: 9,
    names: ['骨刀', '骨镖', '骷髅盾', '骷髅盔', '骨甲', '骨靴'],
    shows: ['a bone blade', 'a bone dart', 'a skull shield', 'a skull helmet', 'a rib armour', 'boots with bone toes'],
  },
  // The roman.
  {
    style: 10,
    names: ['罗马剑', '罗马弓', '罗马盾', '罗马盔', '罗马胸甲', '罗马战靴'],
    shows: ['a gladius', 'a long bow', 'a red curved shield', 'a red crest', 'a golden breastplate', 'laced sandals'],
  },
  // The knight of light.
  {
    style: 11,
    names: ['骑士剑', '银翼弓', '骑士盾', '骑士盔', '骑士铠', '骑士靴'],
    shows: ['a shining sword', 'a winged bow', 'a sun shield', 'a winged helmet', 'white armour', 'white boots'],
  },
  // The one-eyed captain.
  {
    style: 12,
    names: ['弯刀', '飞锚', '舵轮盾', '船长帽', '船长外套', '海盗靴'],
    shows: ['a cutlass', 'a small anchor', 'a ship wheel', 'a captain hat', 'a red captain coat', 'pirate boots'],
  },
  // The lurker of the deep.
  {
    style: 13,
    names: ['三叉戟', '鱼叉', '龟甲盾', '珊瑚冠', '海鳞甲', '蹼靴'],
    shows: ['a trident', 'a harpoon', 'a turtle shell', 'a coral crown', 'teal scales with pearls', 'finned boots'],
  },
  // The samurai.
  {
    style: 14,
    names: ['武士刀', '手里剑', '漆盾', '武士盔', '武士铠', '武士靴'],
    shows: [
      'a katana',
      'a throwing star',
      'a lacquer shield',
      'a horned helmet',
      'laced lacquer armour',
      'armoured shoes',
    ],
  },
  // The wild hunter.
  {
    style: 15,
    names: ['蛮王斧', '兽骨弓', '兽牙盾', '狼头帽', '兽皮甲', '毛皮靴'],
    shows: [
      'a double axe',
      'a bow of horn',
      'a shield with fangs',
      'a wolf hood',
      'fur with a skull belt',
      'fur boots',
    ],
  },
];

/** The looks of the ten models of five-digit ids, in the order of their last digit. */
export const models = styles.filter(({ style }) => [1, 2, 6, 8].includes(style) || style >= 10);

/** The words for things found on the road, by line and quality. */
const found = [
  ['破旧的', '粗糙的', '结实的', '沉重的', '老兵的'],
  ['磨损的', '趁手的', '猎人的', '鹰眼的', '神射的'],
  ['打补丁的', '加厚的', '带铆钉的', '镶铁的', '城卫的'],
  ['褪色的', '轻便的', '灵巧的', '无声的', '游侠的'],
  ['急躁的', '好斗的', '火爆的', '嗜血的', '狂徒的'],
];

/** One thing that a hero can wear. */
export interface Worn {
  id: number;
  name: string;
  shows: string;
  /** 1 to 6. */
  slot: number;
  style: Style;
  quality: number;
  /** 1 to 5, the attribute that it is made for; 0 for the basic things with four-digit ids. */
  line: number;
  /** 0 to 9 in five-digit ids. */
  model: number;
  /** Made by a smith, so a piece of a set; else found on the road. */
  made: boolean;
}

const basic = SLOTS.flatMap((slot) =>
  styles.map((style): Worn => {
    const quality = Math.ceil(style.style / 3);
    const id = basicId(slot, style.style);
    const name = style.names[slot]!;
    const shows = style.shows[slot]!;
    return { id, name, shows, slot: slot + 1, style, quality, line: 0, model: 0, made: false };
  }),
);

function lined(origin: number, prefixes: string[][]): Worn[] {
  const kinds = prefixes.flatMap((tiers, line) =>
    tiers.map((prefix, tier) => ({ prefix, line: line + 1, quality: tier + 1 })),
  );
  return kinds.flatMap(({ prefix, line, quality }) =>
    SLOTS.flatMap((slot) =>
      models.map((style, model): Worn => {
        const id = pieceId({ origin, line, colour: quality, slot, grade: model });
        const name = prefix + style.names[slot];
        const shows = style.shows[slot]!;
        return { id, name, shows, slot: slot + 1, style, quality, line, model, made: origin === Origin.Smith };
      }),
    ),
  );
}

/** Everything that can be worn, in id order. */
export const worn: readonly Worn[] = [...basic, ...lined(Origin.Smith, smithWords), ...lined(Origin.Road, found)].sort(
  (a, b) => a.id - b.id,
);
