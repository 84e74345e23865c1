/**
 * Holds the texts about the hero, where `body` and `value` colour the skill descriptions: brown
 * for the sentence, green for the numbers in it. Names in angle brackets such as `mult` or `times`
 * are placeholders that stay in the text as they are; nothing here fills them in.
 */
const body = (text: string) => `<color=#74380D>${text}</color>`;
/**
 * Works only inside `body`: it closes the brown span, adds the green one and opens brown again,
 * which the end of `body` then closes. Used alone, it would leave one end too many and a span
 * open.
 */
const value = (text: string) => `</color><color=#267324>${text}</color><color=#74380D>`;

/** The hero's attributes, skills and talents. */
export default {
  TID_HERO: '角色',

  TID_HP_VALUE: '生命值',
  TID_CLOSE_HURT: '近战攻击',
  TID_RANGE_HURT: '远程攻击',
  TID_RANGE_VALUE: '远程值',
  TID_BLOCK_HURT: '格挡防御',
  TID_BLOCK_VALUE: '格挡值',
  TID_DODGE_VALUE: '闪避值',
  TID_CRIT_VALUE: '暴击值',

  TID_PROP_1: '蛮力',
  TID_PROP_2: '投掷',
  TID_PROP_3: '格挡',
  TID_PROP_4: '闪避',
  TID_PROP_5: '暴击',
  TID_PROP_DESC_1: '每点增加近战攻击2',
  TID_PROP_DESC_2: '每点增加远程攻击3、远程值2、生命值3',
  TID_PROP_DESC_3: '每点增加格挡防御2、格挡值2、生命值5',
  TID_PROP_DESC_4: '每点增加闪避值2、生命值5',
  TID_PROP_DESC_5: '每点增加暴击值2、生命值5',
  TID_PROP_DESC: '属性说明',

  TID_SKILL_1: '连斩',
  TID_SKILL_DESC_1: body(`连续进行7次攻击，每次造成${value('【近战攻击*<mult>%+<add>】')}点伤害`),
  TID_SKILL_DESC_1_0: '连续进行7次攻击，一次比一次快',
  TID_SKILL_DESC_2: body(
    `造成${value('【远程攻击*<mult>%+<add>】')}点伤害，并让对手中毒${value('<times>')}回合，每回合损失${value('【远程攻击*<buffMult>%+<buffAdd>】')}点生命`,
  ),
  TID_SKILL_DESC_2_0: '用淬毒的刀刃攻击，让对手持续掉血',
  TID_SKILL_DESC_3: body(`造成${value('【近战攻击*<mult>%+<add>】')}点伤害，并击晕对手${value('<times>')}回合`),
  TID_SKILL_DESC_3_0: '举盾猛撞，把对手撞得眼冒金星',
  TID_SKILL_DESC_4: body(`喝下药水，恢复${value('【近战攻击*<mult>%+<add>】')}点生命`),
  TID_SKILL_DESC_4_0: '喝下药水，恢复一部分生命',
  TID_SKILL_DESC_5: body(`撑起护盾，吸收${value('【远程攻击*<mult>%+<add>】')}点伤害，持续${value('<times>')}回合`),
  TID_SKILL_DESC_5_0: '撑起护盾，替你挡住伤害',

  TID_TALENT_1: '',
  TID_TALENT_2: '思考',
  TID_TALENT_3: '信仰',
  TID_TALENT_4: '吸血',
  TID_TALENT_TIPS: '通过竞技场获得',
};
