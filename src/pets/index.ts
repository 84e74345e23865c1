import type { Room } from '../core/room';
import { HomeToggleType } from '../home/HomeToggleType';
import { badges, hatched } from './badges';
import { Hatching } from './Hatching';
import { PetMan } from './PetMan';

export const pets: Room = {
  components: { PetLine: () => import('./PetLine').then((module) => module.PetLine) },
  login: {
    player: [(done) => PetMan.share().query(done)],
    news: [(done) => Hatching.share().petBorInfo(() => done())],
  },
  sync: {
    sh: (hero) => PetMan.share().syncHero(hero),
    spet: (pets) => PetMan.share().syncPets(pets),
  },
  tick: (now) => Hatching.share().update(now),
  catchUp: () => Hatching.share().petBorInfo(),
  badges: [hatched, ...badges],
  entrances: [
    {
      opens: 'PetsView',
      tab: HomeToggleType.Home,
      at: ['HomeView/back/menu/float/group/home'],
      picture: 'texture/ui#egg',
      words: 'TID_HOMEVIEW_HOME',
    },
    {
      opens: 'PetsCallView',
      at: ['PetsView/bg/call'],
      lock: { id: 15, level: 2, look: 'tells', text: 'TID_UNLOCK_PET_CALL_TIPS' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    PetsView: undefined;
    PetsCallView: undefined;
  }
}
