/** What leads from the game to its platform, and what stands in for one in local play. */
export default {
  TID_GAME_CLUB: '游戏圈',
  TID_TRANSFER: '点击前往',
  TID_INVITE_QQ: '礼包领取',
  TID_INVITE_QQ_COPY: '复制群号',

  TID_STAND_IN: '本地试玩',
  TID_STAND_IN_PAY: '付款',
  TID_STAND_IN_PAY_LATE: '过一会儿才到账',
  TID_STAND_IN_REFUSE: '不付了',
  TID_STAND_IN_VIDEO: '这里会播放一段视频',
  TID_STAND_IN_SEEN: '看完了',
  TID_STAND_IN_LEFT: '中途关掉',
  TID_STAND_IN_SHARE: '这里会打开分享',
};
