/** Fights: the battle screen, its results, and duels with other players. */
export default {
  TID_AUTO_FIGHT_ING: '自动战斗中',
  TID_UNLOCK_NEED_HERO_LEVLE: '角色等级还不够，再练一练就能学会',
  TID_FIGHT_RESULT_SUCCESS: '挑战奖励',
  TID_FIGHT_RESULT_FAIL: '别灰心，试试这些办法',
  TID_FIGHT_RESULT_FAIL_VIEW_0: '培养宠物',
  TID_FIGHT_RESULT_FAIL_VIEW_1: '出门冒险',

  TID_ARREST_SUCCESS: '抓捕成功',
  TID_ARREST_FAIL: '抓捕失败',
  TID_REBEL_SUCCESS: '反抗成功，自由啦',
  TID_REBEL_FAIL: '反抗失败，再忍一忍',
  TID_SNATCH_SUCCESS: '抢夺成功',
  TID_SNATCH_FAIL: '抢夺失败',
  TID_SPORTS_WIN: '挑战成功',
  TID_SPORTS_FAIL: '挑战失败',
  TID_SLAVE_IN_CATCH: '有人正在抓捕他，晚一步啦',
  TID_SLAVE_IN_BATTLE: '他正在战斗，过一会儿再来',
  TID_RANK_33: '对手的名次变了，换一个对手吧',
  TID_RANK_34: '对手正在战斗，请稍等',
  TID_RANK_35: '你的名次变了，请重新选择对手',
};
