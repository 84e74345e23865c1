/** What heroes wear. */
export default {
  TID_WEAR_BEST: '一键换装',
  TID_WORN_NOW: '已穿上',
};
