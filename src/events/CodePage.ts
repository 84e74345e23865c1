import type { ItemAmount } from '../core/tables/ItemAmount';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { EditBox } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ok, type Reply } from '../net/operation';
import { ActivityPage } from './ActivityPage';
import { tellNoGift } from './refusals';

/** Takes gift codes. */
export class CodePage extends ActivityPage {
  editbox!: EditBox;

  private readonly oneByOne = new OneByOne(false);

  override draw() {
    this.editbox.placeholder = get('ACT_EXCHANGE_TIPS');
  }

  redeem() {
    const code = this.editbox.text;
    if (!code) return game.toast?.show('ACT_INPUT_NULL');
    const encoded = encodeURIComponent(encodeURIComponent(code));
    this.oneByOne.ask(() =>
      NetProtocol.share().getActivityReword((reply) => this.tell(reply), this.record.id, undefined, encoded),
    );
  }

  private tell(reply: Reply<{ rw: ItemAmount[] }>) {
    if (!ok(reply)) return tellNoGift(this.record.id, reply);
    if (this.node.valid) this.editbox.text = '';
    if (reply.rw.length) ViewMan.share().pushView('RewardItemView', { items: reply.rw });
  }
}
