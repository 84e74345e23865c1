import { openScene } from '../core/app/openScene';
import { seekNode } from '../core/zorv';
import { host } from '../host/host';
import type { Loading } from './Loading';

/** The scene as the update shows it, in one of its states. */
const state = (show: (scene: Loading) => void) => () =>
  new Promise<void>((resolve) => {
    openScene('Loading');
    const stop = host.every(100, () => {
      const scene = seekNode('Canvas')?.getComponent<Loading>('Loading');
      if (!scene) return;
      stop();
      scene.initUpdateView();
      show(scene);
      resolve();
    });
  });

export const looks = {
  Loading: state((scene) => scene.notifyHotUpdateMessage('TID_CHECK_UPDATE')),
  'Loading-ask': state((scene) => scene.notifyUpdateStatus('NEW_VERSION_FOUND')),
  'Loading-force': state((scene) => scene.notifyUpdateStatus('NEW_VERSION_FOUND', true)),
  'Loading-on': state((scene) => {
    scene.notifyHotUpdateMessage('TID_UPDATING');
    scene.notifyHotUpdateProgression(0.62);
  }),
  'Loading-failed': state((scene) => scene.notifyHotUpdateFail(false)),
  'Loading-full': state((scene) => scene.notifyHotUpdateFail(true)),
  'Loading-finished': state((scene) => {
    // Not `notifyHotUpdateFinish`, which would restart the page.
    scene.notifyHotUpdateMessage('TID_UPDATE_FINISH');
    scene.notifyHotUpdateProgression(1);
  }),
  'Loading-offline': state((scene) => scene.notifyUpdateStatus('ERROR_DOWNLOAD_MANIFEST')),
  'Loading-broken': state((scene) => scene.notifyUpdateStatus('ERROR_NO_LOCAL_MANIFEST')),
  'Loading-package': state((scene) => scene.notifyNewPackage('https://store.test/game')),
};
