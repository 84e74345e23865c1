import type { Room } from '../core/room';
import { answers, joinLogin } from './loginSteps';

export const home: Room = {
  components: {},
  join: joinLogin,
  reset() {
    answers.clear();
  },
};
