import { format, get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { ViewMan } from '../core/views/ViewMan';
import { showGifts } from '../core/widgets/GiftRow';
import type { ItemSlot } from '../core/widgets/showItem';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import type { Button, Label, Node } from '../engine';
import { Network } from '../net/Network';
import { cardBy } from '../shop/cards';
import { buyProduct, cardHere, cardReward } from '../shop/products';
import { ActivityPage } from './ActivityPage';
import { ActivitySystem } from './ActivitySystem';
import { isCardActive } from './rules';

const WEEK = 7;

/** A card that gives something when it is bought, and each day as long as it lasts. */
export class CardPage extends ActivityPage {
  thing!: { picture: Node };
  /** Until when it lasts. */
  until!: Label;
  desc!: Label;
  once!: { node: Node; title: Label; gift: ItemSlot[] };
  daily!: { gift: ItemSlot[] };
  btnGet!: Button;
  btnContinue!: { node: Node; text: Label };
  btnBuy!: { node: Node; text: Label };

  private get card() {
    return cardBy(this.record.id);
  }
  private get product() {
    return cardHere(this.record.id);
  }

  override draw() {
    const { record, card, product } = this;
    const end = ActivitySystem.share().cardEnd(record.id);
    const isActive = isCardActive(end, Network.time());
    const price = ` ￥${product?.price ?? ''}`;
    loadSpriteFrameAtlas('texture/offer', `offer${record.id}`, awaitPicture(this.thing.picture));
    this.until.text = isActive ? downFormat(end - Network.time()) : '';
    this.desc.text = get(card?.days === WEEK ? 'TID_PRE_ACTIVITY_W_DESC' : 'TID_PRE_ACTIVITY_M_DESC');
    this.btnGet.node.active = isActive;
    this.btnGet.interactable = this.isOpen(0);
    this.btnContinue.node.active = isActive && !!product;
    this.btnContinue.text.text = get('TID_PRE_ACTIVITY_M_CONTINUE') + price;
    this.btnBuy.node.active = !isActive && !!product;
    this.btnBuy.text.text = get('TID_PRE_ACTIVITY_M_BUY') + price;
  }

  override show(record: ActivityPage['record']) {
    super.show(record);
    const reward = cardReward(record.id);
    const [first] = reward;
    this.once.node.active = !!first;
    if (first) this.once.title.text = format('TID_PRE_ACTIVITY_M_GET', `${get(`TID_ITEM_${first.id}`)}*${first.nm}`);
    showGifts(this.once.gift, reward);
    showGifts(this.daily.gift, record.items[0] ?? []);
  }

  take() {
    this.takeSlot(0);
  }

  buy() {
    const { product, record } = this;
    const { id } = record;
    if (!product) return;
    buyProduct(product, () => {
      ActivitySystem.share().updateCard(id);
      const items = cardReward(id);
      if (items.length) ViewMan.share().pushView('RewardItemView', { items });
    });
  }

  help() {
    const kind = this.card?.days === WEEK ? 10 : 2;
    ViewMan.share().pushView('HelpView', { title: `TID_ACTIVITY${kind}_DESC`, text: `TID_ACTIVITY${kind}_TEXT` });
  }
}
