import { format } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import type { Label, Node } from '../engine';
import { CastleSystem } from './CastleSystem';
import { CastlesNew } from './CastlesNew';
import { MapNode, State } from './MapNode';
import { oreFor } from './rules';

/** The tint of castles that are not reached yet. */
const FAR = 0xa3a9b8;

/** A castle on the world map, at the end of its stretch of stages. */
export class MapSpecialNode extends MapNode {
  /** Flies over reached castles. */
  flag!: Node;
  level!: Label;
  /** Marks the castle that was clicked last. */
  selected!: Node;
  /** Where the castles' pictures are. */
  specialStageAtlas = 'texture/castle';

  private get castle() {
    return CastlesNew[CastleSystem.share().getCastleIdByStageId(this.stageId)];
  }

  protected override stand(stage: number) {
    if (stage === -1) this.state = State.None;
    else if (this.castle?.sid === stage) {
      this.state = stage > CastleSystem.share().passStageId() ? State.Lock : State.Unlock;
    }
  }

  protected override draw() {
    const { node, state, flag, level, castle } = this;
    const reached = state === State.Unlock;
    node.active = state !== State.None;
    flag.active = level.node.active = reached;
    if (!castle || !node.active) return;
    node.color = reached ? 0xffffff : FAR;
    loadSpriteFrameAtlas(this.specialStageAtlas, `castle_${castle.id}`, awaitPicture(node));
    const known = CastleSystem.share().getCastleByStageId(castle.sid);
    level.text = oreFor(known) ? format('TID_ADVENTURE_LV', known.lv) : 'LV.MAX';
  }

  onSpecialCastleClick() {
    const { stageId, state } = this;
    ViewMan.share().responseEvent({ type: game.evts.CASTLE_CLICK, data: { stageId, state } });
  }

  responseEvent(event: GameEvent) {
    if (event.type !== game.evts.CASTLE_CLICK) return;
    this.selected.active = event.data.stageId === this.stageId && this.state === State.Unlock;
  }
}
