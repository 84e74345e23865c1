import { GAME_NAME } from './rules';

export default {
  TID_LAND: '登录',
  TID_LAND_WRONG: '请填好账号和密码，不能有表情或特殊符号',
  TID_LAND_ACCOUNT_SHORT: '请先填写账号',
  TID_LAND_PASSWORD_SHORT: '请先填写密码',
  TID_OPPO_LOGIN_FAIL: '登录没有成功，请再试一次',
  TID_VIVO_1: '登录没有成功，请再试一次',

  TID_SHARE_GROUP_TIP: '分享没有完成，再试一次吧',

  TID_TRANSFER: '点击前往',
  TID_INVITE_QQ: '礼包领取',
  TID_INVITE_QQ_COPY: '复制群号',
  TID_ADD_MINI_PROGRAM: '添加小程序',
  TID_ADD_MINI_PROGRAM_1: '1.点击',
  TID_ADD_MINI_PROGRAM_2: '“右上角三个点”',
  TID_ADD_MINI_PROGRAM_3: '2.点击',
  TID_ADD_MINI_PROGRAM_4: '“添加到我的小程序”',
  TID_ADD_MINI_PROGRAM_5: '3.点击',
  TID_ADD_MINI_PROGRAM_6: '“关闭圆圈”',
  TID_ADD_MINI_PROGRAM_7: '4.点击我的小程序',
  TID_ADD_MINI_PROGRAM_8: `“${GAME_NAME}”开启游戏`,
  TID_ADD_MINI_PROGRAM_10: '最近使用',
  TID_ADD_MINI_PROGRAM_11: GAME_NAME,
  TID_ADD_MINI_PROGRAM_12: '我的小程序',
  TID_ADD_MINI_PROGRAM_14: '领取%d钻石礼包',
  TID_MORE_GAME: '更多游戏',
  TID_MORE_GAME_NONE: '这里还没有别的游戏',

  TID_STAND_IN: '本地试玩',
  TID_STAND_IN_PAY: '付款',
  TID_STAND_IN_PAY_LATE: '过一会儿才到账',
  TID_STAND_IN_REFUSE: '不付了',
  TID_STAND_IN_VIDEO: '这里会播放一段视频',
  TID_STAND_IN_SEEN: '看完了',
  TID_STAND_IN_LEFT: '中途关掉',
  TID_STAND_IN_SHARE: '这里会打开分享',

  TID_NOT_PAID: '付款没有成功，请再试一次',
  TID_PAID_ARRIVED: '%s已到账',
};
