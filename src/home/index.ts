import type { Room } from '../core/room';
import { HomeScene } from './HomeScene';
import { joinLogin } from './loginSteps';
import { SkyTextures } from './SkyTextures';

export const home: Room = {
  components: {
    SkyTextures,
    HomeViewToggle: () => import('./HomeViewToggle').then((module) => module.HomeViewToggle),
    IncomeFloats: () => import('./IncomeFloats').then((module) => module.IncomeFloats),
    HomeView: () => import('./HomeView').then((module) => module.HomeView),
  },
  join: joinLogin,
  reset() {
    // It may still be on its way.
    HomeScene.share().destroy();
  },
};
