/*
 * Fits the common learning screen to talents. It supplies the rows, the hero's learnt levels, the
 * price of a reset and the texts, and passes spending and taking back on to the server with the
 * caller's `answer`.
 */
import { Calculator } from '../battle/Calculator';
import { atLevel } from '../core/tables/atLevel';
import { get } from '../core/texts/LocalizeService';
import { NetProtocol } from '../net/NetProtocol';
import { type Answer, LearningView } from './LearningView';
import { Talent } from './Talent';

/** The hero's three talents. */
export class TalentView extends LearningView {
  protected override readonly rows = Talent;
  protected override readonly kind = 'talent';

  protected override get learnt() {
    return this.hero?.componentByName('TalentComponent');
  }
  protected override get resetCost() {
    return Calculator.share().costByResetTalent();
  }

  /**
   * Level 0 has a text of its own, as the lists begin with level 1. For id 3 at level 5 the odds
   * are 2.5 + 5 / 2 = 5 and the value is 3 + 2 * 5 = 13.
   */
  protected override describe(id: number, level: number) {
    if (!level) return get(`TID_TALENT_DESC_${id}_0`);
    const row = this.rows.find((talent) => talent.id === id);
    return get(`TID_TALENT_DESC_${id}`)
      .replace('<odds>', String(atLevel(row?.chances, level) ?? 0))
      .replace('<value>', String(atLevel(row?.values, level) ?? 0));
  }

  protected override raiseLevel(id: number, answer: Answer) {
    return NetProtocol.share().assignByTalent(id, 1, answer);
  }
  protected override takeBack(answer: Answer) {
    return NetProtocol.share().resetTalent(answer);
  }
}
