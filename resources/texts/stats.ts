/** The stats of heroes and pets, from the tenth number on. */
export const STATS = ['生命值', '近战攻击', '远程攻击', '格挡防御', '暴击值', '闪避值', '远程值', '格挡值'];

/** What stats are called, by their names and by the numbers that tables give them. */
export default {
  ...Object.fromEntries(
    STATS.flatMap((stat, i) => [`TID_PROP_${10 + i}`, `SUIT_PROPERIES_${10 + i}`].map((key) => [key, stat])),
  ),

  TID_HP_VALUE: '生命值',
  TID_CLOSE_HURT: '近战攻击',
  TID_RANGE_HURT: '远程攻击',
  TID_RANGE_VALUE: '远程值',
  TID_BLOCK_HURT: '格挡防御',
  TID_BLOCK_VALUE: '格挡值',
  TID_DODGE_VALUE: '闪避值',
  TID_CRIT_VALUE: '暴击值',

  SUIT_PROPERIES_1: '蛮力',
  SUIT_PROPERIES_2: '投掷',
  SUIT_PROPERIES_3: '格挡',
  SUIT_PROPERIES_4: '闪避',
  SUIT_PROPERIES_5: '暴击',
  SUIT_PROPERIES_6: '近战攻击',
  SUIT_PROPERIES_7: '远程值',
  SUIT_PROPERIES_8: '远程攻击',
  SUIT_PROPERIES_9: '格挡值',
};
