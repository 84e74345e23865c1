import { alert } from '../core/popups/AlertDialog';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { playerGems } from '../net/UserSystem';
import { openGems } from './products';

/**
 * Asks whether something shall be done for gems; `price` is a function when it changes meanwhile. A player with too few
 * is led to the shop, with the toast `lack` if there is one, and the question stays open.
 */
export function askForGems(question: string, price: number | (() => number), then: () => void, lack?: string) {
  const gems = () => (typeof price === 'number' ? price : price());
  const pay = () => {
    const isEnough = gems() <= playerGems();
    if (isEnough) then();
    else {
      openGems();
      if (lack) game.toast?.show(lack);
    }
    return isEnough;
  };
  alert({ text: format(question, gems()), buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: pay }] });
}
