import { host } from '../../host/host';
import type { KVOMiniSDK } from './KVOMiniSDK';
import { below, type Fields } from './KvoClient';
import type { Answers, KvoReply, KvoUser } from './records';
import { settings } from './settings';

type Ask<Options> = Options & Answers<KvoReply>;
type Id = string | number;

const NO_ID = '缺少排行榜的ID';

/** The platform's own leaderboards. */
export class KvoRanks {
  constructor(private readonly kit: KVOMiniSDK) {}

  post({ id, value, ...answers }: Ask<{ id?: Id; value?: number }>) {
    if (!id) return console.warn(NO_ID);
    if (!value) return console.warn('缺少游戏数值');
    this.ask('rankup', answers, ({ uid, openid, nick, avatar, otoken }) => {
      const sec = host.now();
      const appid = this.kit.getAppId();
      const fields = { id, appid, value, uid, openid, nick: nick || uid, avatar: avatar ?? '', sec };
      return [fields, [id, appid, value, openid, uid, sec, otoken]];
    });
  }

  get({ id, bef = false, page = 0, ...answers }: Ask<{ id?: Id; bef?: boolean; page?: number }>) {
    if (!id) return console.warn(NO_ID);
    this.ask('ranklist', answers, ({ uid, openid, secheme: sec, otoken }) => {
      const appid = this.kit.getAppId();
      return [{ id, appid, bef, page, uid, openid, sec }, [id, appid, openid, uid, sec, otoken]];
    });
  }

  getTiny({ page = 0, type = 0, ...answers }: Ask<{ page?: number; type?: number }>) {
    this.ask('tinyrank', answers, ({ uid, openid, token, secheme: sec, otoken }) => {
      const appid = this.kit.getAppId();
      return [{ appid, page, type, uid, openid, token, sec }, [appid, openid, uid, sec, otoken]];
    });
  }

  /** `write` returns the fields of the request, and the values that are signed. */
  private ask(path: string, { success, fail }: Answers<KvoReply>, write: (user: KvoUser) => [Fields, unknown[]]) {
    this.kit.withSecrets((user) => {
      if (!user) return fail?.({ msg: '请先获取用户信息后调用' });
      const [fields, signed] = write({ ...user, openid: user.openid || String(user.uid) });
      const all = { ...fields, sign: this.kit.md5(signed.join('')) };
      this.kit.getData(below(settings.kvoServiceAddress, path), all, (reply) =>
        reply.result === 1 ? success?.(reply) : fail?.(reply),
      );
    });
  }
}
