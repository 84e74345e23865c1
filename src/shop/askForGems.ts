import { alert } from '../core/popups/AlertDialog';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { playerGems } from '../net/UserSystem';
import { openGems } from './products';

/**
 * Asks whether something shall be done for gems; `price` is a function when it changes meanwhile. A player with too few
 * is led to the shop, and the question stays open.
 */
export function askForGems(question: string, price: number | (() => number), then: () => void) {
  const gems = () => (typeof price === 'number' ? price : price());
  const pay = () => {
    const isEnough = gems() <= playerGems();
    if (isEnough) then();
    else {
      openGems();
      game.toast?.show('TID_LACK_GEM');
    }
    return isEnough;
  };
  alert({ text: format(question, gems()), buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: pay }] });
}
