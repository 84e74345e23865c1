/** Its text is for the log, its code the host's own. */
export interface WeChatError {
  errMsg: string;
  errCode?: number;
}

/** How most calls answer. */
export interface Answers<T> {
  success?(result: T): void;
  fail?(error: WeChatError): void;
}

/** How the game was opened, or came back. */
export interface WeChatLaunch {
  scene: number;
  query: Record<string, string>;
  referrerInfo?: { appId?: string; extraData?: unknown };
  isSticky?: boolean;
}

/** What WeChat tells of a player who has agreed to it. */
export interface WeChatUser {
  nickName: string;
  avatarUrl: string;
  city: string;
  country: string;
  gender: number;
  province: string;
}

export interface ShareContent {
  title?: string;
  imageUrl?: string;
  query?: string;
  /** Only old versions tell how it ended. */
  success?(): void;
  fail?(): void;
}

export interface RewardedVideo {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  /** Old versions tell nothing of how it ended. */
  onClose(listener: (result?: { isEnded: boolean }) => void): void;
  onError(listener: (error: Required<WeChatError>) => void): void;
}

/** An unseen button of the host's own, above the game: only its touch may ask who the player is. */
export interface UserInfoButton {
  onTap(listener: (result: { userInfo?: WeChatUser }) => void): void;
  destroy(): void;
}

export interface MiniProgram {
  appId: string;
  path?: string;
  envVersion?: 'develop' | 'trial' | 'release';
  /** Where the player comes from: for the host's own game club alone. */
  scene?: number;
  sourcetype?: number;
}

/** WeChat's accounts, payments, shares and videos, as far as the game calls them. `host/wechat.ts` has them checked. */
export interface WeChat {
  // The player
  login(options: { timeout?: number } & Answers<{ code: string }>): void;
  /** Fails when the login has run out. */
  checkSession(options: Answers<unknown>): void;
  createUserInfoButton(options: {
    type: 'text';
    text: string;
    style: {
      left: number;
      top: number;
      width: number;
      height: number;
      lineHeight: number;
      backgroundColor: string;
      color: string;
      textAlign: 'center';
      fontSize: number;
      borderRadius: number;
      borderColor: string;
      borderWidth: number;
    };
  }): UserInfoButton;

  // Coming and going
  getLaunchOptionsSync(): WeChatLaunch;
  onShow(listener: (launch: WeChatLaunch) => void): void;
  offShow(listener: (launch: WeChatLaunch) => void): void;
  navigateToMiniProgram(options: MiniProgram & Answers<unknown>): void;
  openCustomerServiceConversation(options: {
    sessionFrom?: string;
    showMessageCard?: boolean;
    sendMessageTitle?: string;
    sendMessagePath?: string;
    sendMessageImg?: string;
  }): void;

  // Shares
  showShareMenu(options: { withShareTicket?: boolean }): void;
  shareAppMessage(content: ShareContent): void;
  /** What the menu's own share button sends. A later listener replaces the one before. */
  onShareAppMessage(listener: () => ShareContent): void;

  // Payments and videos
  requestMidasPayment(
    options: {
      mode: 'game';
      offerId: string;
      buyQuantity: number;
      env: 0 | 1;
      currencyType: 'CNY';
      platform: 'android';
      zoneId: string;
      outTradeNo: string;
    } & Answers<unknown>,
  ): void;
  /** Without `multiton` there is but one video, whatever the ad unit. */
  createRewardedVideoAd(options: { adUnitId: string; multiton?: boolean }): RewardedVideo;

  // Signs of its own
  showToast(options: { title: string; icon?: 'success' | 'none'; duration?: number }): void;
  showLoading(options: { title: string; mask?: boolean }): void;
  hideLoading(options?: object): void;
  previewImage(options: { urls: string[]; current?: string }): void;
  /** Into the player's own album. */
  saveImageToPhotosAlbum(options: { filePath: string } & Answers<unknown>): void;
  /** Into a file that lasts until the game ends. */
  downloadFile(options: { url: string } & Answers<{ tempFilePath: string; statusCode: number }>): void;
}
