import { get } from '../core/texts/LocalizeService';
import type { PlainView } from '../core/views/ViewMan';
import { type ItemSlot, showItem, timesText } from '../core/widgets/showItem';
import type { Label } from '../engine';
import { FightSystem } from './FightSystem';
import { ResultView } from './ResultView';

/** The result screen of a duel with another player. */
export abstract class DuelResultView extends ResultView {
  top!: { text: Label };
  reward!: ItemSlot;

  /** Shows the headline, both heroes with their animations, and the reward. */
  protected show(text: string, own: string, other: string) {
    const { char, enemy, result } = this.data;
    this.top.text.text = get(result?.text ?? text);
    this.showHero(this.spine1, char, own);
    if (enemy) this.showHero(this.spine2, enemy, other);
    const { reward } = this;
    const won = result?.reward;
    reward.node.active = !!won;
    if (won) showItem(reward, won, timesText);
  }

  /** Ends the duel, which returns home and opens the next screen from there. */
  protected quit(view: PlainView = 'SportsView') {
    FightSystem.share().killFight(true, view);
  }
}
