import { addressOf } from './network';

const arrivals = new Set<() => void>();

/** Calls back whenever texts can look better than they were drawn. */
export function onType(callback: () => void) {
  arrivals.add(callback);
}

/**
 * The type comes in slices: the browser fetches those whose letters are drawn. A few hold the letters of the game's own
 * texts; the many for all other letters are made known later, and stand first because the last one to name a letter has
 * it.
 */
export function loadType() {
  const arrived = () => {
    for (const callback of arrivals) callback();
  };
  const add = (sheet: string, then: () => void) => {
    const link = document.createElement('link');
    link.rel = 'stylesheet';
    link.href = addressOf(`type/${sheet}.css`);
    link.onload = then;
    document.head.prepend(link);
  };
  document.fonts.addEventListener('loadingdone', arrived);
  add('own', () => {
    arrived();
    add('all', arrived);
  });
}
