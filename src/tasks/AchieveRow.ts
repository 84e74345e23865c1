import { ItemId } from '../core/tables/ItemId';
import { t } from '../core/texts/LanguageData';
import type { ClaimState } from '../core/widgets/ClaimRow';
import { cellsFor } from '../core/widgets/cells';
import { Utils } from '../core/zorv/Utils';
import type { Node } from '../engine';
import type { AchievementRecord } from '../net/operations/tasks';
import { isClaimable, isFinished, isTierReached, rowOf, tierOf, tierProgress } from './rules';
import { TaskRow } from './TaskRow';

interface Star {
  node: Node;
  on: Node;
}

/** The row of an achievement, with its next tier, and a star for each tier. */
export class AchieveRow extends TaskRow {
  icon!: Node;
  star_!: Star[];

  showRecord(record: AchievementRecord) {
    const { icon, schedule, gems } = rowOf(record.tid);
    const { reached, target } = tierProgress(record);
    Utils.share().changeTextureByImage(this.icon, icon);
    const nm = gems[tierOf(record)]!;
    this.show({
      tid: record.tid,
      words: t(`TID_ACHIEVEMENT_DESC_${record.tid}`, { d: target }),
      reward: { id: ItemId.Gem, nm },
      reached,
      target,
      state: stateOf(record),
    });
    this.item.number.text = `X${nm}`;
    for (const [tier, { on }] of cellsFor(this.star_, schedule.length).entries())
      on.active = tier < record.cl || isTierReached(record, tier);
  }
}

/** The state of the row's button. It never leads to another screen, as achievements come with time. */
function stateOf(record: AchievementRecord): ClaimState {
  if (isFinished(record)) return 'claimed';
  return isClaimable(record) ? 'reached' : 'shut';
}
