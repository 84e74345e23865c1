import { SPINS_PER_BOX } from './rules';

export default {
  TID_FRUIT_MACHINE: '幸运转盘',
  TID_FRUIT_STAKE: '倍数',
  TID_FRUIT_BUFF: '城堡加成中',
  TID_FRUIT_HINT: `每次消耗摇奖卷和少许体力，转满${SPINS_PER_BOX}次开宝箱`,
  TID_FRUIT_MACHINE_1: '自动',
  TID_FRUIT_MACHINE_CONTINUILY_CLICK_START: '自动转起来啦',
  TID_FRUIT_MACHINE_CONTINUILY_CLICK_STOP: '自动停下来了',
  TID_BOX_INSUFFICIENT_QUANTITY: '再转几次，宝箱就来了',
  TID_BOX_3: '等转盘停下来再开宝箱吧',
  TID_TURNTABLE_SHARE_TEXT_1: '好运要分享！告诉朋友就有礼物',
  TID_CASTLE_UPGRADED_SHARE_TEXT: '升级啦！快告诉朋友们吧',
};
