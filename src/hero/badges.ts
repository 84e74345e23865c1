import type { LeafBadge } from '../locks/Badge';
import { Charactar } from './Charactar';

const ABILITIES = { props: 'PropertyPoints', skill: 'SkillComponent', talent: 'TalentComponent' } as const;

/** Points that can be spent show red dots on the tabs of their screens. */
export const badges: readonly LeafBadge[] = (['props', 'skill', 'talent'] as const).map((tab) => ({
  count: () => Charactar.main?.componentByName(ABILITIES[tab])?.count() ?? false,
  at: ['HeroView', 'PropView', 'SkillView', 'TalentView'].map((view) => `${view}/back/root/${tab}`),
}));
