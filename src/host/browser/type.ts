import { addressOf } from './files';

const arrivals = new Set<() => void>();

/** Calls back whenever texts can look better than they were drawn. */
export function onType(callback: () => void) {
  arrivals.add(callback);
  document.fonts.addEventListener('loadingdone', callback);
}

/**
 * The type comes in slices, and the browser fetches those whose letters are drawn. Few slices hold the letters of the
 * game's own texts ("own"), many hold all others ("all"), which can wait; a letter is taken from the last sheet that
 * names it.
 */
export function loadType(name: 'own' | 'all') {
  const href = addressOf(`type/${name}.css`);
  const sheet = Object.assign(document.createElement('link'), { rel: 'stylesheet', href, onload: arrived });
  if (name === 'own') document.head.append(sheet);
  else document.head.prepend(sheet);
}

function arrived() {
  for (const callback of arrivals) callback();
}
