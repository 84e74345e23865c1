import { alert } from '../core/popups/AlertDialog';
import { User_base } from '../core/tables/User_base';
import { format } from '../core/texts/LocalizeService';
import { ViewMan } from '../core/views/ViewMan';
import { UserSystem } from '../net/UserSystem';
import { GEM_PAGE } from '../shop/pages';

/** Asks whether all points shall come back for gems. Who has too few is led to the shop, and can then say yes. */
export function askReset(question: string, gems: number, reset: () => void) {
  const pay = () => {
    const owned = UserSystem.share().hostUser()?.contentBy(User_base.gem) ?? 0;
    if (gems > owned) ViewMan.share().pushView('ShopView', GEM_PAGE);
    else reset();
    return gems <= owned;
  };
  alert({ text: format(question, gems), buttons: [{ text: 'TID_CANCEL' }, { text: 'TID_SURE', click: pay }] });
}
