import { accompany } from '../companion/accompany';
import type { Room } from '../core/room';
import { HomeToggleType } from '../home/HomeToggleType';
import { petcall } from '../net/operations/petcall';
import { pets as commands } from '../net/operations/pets';
import { badges } from './badges';
import { showReward } from './figure';
import { Hatching } from './Hatching';
import { PetMan } from './PetMan';

export const pets: Room = {
  components: {
    FoodPage: () => import('./culture/FoodPage').then((module) => module.FoodPage),
    FoodRow: () => import('./culture/FoodPage').then((module) => module.FoodRow),
    FurnaceSource: () => import('./FurnaceView').then((module) => module.FurnaceSource),
    FurnaceView: () => import('./FurnaceView').then((module) => module.FurnaceView),
    GradePage: () => import('./culture/GradePage').then((module) => module.GradePage),
    PetCell: () => import('./culture/PetStrip').then((module) => module.PetCell),
    PetDecoView: () => import('./PetDecoView').then((module) => module.PetDecoView),
    PetLine: () => import('./PetLine').then((module) => module.PetLine),
    PetPanel: () => import('./culture/PetPanel').then((module) => module.PetPanel),
    PetSetView: () => import('./PetSetView').then((module) => module.PetSetView),
    PetStrip: () => import('./culture/PetStrip').then((module) => module.PetStrip),
    EggIcon: () => import('./ranch/PetsHatchView').then((module) => module.EggIcon),
    Nest: () => import('./ranch/Nest').then((module) => module.Nest),
    PetsHatchView: () => import('./ranch/PetsHatchView').then((module) => module.PetsHatchView),
    PetsView: () => import('./ranch/PetsView').then((module) => module.PetsView),
    PetsCultureView: () => import('./culture/PetsCultureView').then((module) => module.PetsCultureView),
    SkillPage: () => import('./culture/SkillPage').then((module) => module.SkillPage),
    SkillRow: () => import('./culture/SkillPage').then((module) => module.SkillRow),
    SparePet: () => import('./PetDecoView').then((module) => module.SparePet),
    StarPage: () => import('./culture/StarPage').then((module) => module.StarPage),
  },
  login: {
    player: [(done) => PetMan.share().query(done)],
    news: [(done) => Hatching.share().petBorInfo(() => done())],
  },
  sync: {
    sh(hero) {
      PetMan.share().syncHero(hero);
      accompany();
    },
    spet(pets) {
      PetMan.share().syncPets(pets);
      accompany();
    },
  },
  showPet: showReward,
  commands: { ...commands, ...petcall },
  catchUp() {
    PetMan.share().askAnew();
    Hatching.share().petBorInfo();
  },
  badges,
  entrances: [
    {
      view: 'PetsView',
      tab: HomeToggleType.Home,
      at: ['HomeView/back/menu/float/group/home'],
      picture: 'texture/ui#egg',
      words: 'TID_HOMEVIEW_HOME',
    },
    { view: 'PetsCultureView', at: ['PetsView/root/culture'] },
    { view: 'FurnaceView', at: ['PetsView/root/furnace'] },
    // On this screen the player chooses the pets beside his hero.
    { view: 'HeroView', at: ['PetsView/root/character'] },
    // Other features lead to these two by way of the pets' home.
    { view: 'SkillView', at: ['PetsView'] },
    { view: 'PetDecoView', at: ['PetsView'] },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** What to open on top of it. */
    PetsView: 'PetsCallView' | 'PetsCultureView' | 'SkillView' | 'PetDecoView' | undefined;
    PetsHatchView: undefined;
    /** The kind of pet: 1 on the ground, 2 in the air. */
    PetSetView: number;
  }
}
