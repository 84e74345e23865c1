import { ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { burst, cheer } from '../core/widgets/burst';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { backOut, Component, type Label, type Node, type RichText, runAction, scaleTo } from '../engine';
import { OneByOne } from '../net/OneByOne';
import { ok, type ServerReply } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from './CastleSystem';
import { type Preview, previewText } from './castleText';
import { State } from './MapNode';

/** The server's code for too little ore. */
const TOO_LITTLE = 13;

const oreOwned = () => UserSystem.share().hostUser()?.numByItem(ItemId.Ore) ?? 0;

/** One of the panels. */
interface Panel {
  node: Node;
  castle: Node;
  castleName: Label;
  level: Label;
  burst: Node;
}
interface TellingPanel extends Panel {
  properties: Label;
}
interface UpgradePanel extends Panel {
  properties: RichText;
  /** The ore that the player has, and what the next level costs. */
  total: Label;
  consume: Label;
  /** Behind the button while there is enough ore. */
  glow: Node;
}

/** The details of one castle of the world map, and the button to raise it. */
export class CastlePanels extends Component {
  Lock!: TellingPanel;
  Unlock!: UpgradePanel;
  Max!: TellingPanel;

  /** Called with the stage of a castle that was raised. */
  raised: (stage: number) => void = () => {};
  /** Called when the levels of the castles have to be asked for again. */
  lost: () => void = () => {};

  /** The stage of the castle that is shown. */
  private stage = 0;
  private readonly oneByOne = new OneByOne(false);
  private ore: NumberRolling | null = null;

  open(stage: number, state: State = State.Unlock) {
    const preview = CastleSystem.share().getUpgradePreviewByStageId(stage);
    if (!preview) return;
    this.stage = stage;
    if (state === State.Lock) this.openLocked(preview);
    else this.openReached(preview);
  }

  private openReached(preview: Preview) {
    const panel = this.show(preview.next === undefined ? this.Max : this.Unlock);
    panel.properties.text = previewText(preview, false);
    if (panel === this.Unlock) this.writePrice();
    return panel;
  }

  private openLocked(preview: Preview) {
    const { level, properties } = this.show(this.Lock);
    level.text = format('TID_MAP_2', 1);
    properties.text = previewText(preview, true);
  }

  private writePrice() {
    const { total, level, consume } = this.Unlock;
    const castles = CastleSystem.share();
    this.ore = new NumberRolling(total.node);
    this.ore.start(oreOwned(), oreOwned());
    level.text = format('TID_MAP_2', castles.getCastleByStageId(this.stage).lv);
    consume.text = `/${castles.getUpgradeConsumeByStageId(this.stage)}`;
    this.weigh();
  }

  /** Shows whether there is enough ore. */
  private weigh() {
    this.Unlock.glow.active = oreOwned() >= CastleSystem.share().getUpgradeConsumeByStageId(this.stage);
  }

  /** Called when the bag has changed. */
  countOre() {
    this.ore?.start(oreOwned());
    this.weigh();
  }

  private show<P extends Panel>(panel: P) {
    this.closePanels();
    const { node, castle, castleName } = panel;
    node.active = true;
    node.scale = 0.9;
    runAction(node, scaleTo(0.2, 1, 1, backOut));
    castleName.text = get(`TID_STAGE_NAME_${this.stage}`);
    const picture = `castle_${CastleSystem.share().getCastleIdByStageId(this.stage)}`;
    loadSpriteFrameAtlas('texture/castle', picture, awaitPicture(castle));
    return panel;
  }

  closePanels() {
    for (const { node } of [this.Lock, this.Unlock, this.Max]) node.active = false;
  }

  override update(dt: number) {
    this.ore?.update(dt);
  }

  // Raising it

  onUpgradeClick() {
    const castles = CastleSystem.share();
    this.oneByOne.ask(() => {
      const request = castles.castleUpgrade(
        castles.getCastleIdByStageId(this.stage),
        (reply) => this.awake && ok<{ id: number }>(reply) && this.celebrate(castles.getStageIdByCastleId(reply.id)),
        (reply) => this.refused(reply),
      );
      request.ended(holdBusy());
      return request;
    });
  }

  /** Without an answer the castle may have been raised, so its level is not certain any more. */
  private refused(reply: ServerReply | null) {
    if (reply?.rs === TOO_LITTLE) game.toast?.show('TID_MAP_3');
    if (reply || !this.awake) return;
    game.toast?.show('TID_NET_ERROR_DESC');
    this.closePanels();
    this.lost();
  }

  /** Celebrates a raised castle. Another one may be shown by now. */
  private celebrate(stage: number) {
    this.raised(stage);
    const preview = CastleSystem.share().getUpgradePreviewByStageId(stage);
    if (!preview || stage !== this.stage || !this.Unlock.node.active) return;
    const { castle, level, burst: light } = this.openReached(preview);
    game.audio?.play('castle_up_end');
    burst(light);
    cheer(castle);
    cheer(level.node);
  }
}
