import { openScene } from '../core/app/openScene';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { get } from '../core/texts/LocalizeService';
import { bindNodeTouchEvent, openURL } from '../core/zorv';
import { Animation, Component, type Label, type Node, type ProgressBar } from '../engine';
import { host } from '../host/host';
import type { UpdateEvent } from './AssetsManager';
import { HotUpdate, type HotUpdateListener } from './HotUpdate';
import { installedWorks } from './installed';

/** True closes the alert. */
type Click = () => boolean | undefined;

/** Seconds that a message is left to be read. */
const READ = 1.5;
/** Seconds for which the app can take to name its channel. */
const PATIENCE = 15;

const restart: Click = () => {
  host.restart();
  return false;
};

const play: Click = () => {
  openScene('Scene');
  return true;
};

/** The first scene of the native app: brings it up to date and leads into the game. */
export class Loading extends Component implements HotUpdateListener {
  bar!: ProgressBar;
  message!: Label;
  alert!: { node: Node; text: Label; button: { node: Node; text: Label }[] };

  override start() {
    installedWorks();
    if (host.facts.os === 'android') this.scheduleOnce(() => this._hideNativeSplash(), 0.5);
    const giveUp = () => this.onError('ERROR_DOWNLOAD_MANIFEST');
    this.scheduleOnce(giveUp, PATIENCE);
    zorvPlatform.initChannel(() => {
      this.unschedule(giveUp);
      const updater = HotUpdate.share();
      updater.setListener(this);
      updater.init();
    });
  }

  /** Hides the picture that the app shows over the page while it loads. */
  private _hideNativeSplash() {
    host.callNative?.('com/zorv/app/SplashActivity', 'hideSplash');
  }

  private enterGame() {
    this.scheduleOnce(() => openScene('Scene'), READ);
  }

  // What the update tells

  initUpdateView() {
    this.message.node.active = true;
    this.bar.node.active = true;
  }

  notifyHotUpdateMessage(key: string) {
    this.message.text = get(key);
  }

  notifyHotUpdateProgression(fraction: number) {
    this.bar.progress = fraction;
  }

  notifyHotUpdateFinish() {
    this.notifyHotUpdateMessage('TID_UPDATE_FINISH');
    this.scheduleOnce(restart, READ);
  }

  notifyHotUpdateFail(isFull: boolean) {
    const retry = () => {
      HotUpdate.share().retry();
      return true;
    };
    // Without room for it the old version can be played, even when the update is required.
    if (isFull) this.showAlert('TID_UPDATE_NOT_KEPT', 'TID_RETRY', retry, 'TID_ENTER_GAME', play);
    else this.showAlert('TID_UPDATE_FAIL_4', 'TID_RETRY', retry);
  }

  /** The alert stays open, so that the player can go to the store again. */
  notifyNewPackage(address: string) {
    this.showAlert('TID_NEW_PACKAGE', 'TID_SURE', () => {
      openURL(address);
      return false;
    });
  }

  /** On iOS the game begins although the check for an update has failed. */
  onError(code?: UpdateEvent, force?: boolean) {
    if (host.facts.os === 'ios') this.enterGame();
    else if (code) this.notifyUpdateStatus(code, force);
  }

  notifyUpdateStatus(code: UpdateEvent, force = false) {
    if (code === 'ERROR_NO_LOCAL_MANIFEST') this.showAlert('TID_UPDATE_FAIL_3', 'TID_RESTART', restart);
    else if (code === 'ERROR_DOWNLOAD_MANIFEST' || code === 'ERROR_PARSE_MANIFEST') this.netError();
    else if (code === 'ALREADY_UP_TO_DATE') this.alreadyUpToDate();
    else if (code === 'NEW_VERSION_FOUND') this.hasNewHotVersion(force);
  }

  private netError() {
    this.showAlert('TID_UPDATE_FAIL_4', 'TID_RESTART', restart);
  }

  private alreadyUpToDate() {
    this.notifyHotUpdateMessage('TID_UPDATE_FAIL_5');
    this.enterGame();
  }

  private hasNewHotVersion(force: boolean) {
    const update = () => {
      HotUpdate.share().startUpdate();
      return true;
    };
    this.showAlert('TID_UPDATE_ASK', 'TID_UPDATE', update, force ? '' : 'TID_CANCEL', play);
  }

  private showAlert(text: string, key: string, click: Click, otherKey = '', otherClick = click) {
    const { alert } = this;
    alert.node.active = true;
    alert.node.getComponent(Animation)?.play('WindowActionOpen');
    alert.text.text = get(text);
    const answers = [
      [key, click],
      [otherKey, otherClick],
    ] as const;
    for (const [index, [words, clicked]] of answers.entries()) {
      const button = alert.button[index]!;
      button.node.active = !!words;
      button.text.text = get(words);
      bindNodeTouchEvent(button.node, () => {
        if (clicked()) alert.node.active = false;
      });
    }
  }
}
