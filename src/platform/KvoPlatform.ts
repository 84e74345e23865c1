import { md5 } from 'js-md5';
import { ServerSystem } from '../account/ServerSystem';
import { App } from '../core/app/App';
import { type PlacedOrder, ThirdWrapper } from '../core/app/ThirdWrapper';
import { User_base } from '../core/tables/User_base';
import { game } from '../core/views/game';
import { host } from '../host/host';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';
import type { KvoPayRecord, SignedPayment } from './KvoPayRecord';
import { OpenOrders } from './OpenOrders';
import { endPurchase, type Order, orderKvoPayment, type Purchase } from './payment';
import { GAME_NAME } from './rules';

/** On iPhones players cannot pay inside the game. */
const NOT_ON_IPHONES = '因苹果政策原因，iOS暂未开放充值，推荐使用安卓充值，数据互通';

/** The game's data with the Kvo platform on one host. Without an id and a key nothing is sold. */
interface KvoGame {
  appId: string;
  /** Signs payments. */
  appkey: string;
  /** The game's page on the platform's site. */
  gamePage: string;
}

type PaymentEnds = Pick<KvoPayRecord, 'asked' | 'success' | 'fail' | 'complete'>;

/**
 * What the mini-game hosts of the Kvo platform have in common: payments are ordered and signed here, and carried out by
 * the host's kit.
 */
export abstract class KvoPlatform extends ThirdWrapper {
  /** The player's open id with the host. */
  mOpendId: string | null = null;

  /** Null where the build runs outside its host, or lacks its ids. */
  protected abstract mSdk: { chooseKVOPay(record: KvoPayRecord): void } | null;

  protected abstract kvoGame(): KvoGame;
  /** The kit always calls the record's `complete` in the end. */
  protected pay(record: KvoPayRecord) {
    this.mSdk?.chooseKVOPay(record);
  }
  /** The zone that is sent with an order. */
  protected zoneOfOrders() {
    return ServerSystem.share().getCurrentPart()?.id ?? null;
  }
  protected paysOnIphones() {
    return false;
  }
  /** Other clients may recognise pictures only by the ending of their address. */
  protected pictureAt(address?: string) {
    return address ? `${address}?aa=aa.jpg` : null;
  }

  /** False when nothing can be bought here: the player reads why, and the callback is not called. */
  override purchase(product: string, name: string, yuan: number, callback?: Purchase['callback']) {
    const purchase = { product, about: { item: name, amount: 100 * yuan }, callback };
    if (host.facts.os === 'ios' && !this.paysOnIphones()) {
      game.toast?.show(NOT_ON_IPHONES);
      this.trackEvent('purchase_ios_disable', purchase.about);
      return false;
    }
    const { appId, appkey } = this.kvoGame();
    if (!this.mSdk || !appId || !appkey || !UserSystem.share().hostUser()) {
      game.toast?.show('TID_NO_PAYMENT');
      return false;
    }
    const ordered = (order: Order | null) => {
      if (order) this.doPurchase(order, purchase);
      else callback?.(false, product);
    };
    orderKvoPayment(product, ordered, this.zoneOfOrders());
    this.trackEvent('purchase_start', purchase.about);
    return true;
  }

  private doPurchase(order: Order, purchase: Purchase) {
    const orders = OpenOrders.share();
    let isOpen = true;
    const end = (paid: boolean) => {
      if (!isOpen) return;
      isOpen = false;
      endPurchase(purchase, paid);
    };
    const failed = (mayBePaid: boolean) => {
      if (record.isPay) return orders.wait(order.id);
      if (!isOpen) return;
      if (mayBePaid) orders.doubt(order.id);
      else orders.end(order.id);
      end(false);
    };
    const record = this.recordOf(
      { ...order, ...purchase.about },
      {
        asked: () => orders.begin(order, purchase, end),
        success: () => {
          if (this.askForGoods) orders.settled(order.id, true);
          else orders.paid(order.id);
          end(true);
        },
        fail: (error) => failed(this.mayHavePaid(error)),
        // The host has not said how it went.
        complete: () => failed(true),
      },
    );
    this.pay(record);
  }

  /** Whether money may have been taken although the payment has failed. */
  protected mayHavePaid(_error: unknown) {
    return false;
  }

  protected recordOf({ id, time, item, amount }: PlacedOrder, ends: PaymentEnds): KvoPayRecord {
    const { appId, appkey, gamePage } = this.kvoGame();
    const signed: SignedPayment = {
      accountId: this.mAccountId,
      amount,
      appId,
      call_back_url: gamePage,
      merchant_url: gamePage,
      channel: App.share().chancel() ?? '',
      cpOrderId: id,
      subject: item,
      timestamp: time,
      ...(this.mOpendId && { wxopenid: this.mOpendId }),
    };
    return {
      ...signed,
      sign: md5(this.encodeUrlKeyValue({ ...signed }) + appkey),
      memo: Network.session() ?? '',
      gameName: GAME_NAME,
      zoneId: '1',
      nick: UserSystem.share().hostUser()?.contentBy(User_base.name) ?? '',
      areaName: '1',
      paychannel: '',
      ...ends,
    };
  }
}
