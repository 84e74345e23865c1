import { Animation, Button, Component, director, instantiate, loadAsset, releaseAsset, Sprite } from '../../engine';
import { host } from '../../host/host';
import { AudioSystem } from '../device/AudioSystem';
import { FadeView } from '../popups/FadeView';
import { ToastView } from '../popups/ToastView';
import { eachRoom } from '../room';
import { loadTexts } from '../texts/i18n';
import * as LanguageData from '../texts/LanguageData';
import { settleLanguage } from '../texts/LocalizeService';
import { game } from '../views/game';
import { ViewMan } from '../views/ViewMan';
import { loadPrefab, seekNode } from '../zorv';
import { App } from './App';
import { openScene } from './openScene';
import { SceneSession } from './SceneSession';
import { isPlatformHere, loadPlatform, zorvPlatform } from './zorvPlatform';

/**
 * Brings the client up on its host: the channel, the texts, then the scene, whose `Main` does the rest. The native app
 * is brought up to date before that, but not while a store looks at it.
 */
export async function start(opened?: () => void) {
  if (!isPlatformHere()) await loadPlatform();
  const app = App.share();
  app.setup();
  AudioSystem.share();
  LanguageData.init(app.language());
  settleLanguage();
  const updates = host.facts.platform === 'native' && !app.isJudge();
  // An update can take so long that answers would be out of date.
  if (!updates) eachRoom('asking ahead', (room) => room.ahead?.());
  loadTexts(app.language(), () => openScene(updates ? 'Loading' : 'Scene', opened));
}

/** Starts the game as soon as its scene runs. */
export class Main extends Component {
  override onLoad() {
    this.pushSplash();
    if (zorvPlatform.isTransfer()) ViewMan.share().pushView('TransferView');
    else this.run();
    zorvPlatform.gameClub(seekNode('PreloadView.GameClub')?.getComponent(Button));
    zorvPlatform.keepScreenOn(true);
  }

  /** Shows the channel's picture while the first screen loads. */
  private pushSplash() {
    const splash = seekNode('PreloadView.Splash');
    const name = App.share().splashName();
    if (!splash || !name || !zorvPlatform.canPushSplash()) return;
    const path = `splashs/${name}`;
    loadAsset('frame', path, (error, frame) => {
      if (error) return console.error(`Utils, load splash avatar fail: ${name}, ${error}`);
      const logo = splash.child('logo')?.getComponent(Sprite);
      if (!logo) return;
      logo.frame = frame;
      splash.active = true;
      const onEnd = () => {
        splash.destroy();
        releaseAsset('frame', path);
      };
      splash.getComponent(Animation)?.play('Splash', { onEnd });
    });
  }

  /** The widgets that all screens share, and then the first screen. */
  private run() {
    const { model } = host.facts;
    if (model) App.share().deviceName(model);
    ViewMan.share().isIphoneX = !!model?.includes('iPhone X');
    game.toast = seekNode('PreloadView.ToastView')?.getComponent(ToastView) ?? null;
    loadPrefab('widget/FadeView', 3, (prefab) => {
      if (prefab) game.fade = director.scene?.addChild(instantiate(prefab), 200).getComponent(FadeView) ?? null;
    });
    AudioSystem.share().loadAudio('click', 'close_view');
    SceneSession.share().go();
  }
}
