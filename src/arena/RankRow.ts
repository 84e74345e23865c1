/*
 * Fills one line of a board from a rank entry: medal or number, avatar, name and score with the
 * icon of that board. Each call to show sets every part anew, so a row can be used again for
 * another entry.
 */
import { isSame } from '../core/tables/Id';
import { User_base } from '../core/tables/User_base';
import { awaitPicture, loadSpriteFrameAtlas, loadURLAvatar } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { Component, type Label, type Node } from '../engine';
import type { RankEntry } from '../net/operations/arena';
import { UserSystem } from '../net/UserSystem';
import { Board, type BoardId } from './friendRanking';

/** So many ranks have medals. */
const MEDALS = 3;
const ICONS = { 1: 'texture/ui#map', 2: '210', 3: 'texture/ui#star' };

/** A line of a board. */
export class RankRow extends Component {
  own!: Node;
  medal!: Node;
  place!: Label;
  head!: Node;
  name!: Label;
  icon!: Node;
  score!: Label;

  /** Shows the player's rank with his score on that board. */
  show({ uid, na, hul, ra, sc }: RankEntry, board: BoardId = Board.power) {
    const user = UserSystem.share().hostUser();
    const isOwn = isSame(uid, user?.contentBy(User_base.id));
    this.own.active = isOwn;
    this.medal.active = ra <= MEDALS;
    // Ranks 1 to 3 show a medal instead of a number, so the text is emptied.
    this.place.text = ra <= MEDALS ? '' : String(ra);
    if (ra <= MEDALS) loadSpriteFrameAtlas('texture/texture2', `rank${ra}`, awaitPicture(this.medal));
    // The player's own row prefers the avatar in his local data and falls back to the one in the
    // entry.
    const picture = (isOwn && user?.contentBy(User_base.avatar_url)) || hul;
    loadURLAvatar(this.head, picture, this.head.width, this.head.height, uid);
    this.name.text = na;
    Utils.share().changeTextureByImage(this.icon, ICONS[board]);
    this.score.text = String(sc);
  }
}
