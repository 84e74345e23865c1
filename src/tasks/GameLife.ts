import { User_base } from '../core/tables/User_base';
import { getTimeStamp } from '../core/texts/TimeFormat';
import { DAY } from '../core/time';
import { loadURLAvatar } from '../core/zorv';
import { Component, type Label, type Node } from '../engine';
import { Network } from '../net/Network';
import type { GameStatistic } from '../net/operations/tasks';
import { UserSystem } from '../net/UserSystem';

const NOBODY = '---';

/** The numbers about the player's life in the game, and the players with the most fights against this one. */
export class GameLife extends Component {
  /** The labels of the numbers, in the order of what they count. */
  t!: Label[];
  name_1!: Label;
  head_1!: Node;
  name_7!: Label;
  head_7!: Node;
  name_8!: Label;
  head_8!: Node;

  show(statistics: readonly GameStatistic[]) {
    const values = new Map(statistics.map(({ ftp, sc }) => [ftp, sc]));
    const born = values.get(1) ?? 0;
    for (const [index, label] of this.t.entries()) label.text = String(values.get(index + 1) ?? 0);
    this.t[0]!.text = born ? getTimeStamp(born) : '';
    this.t[1]!.text = String(born ? Math.floor((Network.time() - born) / DAY) : 0);
    for (const rival of [6, 7]) this.t[rival]!.node.active = this.t[rival]!.text !== '0';
    this.showOwn();
    this.showRival(statistics, 7, this.name_7, this.head_7);
    this.showRival(statistics, 8, this.name_8, this.head_8);
  }

  private showOwn() {
    const user = UserSystem.share().hostUser();
    if (!user) return;
    const { width, height } = this.head_1;
    this.name_1.text = user.contentBy(User_base.name);
    loadURLAvatar(this.head_1, user.contentBy(User_base.avatar_url), width, height, user.contentBy(User_base.id));
  }

  private showRival(statistics: readonly GameStatistic[], wanted: number, name: Label, head: Node) {
    const [who = NOBODY, id = 0, avatar = ''] = statistics.find(({ ftp }) => ftp === wanted)?.p ?? [];
    name.text = who;
    loadURLAvatar(head, avatar, head.width, head.height, id);
  }
}
