export default {
  TID_CHAT_CASTILE_LIMIT: '%d级以后才能在世界频道说话',
  TID_WORLD_CHAT_BTN: '世界',
  TID_DANMAKU_CHAT_BTN: '弹幕',
  TID_DANMAKU_LUXURY_BTN: '豪华弹幕',
  TID_CHAT_EMPTY: '还没有人说话，你来起个头吧',
  TID_WORLD_CHAT: '世界聊天',
  TID_LACK_TRUMPET: '喇叭不够了',
  TID_BLOCK_CHAT: '屏蔽',
  TID_BLOCK_OK: '已屏蔽，耳根清净了',

  TID_MARQUEE_CONTENT_1: '{1}',
  TID_MARQUEE_CONTENT_2: '恭喜<color=#ffe27a>{1}</color>打通了{2}！',
  TID_MARQUEE_CONTENT_3: '恭喜<color=#ffe27a>{1}</color>获得了{2}！',
  TID_STAGE_TYPE_1: '翠绿平原',
  TID_STAGE_TYPE_2: '金沙荒漠',
  TID_STAGE_TYPE_3: '霜语雪原',
  TID_STAGE_TYPE_4: '熔火之巅',
};
