import { App } from '../core/app/App';
import { alert } from '../core/popups/AlertDialog';
import { game } from '../core/views/game';
import { host } from '../host/host';

/** A player without an account is only known by what his browser stores. If it stores nothing, he is warned here. */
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
