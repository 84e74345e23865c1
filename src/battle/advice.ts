import { LAST_LEVEL } from '../core/tables/Level';
import { Sundry } from '../core/tables/Sundry';
import { format, get } from '../core/texts/LocalizeService';
import type { PlainView } from '../core/views/ViewMan';
import { wayTo } from '../guide/entrances';
import { LockSystem } from '../guide/LockSystem';
import { aheadOf } from '../guide/milestones';
import { Charactar } from '../hero/Charactar';
import { playerLevel, UserSystem } from '../net/UserSystem';
import { companionProspects } from '../pets/raiseCompanion';
import { type Remedy, remedies } from './remedies';

/** A way on after a lost fight. */
export interface Way {
  words: string;
  icon: string;
  view: PlainView;
  /** How much it brings at once. */
  note: string;
}

/** Pictures of the ways that are always there: pets and adventures. */
const WAYS = ['achieve_4', 'achieve_1'] as const;

/** The picture of what helps at once. */
const REMEDIES: Readonly<Record<Remedy['view'], string>> = {
  BackpackView: 'property_11',
  EquView: 'lock_10',
  PetsView: WAYS[0],
  PropView: 'property_1',
  SkillView: 'skill1',
  TalentView: 'talent2',
};

/** Nothing when the player has used all that he has. */
function bestRemedy(): readonly Way[] {
  const { main } = Charactar;
  const user = UserSystem.share().hostUser();
  if (!main || !user) return [];
  const all = remedies(main, { items: user.mItems ?? {}, refined: user.refinedItems }, companionProspects());
  const best = all.find(({ view }) => !wayTo(view)?.lock || LockSystem.share().checkOpenView(view));
  if (!best) return [];
  const { view, brings } = best;
  const words = get(`TID_FIGHT_REMEDY_${view}`);
  return [{ view, words, icon: REMEDIES[view], note: format(`TID_FIGHT_REMEDY_NOTE_${view}`, brings) }];
}

/** So many levels are soon reached. */
const SOON = 3;

/** Who has done all that he could is told what comes next. */
function comfort() {
  const level = playerLevel();
  const help = aheadOf(level).find(({ strengthens }) => strengthens);
  if (help && help.level <= level + SOON) return format('TID_FIGHT_RESULT_SOON', help.level, help.name);
  return level < LAST_LEVEL ? format('TID_FIGHT_RESULT_LEVEL', level + 1) : get('TID_FIGHT_RESULT_WAIT');
}

/** What would help most now, if anything would, and the ways that are always there. */
export function adviceAfterDefeat(): { words: string; ways: readonly Way[] } {
  const best = bestRemedy();
  const always = Sundry.failureJumpView.value.map(({ icon, view }) => ({
    ...{ words: get(`TID_FIGHT_RESULT_FAIL_VIEW_${icon}`), icon: WAYS[icon], view, note: '' },
  }));
  return {
    words: best.length ? get('TID_FIGHT_RESULT_FAIL') : comfort(),
    ways: [...best, ...always.filter(({ view }) => view !== best[0]?.view)],
  };
}
