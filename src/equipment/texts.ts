/** What heroes wear. */
export default {
  ...Object.fromEntries(
    [...'一二三四五六七八九'].map((grade, i) => [`TID_FORGE_GRADE_${i + 1}`, `锻造·${grade}阶装备`]),
  ),
  TID_FORGE_GRADE_DETAILS: '铁匠看懂了新图纸，商人也有卖',
};
