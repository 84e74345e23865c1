import { App } from '../core/app/App';
import { alert } from '../core/popups/AlertDialog';
import { game } from '../core/views/game';
import { host } from '../host/host';

/** Whoever is known by his device alone hears before he makes a hero that the device will not know him again. */
export function warnOfForgetting() {
  const app = App.share();
  if (host.facts.platform !== 'browser' || app.remember()) return;
  const tryAgain = () => {
    const kept = app.remember();
    game.toast?.show(kept ? 'TID_REMEMBERED' : 'TID_STILL_FORGETS');
    return kept;
  };
  alert({ text: 'TID_FORGETS', buttons: [{ text: 'TID_PLAY_ANYWAY' }, { text: 'TID_RETRY', click: tryAgain }] });
}
