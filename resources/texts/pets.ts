const stats = ['生命值', '近战攻击', '远程攻击', '格挡防御', '暴击值', '闪避值', '远程值', '格挡值'];

/** Pets: their names and skills, the ranch, hatching, raising and the book. */
export default {
  ...Object.fromEntries(
    stats.flatMap((stat, i) => [
      [`PET_ILLUSTRATED_ADD_${10 + i}`, `${stat}+%d`],
      [`TID_PROP_${10 + i}`, stat],
    ]),
  ),
  TID_PET_WISDOM: '智慧之书',
  TID_PET_HATCH_LESS: '还没有宠物蛋',
  PET_SET_C: '点击更换',

  PET_ASSIST: '协助',
  PET_TROOPS: '阵型',
};
