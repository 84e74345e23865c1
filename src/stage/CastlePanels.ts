import { ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { burst, cheer } from '../core/widgets/burst';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import {
  type Button,
  backOut,
  Component,
  type Label,
  type Node,
  type RichText,
  runAction,
  scaleTo,
  type TouchEvent,
} from '../engine';
import { OneByOne } from '../net/OneByOne';
import { ok, type ServerReply } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from './CastleSystem';
import { type Preview, previewText } from './castleText';
import { State } from './MapNode';

/** The server's word for too little ore. */
const TOO_LITTLE = 13;
/** Seconds until a raised castle is raised again, also by a finger that stays: its new price has been seen by then. */
const FEAST = 1.2;

const oreOwned = () => UserSystem.share().hostUser()?.numByItem(ItemId.Ore) ?? 0;

/** One of the panels. */
interface Panel {
  node: Node;
  castle: Node;
  castleName: Label;
  level: Label;
}
interface TellingPanel extends Panel {
  properties: Label;
}
interface UpgradePanel extends Panel {
  properties: RichText;
  /** The ore that the player has, and what the next level costs. */
  total: Label;
  consume: Label;
  missing: Label;
  upgrade: Button;
  /** Behind the button while the ore is there. */
  glow: Node;
  burst: Node;
}

/** What there is to say of one castle of the world map, and the way to raise it. */
export class CastlePanels extends Component {
  Lock!: TellingPanel;
  Unlock!: UpgradePanel;
  Max!: TellingPanel;

  /** Hears of the stage whose castle has been raised. */
  raised: (stage: number) => void = () => {};
  /** The levels of the castles are not known any more. */
  lost: () => void = () => {};

  /** Where the castle stands that is spoken of. */
  private stage = 0;
  private readonly oneByOne = new OneByOne(false);
  private ore: NumberRolling | null = null;
  private feasting = false;

  open(stage: number, state: State = State.Unlock) {
    const preview = CastleSystem.share().getUpgradePreviewByStageId(stage);
    if (!preview) return;
    this.stage = stage;
    if (state === State.Lock) this.openLocked(preview);
    else if (preview.next === undefined) this.openHighest(preview);
    else this.openUnlocked(preview);
  }

  private openLocked(preview: Preview) {
    const { level, properties } = this.show(this.Lock);
    level.text = format('TID_MAP_2', 1);
    properties.text = previewText(preview, true);
  }

  private openUnlocked(preview: Preview) {
    const { total } = this.show(this.Unlock);
    this.ore = new NumberRolling(total.node);
    this.ore.start(oreOwned(), oreOwned());
    this.write(preview);
  }

  private openHighest(preview: Preview) {
    this.show(this.Max).properties.text = previewText(preview, false);
  }

  private write(preview: Preview) {
    const { level, consume, properties } = this.Unlock;
    const castles = CastleSystem.share();
    level.text = format('TID_MAP_2', castles.getCastleByStageId(this.stage).lv);
    consume.text = `/${castles.getUpgradeConsumeByStageId(this.stage)}`;
    properties.text = previewText(preview, false);
    this.weigh();
  }

  /** Is the ore enough? */
  private weigh() {
    const { missing, upgrade, glow } = this.Unlock;
    const lack = CastleSystem.share().getUpgradeConsumeByStageId(this.stage) - oreOwned();
    missing.text = lack > 0 ? format('TID_MAP_4', lack) : '';
    upgrade.interactable = lack <= 0;
    glow.active = lack <= 0 && !this.feasting;
  }

  /** The bag has changed. */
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
    this.unscheduleAll();
    this.feasting = false;
    for (const { node } of [this.Lock, this.Unlock, this.Max]) node.active = false;
  }

  override update(dt: number) {
    this.ore?.update(dt);
  }

  onOreClick({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(ItemId.Ore, currentTarget);
  }

  // Raising it

  onUpgradeClick() {
    if (this.feasting) return;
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

  /** Without an answer nobody knows whether the castle has been raised, nor what the next level costs. */
  private refused(reply: ServerReply | null) {
    if (reply?.rs === TOO_LITTLE) game.toast?.show('TID_MAP_3');
    if (reply || !this.awake) return;
    game.toast?.show('TID_NET_ERROR_DESC');
    this.closePanels();
    this.lost();
  }

  /** The player may be looking at another castle by now. */
  private celebrate(stage: number) {
    this.raised(stage);
    const preview = CastleSystem.share().getUpgradePreviewByStageId(stage);
    const { node, castle, level, burst: light } = this.Unlock;
    if (!preview || stage !== this.stage || !node.active) return;
    game.audio?.play('castle_up_end');
    burst(light);
    cheer(castle);
    cheer(level.node);
    this.feasting = true;
    this.write(preview);
    this.scheduleOnce(() => this.goOn(preview), FEAST);
  }

  private goOn(preview: Preview) {
    this.feasting = false;
    if (preview.next === undefined) return this.openHighest(preview);
    this.weigh();
    cheer(this.Unlock.upgrade.node);
  }
}
