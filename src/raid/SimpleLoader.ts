import { LoaderBase, type LoadingScreen, step, type Work } from '../core/loading/LoaderBase';
import { accountService } from '../core/service';
import type { Id } from '../core/tables/Id';
import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { loadPrefab } from '../core/zorv';
import { HomeScene } from '../home/HomeScene';
import { HomeToggleType } from '../home/HomeToggleType';
import { LockSystem } from '../locks/LockSystem';
import { ok, type ServerReply } from '../net/operation';
import { tellRefusal } from '../net/refusal';
import { SligshotSystem } from './SligshotSystem';

/** `fight` goes on with the open raid or begins one, `revenge` attacks a certain player, `over` leads back. */
type Kind = 'fight' | 'revenge' | 'over';

/** Leads into raids and out of them, behind the loading screen. */
export class SimpleLoader extends LoaderBase {
  static readonly share = accountService(() => new SimpleLoader());

  /** Holds for the next load only. */
  private mLoaderType: Kind | '' = '';
  private mData: { userId: Id } | null = null;
  /** Tells the server of a share once the player has left the raid. */
  private mShareFunc: (() => void) | undefined;

  setLoaderType(kind: Kind) {
    this.mLoaderType = kind;
  }
  setLoaderData(data: { userId: Id }) {
    this.mData = data;
  }

  override startLoading(view: LoadingScreen, openView?: PlainView, _queue?: unknown, shareFunc?: unknown) {
    if (shareFunc) this.mShareFunc = shareFunc as () => void;
    super.startLoading(view, openView);
  }

  tasksBy() {
    const kind = this.mLoaderType;
    this.mLoaderType = '';
    const summary = step((done) => loadPrefab('widget/SligshotOverView', 3, () => done()));
    return kind ? [summary, step(this.works[kind])] : [summary];
  }

  private readonly works: Record<Kind, Work> = {
    fight: (done) => {
      const raids = SligshotSystem.share();
      raids.restore((found) => (found ? done() : raids.search(null, this.begins(done))));
    },
    revenge: (done) => {
      if (this.mData) SligshotSystem.share().revenge(this.mData.userId, 1, this.begins(done));
      else done(false);
    },
    over: (done) => done(),
  };

  /** Without an answer the step fails and can be tried again. A refusal is told, and leads back. */
  private begins(done: (ok?: boolean) => void) {
    return (reply: ServerReply | null) => {
      if (!reply || ok(reply)) return done(!!reply);
      tellRefusal(reply);
      this.leave();
    };
  }

  override loadFinish() {
    const views = ViewMan.share();
    if (this.openView === 'SlingshotFightView') {
      return views.open({ view: this.openView, layer: ZIndex.Top, alone: true });
    }
    this.leave();
    this.mShareFunc?.();
    this.mShareFunc = undefined;
  }

  /** Back to the mine, from which raids set out. */
  override leave() {
    const views = ViewMan.share();
    const isHome = !!views.activedView('HomeView');
    const toMine = LockSystem.share().checkOpenView('MineView');
    const enterMine = () => toMine && views.open({ view: 'MineView', layer: ZIndex.Top });
    // After a raid that was resumed at the login the home screen opens only now, so its first tab is chosen too.
    const data = { type: HomeToggleType.Square, callback: enterMine };
    const arrive = () => views.responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data });
    HomeScene.share().active();
    views.open({ view: 'HomeView', layer: ZIndex.HomeView, alone: true, opened: arrive });
    if (!isHome) return;
    views.responseEvent({ type: game.evts.HOME_VIEW_COMPLETE, data: toMine ? { arrived: true } : undefined });
    enterMine();
  }
}
