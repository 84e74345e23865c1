import type { Room } from '../core/room';
import { Wrestle } from './Wrestle';

/** Fights: their rules and their screens. */
export const battle: Room = {
  components: { Wrestle },
};
