import type { Room } from '../core/room';

export const update: Room = {
  components: { Loading: () => import('./Loading').then((module) => module.Loading) },
};
