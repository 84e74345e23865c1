import type { ViewComponent } from '../core/views/ViewComponent';
import { ViewMan } from '../core/views/ViewMan';
import { SHELLS } from '../core/zorv';
import { Component } from '../engine';
import { host } from '../host/host';

/** A web page over the game, until it asks to be closed, or does not load. */
export class WebPageView extends Component implements ViewComponent<string> {
  private address = '';
  private closePage = () => {};

  setViewPreData(address: string) {
    this.address = address;
  }

  override start() {
    const close = () => ViewMan.share().popView(this.node);
    // Nothing but https is shown inside the game.
    if (!this.address.startsWith('https://')) return close();
    turnScreen(true);
    const hide = host.showPage({ address: this.address, closeScheme: 'closepage', onClose: close, onError: close });
    this.closePage = () => {
      hide();
      turnScreen(false);
    };
  }

  override onDisable() {
    this.closePage();
  }
}

/** In the native apps the page is shown in landscape, and the game upright again. */
function turnScreen(forPage: boolean) {
  const { platform, os } = host.facts;
  if (platform !== 'native' || os === 'other') return;
  const colon = os === 'ios' ? ':' : '';
  for (const method of ['changeDeviceOrientation', 'setWebViewHorFullScreen'])
    host.callNative?.(SHELLS[os], method + colon, forPage);
}

/** Customer service. */
export class ServerWebView extends WebPageView {}
/** Notices. */
export class NoticeWebView extends WebPageView {}

declare module '../core/views/ViewMan' {
  interface Views {
    ServerWebView: string;
    NoticeWebView: string;
  }
}
