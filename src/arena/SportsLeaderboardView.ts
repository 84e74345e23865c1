/*
 * Fills the list once, on start, with the ranks handed over at opening; it asks the server for
 * nothing, and shows the hint when there are none.
 */
import { Popup } from '../core/views/Screen';
import type { ListView } from '../core/widgets/ListView';
import type { Node } from '../engine';
import type { ArenaRank } from '../net/operations/arena';
import type { RankRow } from './RankRow';

/** Who stands highest in the arena. */
export class SportsLeaderboardView extends Popup<{ is: readonly ArenaRank[] }> {
  list!: ListView;
  row!: RankRow;
  empty!: Node;

  override start() {
    const { is } = this.data;
    this.empty.active = !is.length;
    // The row gets ft under the name sc; the other fields pass unchanged.
    this.list.show(is, this.row, (row, { ft, ...person }) => row.show({ ...person, sc: ft }));
  }
}
