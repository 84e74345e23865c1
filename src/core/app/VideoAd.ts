/** The places that offer a rewarded video. */
export const VideoAdScene = { SIGN: 1, STAGE: 2, VIT: 3, STORE: 4, TRAVEL: 5, PET: 6 } as const;

/** What the player reads when a video fails, by the host's error code. */
export const VideoAdError: Readonly<Record<number, string>> = {
  0: '无合适的广告',
  1000: '后端接口调用失败',
  1001: '参数错误',
  1002: '广告单元无效',
  1003: '内部错误',
  1004: '无合适的广告',
  1005: '广告组件审核中',
  1006: '广告组件被驳回',
  1007: '广告组件被封禁',
  1008: '广告单元已关闭',
  9999: '拉取广告失败',
};
