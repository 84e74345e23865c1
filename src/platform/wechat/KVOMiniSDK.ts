import { host } from '../../host/host';
import { joinFields } from '../joinFields';
import type { KvoPayRecord } from '../KvoPayRecord';
import { type FollowOptions, kvoAd } from './follow/kvoAd';
import { KvoAccount, ShareEvent } from './KvoAccount';
import { below, type Fields, type KvoOptions, withQuery } from './KvoClient';
import { KvoPayments } from './KvoPayments';
import { KvoRanks } from './KvoRanks';
import type { Answers, KvoAdInfo, KvoReply, KvoShare } from './records';
import { settings } from './settings';

const MISSING = {
  wxAppId: '请填入微信小程序的ID（请登录微信后台查看）',
  channel: '请填入channel（Kvo平台提供的渠道ID）',
  appId: '请填入appId（Kvo平台提供的游戏ID）',
};

interface Jump {
  appId?: string;
  path?: string;
  data?: Fields;
  envVersion?: 'develop' | 'trial' | 'release';
  /** Called when the player stays here. */
  fail?(): void;
}

/** The Kvo platform's kit for WeChat: accounts, shares, ads, payments and ranks. */
export class KVOMiniSDK extends KvoAccount {
  private readonly payments = new KvoPayments(this);
  private readonly ranks = new KvoRanks(this);

  /** Null when an id is missing, which the log names. */
  static create(options: KvoOptions) {
    const missing = (['wxAppId', 'channel', 'appId'] as const).find((name) => !options[name]);
    if (missing) console.warn(MISSING[missing]);
    return missing ? null : new KVOMiniSDK(options);
  }

  /** Shares the game with a link that names the sharer. */
  onSetShareOperate({ title, imageUrl, query = '', shareId, fastShare, success, fail }: KvoShare) {
    const { wechat } = host;
    const sharer = this._USER_INFO && `kvorfid=${this._USER_INFO.uid}${shareId ? `&shareId=${shareId}` : ''}`;
    const content = {
      title,
      imageUrl,
      query: [query, sharer].filter(Boolean).join('&'),
      success: () => {
        this.uploadShareInfo({ shareId });
        success?.();
      },
      fail: () => fail?.(),
    };
    const begin = () => {
      this.uploadShareInfo({ shareId, eventType: ShareEvent.Begun });
      return content;
    };
    wechat?.showShareMenu({});
    if (fastShare) wechat?.shareAppMessage(begin());
    else wechat?.onShareAppMessage(begin);
  }

  getKvoAdInfo({ id, success, fail }: { id?: string } & Answers<KvoAdInfo>) {
    const appid = id || this.getAppId();
    const sec = host.now();
    const sign = this.md5(`${appid}${sec}${settings.kvoAdKey}`);
    this.getData(below(settings.kvoServiceAddress, 'tinyadc'), { appid, sec, sign }, (reply) => {
      if (reply.result !== 1) return fail?.(reply);
      const home = reply.home as { img?: unknown } | undefined;
      if (typeof home?.img === 'string') home.img = home.img.split(',');
      success?.(reply as KvoAdInfo);
    });
  }

  /** A panel that invites to follow the platform's account. */
  kvoAd(options: FollowOptions) {
    return new kvoAd(this, options);
  }

  /** Opens another mini program; without an id the platform's own. */
  goToKvo({ appId = settings.kvoMiniProgram, path = 'pages/main/main', data, envVersion, fail }: Jump) {
    const query = joinFields({ ...data, kvofrom: this.getWxAppId() });
    host.wechat?.navigateToMiniProgram({
      appId,
      path: withQuery(path, query),
      ...(envVersion && { envVersion }),
      fail,
    });
  }

  /** `isTest`: no money is taken. `isConverted`: he pays in the platform's mini program, as always on iPhones. */
  chooseKVOPay(request: KvoPayRecord, _handlers: object = {}, isTest = false, isConverted = false) {
    this.payments.pay(request, isTest, isConverted);
  }

  /** Asks for the goods of an order that was paid, or may have been, without signs on the screen. */
  settle(request: KvoPayRecord) {
    this.payments.settle(request);
  }

  postRankInfo(options: { id?: string | number; value?: number } & Answers<KvoReply>) {
    this.ranks.post(options);
  }
  getRankInfo(options: { id?: string | number; bef?: boolean; page?: number } & Answers<KvoReply>) {
    this.ranks.get(options);
  }
  getTinyRankInfo(options: { page?: number; type?: number } & Answers<KvoReply>) {
    this.ranks.getTiny(options);
  }
}
