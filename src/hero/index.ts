import type { Room } from '../core/room';
import { useOwnFigure } from '../core/zorv';
import { EquComponent } from '../equipment/EquComponent';
import { equipment } from '../net/operations/equipment';
import { hero as commands } from '../net/operations/hero';
import { Avatar } from './Avatar';
import { Behavior } from './Behavior';
import { badges } from './badges';
import { Charactar } from './Charactar';
import { CharactarSystem } from './CharactarSystem';
import { askAnew, askForHero, loadFigures, placeHero } from './login';
import { PropertyPoints } from './PropertyPoints';
import { PropsResolver } from './PropsResolver';
import { SkillComponent } from './SkillComponent';
import { sync } from './sync';
import { TalentComponent } from './TalentComponent';

export const hero: Room = {
  components: {
    Charactar,
    EquComponent,
    PropertyPoints,
    SkillComponent,
    TalentComponent,
    PropsResolver,
    Avatar,
    Behavior,
    HeroView: () => import('./HeroView').then((module) => module.HeroView),
    PropView: () => import('./PropView').then((module) => module.PropView),
    SkillView: () => import('./SkillView').then((module) => module.SkillView),
    TalentView: () => import('./TalentView').then((module) => module.TalentView),
  },

  badges,
  join() {
    useOwnFigure(() => Charactar.main?.propertyByName('id') ?? 0);
  },
  login: { player: [askForHero], scene: [loadFigures], hero: [placeHero] },
  commands: { ...commands, upgradeEqu: equipment.upgradeEqu },
  catchUp: askAnew,
  enter: () => CharactarSystem.share().loadVisitors(),
  sync,
};
