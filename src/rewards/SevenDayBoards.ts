import { isSame } from '../core/tables/Id';
import { get } from '../core/texts/LocalizeService';
import { explainGift, showGifts } from '../core/widgets/GiftRow';
import type { ListView } from '../core/widgets/ListView';
import type { ItemSlot } from '../core/widgets/showItem';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Component, type Label, type Node, type Toggle, type TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import { playerId } from '../net/UserSystem';
import { HappySevenDays } from './HappySevenDays';

/** So many of the first places have medals. */
const MEDALS = 3;
const LAST = HappySevenDays.at(-1)!.max;

/** What a place on one of the three boards brings when the seven days are over, and which one the player has. */
export class SevenDayBoards extends Component {
  own!: Label;
  brackets!: ListView;
  bracket!: { node: Node; iconRank: Node; place: Label; gift: ItemSlot[] };

  private mRankType = 0;
  /** The player's rank by board; 0 when it brings nothing. */
  private readonly mMyRank: Record<number, number> = {};

  override onEnable() {
    if (!this.mRankType) this.show(1);
  }

  requestRankList({ node }: Toggle) {
    this.show(node.tag + 1);
  }

  private show(board: number) {
    if (board === this.mRankType) return;
    this.mRankType = board;
    this.showOwn();
    if (this.mMyRank[board] === undefined) this.ask(board);
    this.brackets.show(HappySevenDays, this.bracket, ({ iconRank, place, gift }, { min, max, danItems }, index) => {
      iconRank.active = index < MEDALS;
      place.node.active = !iconRank.active;
      if (iconRank.active) loadSpriteFrameAtlas('texture/texture2', `rank${index + 1}`, awaitPicture(iconRank));
      place.text = min === max ? String(min) : `${min}-${max}`;
      showGifts(gift, danItems[board - 1]!);
    });
  }

  private ask(board: number) {
    const user = playerId();
    NetProtocol.share().rankList((_, reply) => {
      if (!ok(reply)) return;
      const own = [...reply.is, ...reply.ism].find(({ uid, ra }) => isSame(uid, user) && ra <= LAST);
      this.mMyRank[board] = own?.ra ?? 0;
      if (this.valid) this.showOwn();
    }, board);
  }
  private showOwn() {
    const rank = this.mMyRank[this.mRankType];
    this.own.text = rank === undefined ? '' : `${get('TID_OWN_RANK')}${rank || get('TID_UNRANKED')}`;
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }
}
