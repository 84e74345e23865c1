import { addressOf } from './files';

const arrivals = new Set<() => void>();

/** Calls back whenever texts can look better than they were drawn. */
export function onType(callback: () => void) {
  arrivals.add(callback);
}

/**
 * The type comes in slices, and the browser fetches those whose letters are drawn. Few slices hold the letters of the
 * game's own texts, many hold all others; a letter is taken from the last sheet that names it.
 */
export function loadType() {
  const arrived = () => {
    for (const callback of arrivals) callback();
  };
  document.fonts.addEventListener('loadingdone', arrived);
  for (const [sheet, fetchPriority] of [['all', 'low'] as const, ['own', 'high'] as const]) {
    const href = addressOf(`type/${sheet}.css`);
    document.head.append(
      Object.assign(document.createElement('link'), { rel: 'stylesheet', href, fetchPriority, onload: arrived }),
    );
  }
}
