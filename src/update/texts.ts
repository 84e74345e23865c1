export default {
  TID_CHECK_UPDATE: '检查更新',
  TID_UPDATING: '正在更新',
  TID_UPDATE_FINISH: '更新完成',
  TID_UPDATE_FAIL_3: '更新失败，请重新安装游戏',
  TID_UPDATE_FAIL_4: '更新失败，请检查网络后重试',
  TID_UPDATE_FAIL_5: '已经是最新版本',
  TID_UPDATE_NOT_KEPT: '手机空间不足，更新没有保存。清理一下再试，或先进入游戏',
  TID_ENTER_GAME: '进入游戏',
  TID_NEW_PACKAGE: '有版本更新，请前往应用商店下载',
  TID_UPDATE_ASK: '当前有更新包, 是否更新?',
  TID_UPDATE: '更新',
  TID_RESTART: '重启',
};
