import { game } from '../core/views/game';
import { LockSystem } from './LockSystem';

/** Opens a feature, or says which level it still waits for. */
export function ifUnlocked(view: string, open: () => void) {
  LockSystem.share().checkOpenView(view, (unlocked, text) => (unlocked ? open() : game.toast?.show(text)));
}
