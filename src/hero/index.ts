import type { Room } from '../core/room';
import { useOwnFigure } from '../core/zorv';
import { EquComponent } from '../equipment/EquComponent';
import { receivers } from '../net/receivers';
import { Avatar } from './Avatar';
import { Behavior } from './Behavior';
import { Charactar } from './Charactar';
import { PropertyPoints } from './PropertyPoints';
import { PropsResolver } from './PropsResolver';
import { SkillComponent } from './SkillComponent';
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
  },

  join() {
    receivers.Charactar = () => Charactar.main;
    useOwnFigure(() => Charactar.main?.propertyByName('id') ?? 0);
  },
};
