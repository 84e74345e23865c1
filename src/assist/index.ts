import type { Room } from '../core/room';
import { assist as commands } from '../net/operations/assist';
import { AssistSystem } from './AssistSystem';
import { freePolish } from './badges';
import { powerBy } from './IllustratedSystem';
import { sumOf } from './rules';

export const assist: Room = {
  components: {
    PetsIllustratedview: () => import('./PetsIllustratedview').then((module) => module.PetsIllustratedview),
    BookChapter: () => import('./PetsIllustratedview').then((module) => module.BookChapter),
    BookShelf: () => import('./PetsIllustratedview').then((module) => module.BookShelf),
    PetsAssistView: () => import('./PetsAssistView').then((module) => module.PetsAssistView),
    AssistPlace: () => import('./AssistPlace').then((module) => module.AssistPlace),
    PetAddView: () => import('./PetAddView').then((module) => module.PetAddView),
  },
  login: {
    player: [
      (done) =>
        AssistSystem.share()
          .info()
          .ended(() => done()),
    ],
  },
  commands,
  catchUp: () => AssistSystem.share().lvUpupdate(),
  levelUp: () => AssistSystem.share().lvUpupdate(),
  /** A new day: polishes may be free again. */
  pushes: { 17: () => AssistSystem.share().lvUpupdate() },
  strengthens: () => sumOf([powerBy(), AssistSystem.share().powerBy()]),
  badges: [freePolish],
  entrances: [
    {
      view: 'PetsIllustratedview',
      at: ['PetsView/root/wisdombooks'],
      lock: { id: 18, level: 12, look: 'tells', text: 'TID_UNLOCK_ASSIST_FUNCTION_TIPS' },
    },
  ],
};
