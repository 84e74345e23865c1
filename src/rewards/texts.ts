export default {
  TID_SIGN_VIDEO: '看视频领取',
  TID_SIGN_SHARE: '分享后领取',
  TID_SIGN_TOMORROW: '明天可领',
};
