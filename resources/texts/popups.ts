/** Tips about items, received items, and the way into the game. */
export default {
  TID_ALERT: '提示',

  TID_REWARD_ITEMS: '获得物品',
  TID_SHARE_5: '炫耀并领取',
  TID_SHARE_8: '炫耀并领取',

  TID_RECHARGE_WEIXIN_MONTH: '钻石月卡',
  TID_RECHARGE_WEIXIN_MONTH_2: '宠物月卡',
  TID_RECHARGE_WEIXIN_WEEK: '钻石周卡',
  TID_MONTH_DESC: '三十天里每天都能领一份钻石，越早拿越划算！',
  TID_MONTH2_DESC: '三十天里每天给宠物加餐，小伙伴们会很开心！',
  TID_WEEK_DESC: '七天里每天都能领一份钻石！',

  TID_LOADING: '载入资源中，请稍等...',
  TID_LOAD_FAIL: '网络有点慢，没能准备好。\n再试一次吧？',
  TID_BACK: '返回',
};
