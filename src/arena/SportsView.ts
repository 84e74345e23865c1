/*
 * Shows the arena and leads to its other screens. start asks for the arena's record; the answer is
 * stored, the rank drawn and the podium filled through TopHeroes. The same record goes to the list
 * of opponents, so what changes there is seen here too. After a duel the flag challenged survives
 * the answer and opens that list once. While the screen is enabled the home scene is switched off.
 */
import type { HeroStand } from '../companion/HeroStand';
import { format, get } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { Label, Node } from '../engine';
import { HomeScene } from '../home/HomeScene';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { ArenaState } from '../net/operations/arena';
import type { OtherUserHero } from '../net/records';
import { TopHeroes } from './TopHeroes';

/** `challenged`: the player comes from a duel, and goes on to the next. */
type ArenaData = Partial<ArenaState> & { challenged?: boolean };

/** The ranks are being settled. */
const SETTLING = 1;

/** The arena: the three best on their podium, the player's own rank, and the way to a better one. */
export class SportsView extends Screen<ArenaData | undefined> {
  rank!: Label;
  /** By rank. */
  h!: { node: Node; stand: HeroStand; name: Label }[];

  override setViewPreData(data: ArenaData | undefined) {
    // The server's answer knows nothing of the flag, so it is carried over from the data the
    // screen was opened with. Once the flag is cleared, data is taken as it comes.
    this.data = this.data?.challenged ? { ...data, challenged: true } : data;
  }

  override start() {
    const asked = NetProtocol.share().requestSportsInfomation((reply) => {
      // The player may have left before the answer arrives.
      if (!this.valid) return;
      if (!ok(reply)) return game.toast?.show(reply?.rs === SETTLING ? 'TID_SPORTS_9' : 'TID_NET_ERROR_DESC');
      this.setViewPreData(reply);
      this.initView();
    }, 0);
    asked.ended(holdBusy());
  }

  /** The arena covers the whole square, so that is not drawn meanwhile. */
  override onEnable() {
    HomeScene.share().disactive();
  }
  override onDisable() {
    HomeScene.share().active();
  }

  private initView() {
    const { data } = this;
    if (!data) return;
    this.showRank();
    if (data.challenged) {
      // Cleared before the list opens, so that a later refresh does not carry it into the new
      // data.
      data.challenged = false;
      this.onChallengeClick();
    }
    // The rank decides whether the heroes are asked for anew; -1 stands for none.
    TopHeroes.share().load(data.ra ?? -1, (heroes) => this.valid && this.showTop(heroes));
  }

  private showRank() {
    const { ra = -1 } = this.data ?? {};
    this.rank.text = ra === -1 ? get('TID_RANK_23') : format('TID_RANK_4', ra);
  }

  private showTop(heroes: readonly OtherUserHero[]) {
    for (const [index, { node, stand, name }] of this.h.entries()) {
      // Heroes are matched by rank and not by their place in the answer: if rank 2 is absent its
      // place stays hidden, and the third does not move up.
      const hero = heroes.find(({ ra }) => ra === index + 1);
      node.active = !!hero;
      if (!hero) continue;
      stand.display(hero);
      name.text = hero.na;
    }
  }

  responseEvent({ type, data }: GameEvent) {
    if (type !== game.evts.SPORTS_CHALLENGE_REFRESH) return;
    // Only the rank is redrawn; the podium stays as it was loaded on start.
    this.setViewPreData(data);
    this.showRank();
  }

  onChallengeClick() {
    const { data } = this;
    // Until an answer has brought opponents there is nothing to show, so a tap gets a message
    // instead.
    if (data?.is) ViewMan.share().pushView('SportsChallengeView', data as ArenaState);
    else game.toast?.show('TID_NET_ERROR_DESC');
  }
  onBtnLeaderboard() {
    const asked = NetProtocol.share().requestSportsLeaderboard((reply) => {
      // The leaderboard opens only with a good answer in hand, and not if the arena was closed
      // while waiting.
      if (ok(reply) && this.valid) ViewMan.share().pushView('SportsLeaderboardView', { is: reply.is });
    });
    asked.ended(holdBusy());
  }
  onBtnPreview() {
    ViewMan.share().pushView('SportsRewardView');
  }
  onBtnShopview() {
    ViewMan.share().pushView('SportsShopView');
  }
  onBtnRule() {
    ViewMan.share().pushView('HelpView', { title: 'TID_HELP', text: 'TID_RANK_19' });
  }

  override close() {
    super.close();
    // Sent after the screen has closed, so that the views still open receive it.
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_COMPLETE });
  }
}
