import type { ItemAmount } from '../core/tables/ItemAmount';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { EditBox } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ok, type Reply } from '../net/operation';
import { ActivityPage } from './ActivityPage';

/** From here on each refusal has its own words, but for one. */
const FIRST_REFUSAL = 38;
const UNNAMED = 72;

/** Takes the codes that stand in letters and posts. */
export class CodePage extends ActivityPage {
  editbox!: EditBox;

  private readonly oneByOne = new OneByOne(false);

  override draw() {
    this.editbox.placeholder = get('ACT_EXCHANGE_TIPS');
  }

  redeem() {
    const code = this.editbox.text.trim();
    if (!code) return game.toast?.show('ACT_INPUT_NULL');
    const encoded = encodeURIComponent(encodeURIComponent(code));
    this.oneByOne.ask(() =>
      NetProtocol.share().getActivityReword((reply) => this.tell(reply), this.record.id, undefined, encoded),
    );
  }

  private tell(reply: Reply<{ rw: ItemAmount[] }>) {
    const { rs } = reply;
    if (!ok(reply)) {
      const isNamed = rs >= FIRST_REFUSAL && rs !== UNNAMED;
      return game.toast?.show(isNamed ? `ACT_COL_TITLE_103_${rs}` : 'ACT_COL_TITLE_UNKNOW');
    }
    if (this.node.valid) this.editbox.text = '';
    if (reply.rw.length) ViewMan.share().pushView('RewardItemView', { items: reply.rw });
  }
}
