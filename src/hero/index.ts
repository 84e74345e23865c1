import { loginSteps } from '../core/loginSteps';
import type { Room } from '../core/room';
import { useOwnFigure } from '../core/zorv';
import { EquComponent } from '../equipment/EquComponent';
import { neighbours as home } from '../home/neighbours';
import { receivers } from '../net/receivers';
import { Avatar } from './Avatar';
import { Behavior } from './Behavior';
import { Charactar } from './Charactar';
import { CharactarSystem } from './CharactarSystem';
import { askForHero, placeHero } from './login';
import { PropertyPoints } from './PropertyPoints';
import { PropsResolver } from './PropsResolver';
import { SkillComponent } from './SkillComponent';
import { SpineCreator } from './SpineCreator';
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

  join() {
    loginSteps.hero = askForHero;
    loginSteps.ownHero = placeHero;
    home.CharactarSystem = () => CharactarSystem.share();
    home.SpineCreator = () => SpineCreator.share();
    receivers.Charactar = () => Charactar.main;
    useOwnFigure(() => Charactar.main?.propertyByName('id') ?? 0);
  },
};
