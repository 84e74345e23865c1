export default {
  TID_UPGRADE_TITLE: '升级啦',
  TID_CHAR_UPGRADE_2: 'LV',
  TID_CHAR_UPGRADE_3: '体力上限',
  TID_CHAR_UPGRADE_5: '已解锁',
  TID_CHAR_UPGRADE_6: '%d级解锁',
  TID_ADVENTURE_UNLOCK: '%d级开放',
};
