import type { AssetType } from '../../engine';
import { host } from '../../host/host';
import { game } from '../views/game';
import { type PlainView, ViewMan } from '../views/ViewMan';
import { releaseResource } from '../zorv';

const { wait_to_load, loading, finish, fail } = game.load_status;
export type LoadStatus = (typeof game.load_status)[keyof typeof game.load_status];

export interface StepData {
  status: LoadStatus;
  /** How much of the present step is done, where it can tell. */
  part?: number;
}
/** One thing to do behind the loading screen. It is asked each frame how far it is. */
export type LoadStep = (data: StepData) => LoadStatus;

/** Starts something and tells of its end. Only the first `done` counts; `done(false)` is a failure. */
export type Work = (done: (ok?: boolean) => void, isAt?: (part: number) => void) => void;

/** A step that starts its work once, and fails when no end of it comes in time. */
export function step(work: Work, seconds = 30): LoadStep {
  return (data) => {
    if (data.status !== wait_to_load) return data.status;
    data.status = loading;
    let waits = true;
    const end = (status: LoadStatus) => {
      if (!waits) return;
      waits = false;
      stop();
      data.status = status;
    };
    const stop = host.after(seconds * 1000, () => end(fail));
    work(
      (ok = true) => end(ok ? finish : fail),
      (part) => {
        if (waits) data.part = part;
      },
    );
    return data.status;
  };
}

/** Works that run side by side. After a failure only those start again that have not succeeded. */
export function together(works: readonly Work[]): Work {
  const open = new Set(works);
  return (done, isAt) => {
    let running = open.size;
    if (!running) return done(true);
    isAt?.(1 - open.size / works.length);
    for (const work of [...open]) {
      let waits = true;
      work((ok = true) => {
        if (!waits) return;
        waits = false;
        if (ok) open.delete(work);
        isAt?.(1 - open.size / works.length);
        if (--running === 0) done(open.size === 0);
      });
    }
  };
}

/** The screen behind which a loader runs. */
export interface LoadingScreen {
  /** 0 to 1. */
  updateProgress(progress: number): void;
  notifyLoadFailed(): void;
}

/** Runs steps one after the other, asks the present one each frame how far it is, and then opens a screen. */
export abstract class LoaderBase {
  /** What `releaseSources` gives back. */
  protected mLoadingSources: { url: string; type: AssetType; all: boolean }[] = [];
  protected openView: PlainView | undefined;
  private view: LoadingScreen | null = null;
  private data: StepData = { status: wait_to_load };
  private queue: LoadStep[] = [];
  private count = 0;
  /** After a failure, until `retry`. */
  private stopped = false;

  abstract tasksBy(): LoadStep[];

  startLoading(view: LoadingScreen, openView?: PlainView) {
    this.view = view;
    this.openView = openView;
    this.retry();
    this.queue = this.tasksBy();
    this.count = this.queue.length;
    view.updateProgress(0);
  }

  run(view: LoadingScreen) {
    const { data, queue, count } = this;
    const [current] = queue;
    if (!current || this.stopped) return;
    const status = current(data);
    if (status === fail) this.fail();
    if (status === finish) {
      this.data = { status: wait_to_load };
      queue.shift();
    }
    const part = status === finish ? 0 : (data.part ?? 0);
    view.updateProgress(Math.round((100 * (count - queue.length + part)) / count) / 100);
    if (!queue.length) this.loadFinish();
  }

  fail() {
    this.stopped = true;
    this.view?.notifyLoadFailed();
  }

  /** Goes on with the step that has failed. */
  retry() {
    this.stopped = false;
    this.data = { status: wait_to_load };
  }

  /** After a failure the player gives up. */
  leave() {
    ViewMan.share().translateView('HomeView');
  }

  loadFinish() {
    ViewMan.share().translateView(this.openView ?? 'HomeView');
  }

  releaseSources() {
    for (const { url, type, all } of this.mLoadingSources) releaseResource(url, type, all);
    this.mLoadingSources = [];
  }
}
