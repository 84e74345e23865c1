import { ViewMan, type ViewName } from './ViewMan';

/** A screen that fills the window covers these, or lets them be seen again: what nobody sees need not be drawn. */
export function cover(covered: boolean, ...views: readonly ViewName[]) {
  for (const view of views) {
    const node = ViewMan.share().activedView(view);
    if (node) node.hidden = covered;
  }
}
