import { md5 } from 'js-md5';
import { type HttpReply, host } from '../../host/host';
import type { WeChatLaunch } from '../../host/minigame/WeChat';
import { REQUEST_TIMEOUT } from '../../net/settings';
import { joinFields } from '../joinFields';
import { parseReply } from '../parseReply';
import type { KvoReply } from './records';

export interface KvoOptions {
  /** The game's id with WeChat, and with the platform. */
  wxAppId: string;
  appId: string;
  channel: string;
}

export type Fields = Readonly<Record<string, unknown>>;

const GUID = 'KVO_GUID';

/** An address below `base`. Without a base it is empty, and nothing is sent. */
export const below = (base: string, path: string) => base && base + path;

export const withQuery = (address: string, query: string) => `${address}${address.includes('?') ? '&' : '?'}${query}`;

/** Requests to the platform, which also tell how the game was opened. */
export class KvoClient {
  readonly md5 = md5;
  private launch: WeChatLaunch | null = null;
  private channel: string;

  constructor(private readonly options: KvoOptions) {
    this.channel = options.channel;
    if (!host.wechat) return;
    this.setLaunch(host.wechat.getLaunchOptionsSync());
    host.wechat.onShow((launch) => this.setLaunch(launch));
  }

  /** Takes the channel from the link that opened the game, if it has the form of one: anybody can write such a link. */
  private setLaunch(launch: WeChatLaunch) {
    this.launch = launch;
    const { channel } = launch.query;
    if (channel && /^[\w-]+$/.test(channel)) this._setChannel(channel);
  }

  getWxAppId() {
    return this.options.wxAppId;
  }
  getAppId() {
    return this.options.appId;
  }
  getChannel() {
    return this.channel;
  }
  _setChannel(channel: string) {
    this.channel = channel;
  }

  getLaunchQuery(full: true): Partial<WeChatLaunch>;
  getLaunchQuery(full?: false): Record<string, string>;
  getLaunchQuery(full?: boolean) {
    return (full ? this.launch : this.launch?.query) ?? {};
  }

  /** The device's id, with four digits for each group. */
  createGUI(groups: number) {
    const known = host.storage.get(GUID);
    if (known?.length === 32) return known;
    const digits = () =>
      Math.floor((1 + host.random()) * 0x10000)
        .toString(16)
        .slice(1);
    const made = Array.from({ length: groups }, digits).join('');
    host.storage.set(GUID, made);
    return made;
  }

  // Requests

  getData(address: string, fields: Fields = {}, callback: (reply: KvoReply) => void = () => {}) {
    this.send('GET', address, fields, callback);
  }
  postData(address: string, fields: Fields = {}, callback: (reply: KvoReply) => void = () => {}) {
    this.send('POST', address, fields, callback);
  }

  private send(method: 'GET' | 'POST', address: string, fields: Fields, callback: (reply: KvoReply) => void) {
    if (!address) {
      console.warn('[URL]不能为空');
      return callback({ msg: '[URL]不能为空' });
    }
    const all = { ...fields, channel: this.channel, ...this.referrer() };
    const form = joinFields(all);
    const isJson = !!host.wechat;
    const type = isJson ? 'application/json' : 'application/x-www-form-urlencoded';
    const request =
      method === 'GET'
        ? { address: withQuery(address, form), headers: isJson ? { 'content-type': type } : undefined }
        : { address, headers: { 'content-type': type }, body: isJson ? JSON.stringify(all) : form };
    host.http({ method, ...request, timeout: REQUEST_TIMEOUT }, (reply) => callback(read(reply)));
  }

  /** The player and the game that have led the player here. */
  private referrer() {
    const { kvorfid, kvofrom } = this.getLaunchQuery();
    return { ...(kvorfid && { rfid: kvorfid }), ...(kvofrom && { from: kvofrom }) };
  }
}

function read({ status, text }: HttpReply): KvoReply {
  if (!host.wechat && status !== 200) return { msg: '[Ajax Error]，请检查网络接口' };
  if (!status) return { msg: '[fail]data数据获取失败' };
  try {
    const reply: unknown = parseReply(text);
    if (reply && typeof reply === 'object') return { ...reply };
  } catch {
    // Text that is not JSON counts as no data.
  }
  return { msg: '[success]data数据获取失败' };
}
