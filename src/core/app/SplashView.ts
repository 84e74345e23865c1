import { Component, call, delay, fadeIn, fadeOut, runAction, sequence } from '../../engine';
import { host } from '../../host/host';
import { openScene } from './openScene';

/** A scene of its own that shows a logo before the game. */
export class SplashView extends Component {
  override onLoad() {
    const logo = this.node.child('logo');
    const next = host.facts.native ? 'Loading' : 'Scene';
    if (!logo) return;
    logo.opacity = 0;
    const leave = call(() => openScene(next));
    runAction(logo, sequence(fadeIn(0.5), delay(2), fadeOut(0.5), leave));
  }
}
