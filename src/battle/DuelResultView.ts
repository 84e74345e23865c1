import { itemName } from '../core/tables/DataCenter';
import { get } from '../core/texts/LocalizeService';
import { setActive, setText } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { FightSystem } from './FightSystem';
import { ResultView } from './ResultView';

/** How a duel with another player has ended. */
export abstract class DuelResultView extends ResultView {
  /** What it says, how both feel about it, and what it has brought. */
  protected show(text: string, own: string, other: string) {
    const { char, enemy, result } = this.data;
    setText(this.node, 'back.top.text', get(result?.text ?? text));
    this.showHero('spine1', char, own);
    if (enemy) this.showHero('spine2', enemy, other);
    const reward = result?.reward;
    const place = setActive(this.root, 'reward', !!reward);
    if (!place || !reward) return;
    setText(place, 'number', `x${reward.nm}`);
    Utils.share().changeTextureByImage(place.child('icon'), itemName(reward.id));
  }

  /** The duel itself leads back home, and on from there. */
  protected quit(view = 'SportsView') {
    FightSystem.share().killFight(true, view);
  }
}
