import type { Component } from '../engine';

/** What can be followed, named by its class: a service, or a record that services keep. */
type Source = object;

/** Changes each second, for whatever shows a time. */
export class Clock {}

let latest = 0;
const changes = new Map<Source, number>();

/** Called by the owner of the data after each change. All that follows the source is drawn anew. */
export function changed(source: Source) {
  changes.set(source, ++latest);
}

/**
 * Draws now, and anew after each change of one of the sources, or of any when they are `'all'`: at most once a frame, only
 * while the component is awake, and never after its end.
 */
export function follow(component: Component, sources: readonly Source[] | 'all', draw: () => void) {
  const followsClock = sources === 'all' || sources.includes(Clock);
  const lastChange = () =>
    sources === 'all' ? latest : Math.max(...sources.map((source) => changes.get(source) ?? 0));
  let seen = latest;
  let seconds = 0;
  draw();
  const look = (passed: number) => {
    seconds += passed;
    if (lastChange() <= seen && !(followsClock && seconds >= 1)) return;
    seen = latest;
    seconds = 0;
    draw();
  };
  component.schedule(look, 0, Number.POSITIVE_INFINITY, 0);
}
