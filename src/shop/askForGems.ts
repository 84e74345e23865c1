import { alert } from '../core/popups/AlertDialog';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { playerGems } from '../net/UserSystem';
import { GEM_PAGE } from './pages';

/** Asks whether something shall be done for gems. Who has too few is led to the shop, and can then say yes. */
export function askForGems(question: string, gems: number, then: () => void) {
  const pay = () => {
    const isEnough = gems <= playerGems();
    if (isEnough) then();
    else {
      ViewMan.share().pushView('ShopView', GEM_PAGE);
      game.toast?.show('TID_LACK_GEM');
    }
    return isEnough;
  };
  alert({ text: format(question, gems), buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: pay }] });
}
