import { alert } from '../core/popups/AlertDialog';
import { ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { ViewMan } from '../core/views/ViewMan';
import { cheer } from '../core/widgets/burst';
import { paintButton } from '../core/widgets/paintButton';
import { randomInt } from '../core/zorv';
import {
  Button,
  call,
  delay,
  fadeIn,
  fadeOut,
  type Label,
  type Node,
  runAction,
  sequence,
  stopActions,
} from '../engine';
import { OneByOne } from '../net/OneByOne';
import { buyProduct, isComing, productsHere } from '../shop/products';
import { ActivityPage } from './ActivityPage';
import { ActivitySystem } from './ActivitySystem';
import { tierAfter } from './rules';

const LINES = 4;

/** The piggy bank. Gold won at the fruit machine adds some to it, and each opening is paid for. */
export class BankPage extends ActivityPage {
  thing!: Node;
  total!: Label;
  t!: { node: Node; text: Label };
  btnDone!: { node: Node; label: Label };

  private readonly oneByOne = new OneByOne();

  private get bank() {
    return ActivitySystem.share().getPigBankData() ?? { cl: 0, nm: 0, gd: 0 };
  }
  private get tier() {
    return productsHere().find(({ pbank }) => pbank === tierAfter(this.bank.cl));
  }

  override draw() {
    const { bank, tier } = this;
    const isConfirmed = ActivitySystem.share().isOpeningPaid();
    const isPaid = isConfirmed || (!!tier && isComing(tier));
    this.total.text = String(bank.gd);
    if (isPaid) this.btnDone.label.text = get(isConfirmed ? 'TID_GET' : 'TID_SHOP_COMING');
    else if (tier) this.btnDone.label.text = format('TID_RECHARGE_GUAN_MONEY', tier.price);
    paintButton(this.btnDone.node, isPaid ? 'next' : 'buy');
    this.btnDone.node.active = isPaid || !!tier;
    // An opening that is paid for has to wait until the server knows of it.
    this.btnDone.node.getComponent(Button)!.interactable = !isPaid || bank.cl < bank.nm;
  }

  /** An empty one is opened only after a question. */
  btnClick() {
    const { cl, nm, gd } = this.bank;
    if (cl >= nm) return this.buy();
    if (gd) return this.open();
    const sure = () => {
      this.open();
      return true;
    };
    alert({
      text: 'TID_PRE_ACTIVITY_6_CHOOSE',
      buttons: [{ text: 'TID_PET_DEC_NO' }, { text: 'TID_PET_DEC_YES', click: sure }],
      close: true,
    });
  }

  private buy() {
    const { bank, tier } = this;
    if (tier) buyProduct(tier, () => ActivitySystem.share().openingPaid(bank.nm + 1));
  }
  private open() {
    this.oneByOne.ask(() =>
      ActivitySystem.share().pigBankReward((nm) => {
        if (nm) ViewMan.share().pushView('RewardItemView', { items: [{ id: ItemId.Gold, nm }] });
      }),
    );
  }

  pigSay() {
    const { node, text } = this.t;
    if (node.active) return;
    cheer(this.thing);
    text.text = get(`TID_PRE_ACTIVITY_6_${randomInt(1, LINES + 1)}`);
    node.active = true;
    node.opacity = 0;
    stopActions(node);
    const hide = () => {
      node.active = false;
    };
    runAction(node, sequence(fadeIn(1), delay(2.5), fadeOut(1), call(hide)));
  }
}
