import type { Room } from '../core/room';
import { answers, joinLogin } from './loginSteps';

export const home: Room = {
  components: {
    HomeView: () => import('./HomeView').then((module) => module.HomeView),
  },
  join: joinLogin,
  reset() {
    answers.clear();
  },
};
