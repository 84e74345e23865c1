import type { PlainView } from '../core/views/ViewMan';
import { openTab } from '../home/enter';
import { raiseCompanion } from '../pets/raiseCompanion';

/** Opens a tab where the player grows stronger, among his pets the one that goes along. False for what is no tab. */
export function growStronger(view: PlainView) {
  if (view !== 'PetsView') return openTab(view);
  raiseCompanion();
  return true;
}
