import { Component, type Prefab, type ProgressBar } from '../../engine';
import { alert } from '../popups/AlertDialog';
import type { ViewComponent } from '../views/ViewComponent';
import type { PlainView } from '../views/ViewMan';
import type { LoadingScreen } from './LoaderBase';

/** What runs behind the loading screen. */
export interface LoadingQueue {
  startLoading(view: LoadingScreen, openView?: PlainView, queue?: unknown, share?: unknown): void;
  /** Every frame. */
  run(view: LoadingScreen): void;
  /** After a failure: goes on, or gives up. */
  retry?(): void;
  leave?(): void;
}

export interface LoadingData {
  loader: LoadingQueue;
  openView?: PlainView;
  loadQueue?: unknown;
  shareFunc?: unknown;
}

/** Shows how far a loader is, and drives it. */
export class LoadingView extends Component implements LoadingScreen, ViewComponent<LoadingData> {
  /** The question whether to try again. It loads with this screen, since it must open without a network. */
  question!: Prefab;
  /** How far the loader is. */
  p!: ProgressBar;
  private data!: LoadingData;
  private loader: LoadingQueue | null = null;

  setViewPreData(data: LoadingData) {
    this.data = data;
  }

  override start() {
    const { loader, openView, loadQueue, shareFunc } = this.data;
    this.loader = loader;
    loader.startLoading(this, openView, loadQueue, shareFunc);
  }

  override update() {
    this.loader?.run(this);
  }

  updateProgress(progress: number) {
    this.p.progress = progress;
  }

  notifyLoadFailed() {
    const { loader } = this;
    const answer = (action?: () => void) => () => {
      action?.call(loader);
      return true;
    };
    alert({
      text: 'TID_LOAD_FAIL',
      buttons: [
        { text: 'TID_BACK', click: answer(loader?.leave) },
        { text: 'TID_RETRY', click: answer(loader?.retry) },
      ],
    });
  }

  quit() {
    this.loader = null;
  }
}

declare module '../views/ViewMan' {
  interface Views {
    LoadingView: LoadingData;
  }
}
declare module '../../engine/prefab' {
  interface ComponentTypes {
    LoadingView: LoadingView;
  }
}
