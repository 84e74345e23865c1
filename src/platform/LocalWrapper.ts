import { type ShareCallback, ThirdWrapper } from '../core/app/ThirdWrapper';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { NetProtocol } from '../net/NetProtocol';
import { orderPayment } from './payment';

/** Milliseconds after which a slow payment arrives. */
const LATE = 8000;

/** For local play and tests: a page of our own stands in for payments and videos, and says what it would be. */
export class LocalWrapper extends ThirdWrapper {
  override purchase(product: string, name: string, yuan: number, callback?: (ok: boolean, product: string) => void) {
    const answer = (ok: boolean) => callback?.(ok, product);
    orderPayment(product, (order) => {
      if (!order) return answer(false);
      const pay = () => {
        NetProtocol.share()
          .settlePayment(order.id)
          .ended((paid) => {
            answer(paid);
            if (paid) ViewMan.share().responseEvent({ type: game.evts.RECHARGE_EVENT });
          });
      };
      ViewMan.share().pushView('StandInView', {
        text: `${name}\n￥${yuan}`,
        answers: [
          ['TID_STAND_IN_PAY', pay],
          ['TID_STAND_IN_PAY_LATE', () => host.after(LATE, pay)],
          ['TID_STAND_IN_REFUSE', () => answer(false)],
        ],
        left: () => answer(false),
      });
    });
    return true;
  }

  override requestAdVideo(callback: (ok: boolean) => void) {
    ViewMan.share().pushView('StandInView', {
      text: 'TID_STAND_IN_VIDEO',
      answers: [
        ['TID_STAND_IN_SEEN', () => callback(true)],
        ['TID_STAND_IN_LEFT', () => callback(false)],
      ],
      left: () => callback(false),
    });
  }

  override shareById(
    share: number,
    _query?: string | null,
    _fast?: boolean,
    callback?: ShareCallback,
    extra?: unknown,
  ) {
    ViewMan.share().pushView('StandInView', {
      text: 'TID_STAND_IN_SHARE',
      answers: [
        [
          'TID_SHARE',
          () => {
            const report = () => this.onShareSuccess(share, extra);
            if (callback) callback(true, report);
            else report();
          },
        ],
      ],
      left: () => callback?.(false),
    });
    return true;
  }
}
