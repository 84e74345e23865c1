import type { LeafBadge } from '../guide/Badge';
import { Charactar } from './Charactar';

const ABILITIES = { props: 'PropertyPoints', skill: 'SkillComponent', talent: 'TalentComponent' } as const;

/** Points that the player's hero could spend call at the ways to where that is done. */
export const badges: readonly LeafBadge[] = (['props', 'skill', 'talent'] as const).map((tab) => ({
  count: () => Charactar.main?.componentByName(ABILITIES[tab])?.count() ?? false,
  at: ['HeroView', 'PropView', 'SkillView', 'TalentView'].map((view) => `${view}/back/root/${tab}`),
}));
