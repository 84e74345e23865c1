import type { Host } from '../host';

/** The browser's store; where the player forbids it or it is full, what it refuses lasts as long as the page. */
export function browserStorage(): Host['storage'] {
  const refused = new Map<string, string>();
  const attempt = <T>(work: () => T, otherwise: T) => {
    try {
      return work();
    } catch {
      return otherwise;
    }
  };
  return {
    get: (key) => refused.get(key) ?? attempt(() => localStorage.getItem(key), null),
    set(key, text) {
      refused.delete(key);
      const kept = attempt(() => {
        localStorage.setItem(key, text);
        return localStorage.getItem(key) === text;
      }, false);
      if (!kept) refused.set(key, text);
      return kept;
    },
    remove(key) {
      refused.delete(key);
      attempt(() => localStorage.removeItem(key), undefined);
    },
  };
}
