/*
 * Shows the boards in a popup. A tab for the kind asks the server for two lists, the best players
 * and those around the player; a tab for the scope switches between these and the friends, whose
 * ranking is made without a request here. The current kind is shared by all of it: it picks the
 * icon of the rows, the friends' ranking and which reply still counts.
 */
import { isSame } from '../core/tables/Id';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Popup } from '../core/views/Screen';
import type { ListView } from '../core/widgets/ListView';
import { type Node, ScrollView, type Toggle } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { RankEntry } from '../net/operations/arena';
import { playerId } from '../net/UserSystem';
import { Board, type BoardId, friendRanking } from './friendRanking';
import type { RankRow } from './RankRow';

/** By the places of their tabs. */
const TABS = [Board.power, Board.stage, Board.level];

/** The boards of all players and of friends: who is strongest, who has come furthest, whose level is highest. */
export class RankView extends Popup {
  world!: Toggle;
  /** The best players over those around the player; the best alone; friends. */
  r1!: { node: Node; worldAbove: ListView; around: ListView };
  r2!: { node: Node; world_: ListView };
  r3!: { node: Node; friends: ListView };
  row!: RankRow;

  /**
   * Null until the first request, so that the board asked for in start is not taken for the one
   * already shown.
   */
  private kind: BoardId | null = null;
  private is: readonly RankEntry[] = [];
  private ism: readonly RankEntry[] = [];

  override start() {
    this.requestRankList(Board.power);
  }

  chooseKind({ node }: Toggle) {
    this.requestRankList(TABS[node.tag]!);
  }
  chooseScope({ node }: Toggle) {
    if (node === this.world.node) this.updateWorldView();
    else this.updateFriendRank();
  }

  private requestRankList(kind: BoardId) {
    if (kind === this.kind) return;
    this.kind = kind;
    // A new kind starts with all players again, since that is the view the reply fills.
    this.world.checked = true;
    const asked = NetProtocol.share().rankList((isOk, reply) => {
      // A reply is dropped when the popup is gone or another kind was chosen meanwhile; otherwise
      // a slow answer would overwrite the newer board.
      if (!this.valid || kind !== this.kind) return;
      if (!isOk || !ok(reply)) return game.toast?.show('TID_RANK_ERROR');
      this.is = reply.is;
      this.ism = reply.ism;
      this.updateWorldView();
    }, kind);
    asked.ended(holdBusy());
  }

  private updateWorldView() {
    const { r1, r2, is, ism } = this;
    // Without rows around the player, the best players get the panel to themselves.
    if (!ism.length) return this.show(r2.node, r2.world_, is);
    this.show(r1.node, r1.worldAbove, is);
    this.fill(r1.around, ism);
    this.findPlayer(r1.around);
  }
  /** Scrolls so that the player's own row stands in the middle of three. */
  private findPlayer(list: ListView) {
    const own = playerId();
    const place = this.ism.findIndex(({ uid }) => isSame(uid, own));
    const [first, second] = [list.getItem(0), list.getItem(1)];
    if (!first || !second) return;
    // The distance between the first two rows is the height of one step. The player at index 4
    // needs 3 steps, which puts index 3 on top and him in the middle.
    list.getComponent(ScrollView)!.scrollTo({ x: 0, y: (place - 1) * (first.y - second.y) });
  }
  private updateFriendRank() {
    this.show(this.r3.node, this.r3.friends, friendRanking(this.kind!));
  }

  private show(panel: Node, list: ListView, entries: readonly RankEntry[]) {
    for (const { node } of [this.r1, this.r2, this.r3]) node.active = node === panel;
    this.fill(list, entries);
  }
  private fill(list: ListView, entries: readonly RankEntry[]) {
    list.show(entries, this.row, (row, entry) => row.show(entry, this.kind!));
  }
}
