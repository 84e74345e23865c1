import { alert } from '../core/popups/AlertDialog';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { playerGems } from '../net/UserSystem';
import { openGems } from './products';

/** Asks whether something shall be done for gems. Who has too few is led to the shop, and can then say yes. */
export function askForGems(question: string, gems: number, then: () => void) {
  const pay = () => {
    const isEnough = gems <= playerGems();
    if (isEnough) then();
    else {
      openGems();
      game.toast?.show('TID_LACK_GEM');
    }
    return isEnough;
  };
  alert({ text: format(question, gems), buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: pay }] });
}
