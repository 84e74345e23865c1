import { ViewMan, type ViewName } from './ViewMan';

/** Hides screens that lie wholly behind another one, to save drawing them, or shows them again. */
export function cover(covered: boolean, ...views: readonly ViewName[]) {
  for (const view of views) {
    const node = ViewMan.share().activedView(view);
    if (node) node.hidden = covered;
  }
}
