import { Calculator } from '../battle/Calculator';
import { skillIdToActions } from '../battle/FunctionByItem';
import type { SkillRow } from '../battle/Skill';
import { get } from '../core/texts/LocalizeService';
import type { TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { type Answer, LearningView } from './LearningView';
import { LEARNT } from './rules';

const percent = (share: number) => (100 * share).toFixed(1);

/** The placeholders in the texts for the values of a level. */
const MARKS = [
  ['<add>', 'normalAdd', String],
  ['<mult>', 'normalMult', percent],
  ['<times>', 'times', String],
  ['<buffMult>', 'buffMult', percent],
  ['<buffAdd>', 'buffAdd', String],
] as const satisfies readonly [string, keyof SkillRow, (value: number) => string][];

/** The hero's five skills. */
export class SkillView extends LearningView {
  protected override readonly rows = LEARNT[1].table;
  protected override readonly kind = 'skill';

  protected override get learnt() {
    return this.hero?.componentByName('SkillComponent');
  }
  protected override get resetCost() {
    return Calculator.share().costByResetSkill();
  }

  protected override actionOf(id: number) {
    return skillIdToActions[id] ?? super.actionOf(id);
  }
  /** Nothing beyond the last level, in case a server sends that. */
  protected override describe(id: number, level: number) {
    if (!level) return `<color=#52231B>${get(`TID_SKILL_DESC_${id}_0`)}</color>`;
    const row = this.rows.find((skill) => skill.id === id)!;
    if (level > row.maxlv) return '';
    return MARKS.reduce(
      (text, [mark, list, write]) => text.replace(mark, write(row[list]?.[level - 1] ?? 0)),
      get(`TID_SKILL_DESC_${id}`),
    );
  }

  override raise(event: TouchEvent, id: number) {
    this.select(event, id);
    super.raise(event, id);
  }
  protected override raiseLevel(id: number, answer: Answer) {
    return NetProtocol.share().assignBySkill(id, 1, answer);
  }
  protected override takeBack(answer: Answer) {
    return NetProtocol.share().resetSkill(answer);
  }
}
