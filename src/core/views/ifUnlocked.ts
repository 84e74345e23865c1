import { features } from '../features';
import { game } from './game';

/** Opens a feature, or says which level it still waits for. */
export function ifUnlocked(view: string, open: () => void) {
  const lock = features.LockSystem?.();
  if (!lock) return open();
  lock.checkOpenView(view, (unlocked, text) => (unlocked ? open() : game.toast?.show(text)));
}
