import type { Room } from '../core/room';
import { DungeonSystem } from './DungeonSystem';

export const adventure: Room = {
  components: {},
  reset() {
    DungeonSystem.free();
  },
};
