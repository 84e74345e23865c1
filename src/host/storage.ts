import type { Host } from './host';

/** What the device offers. Each call can throw: where the player forbids it, or where there is no room. */
interface Store {
  get(key: string): string | null;
  set(key: string, text: string): void;
  remove(key: string): void;
}

/** The device's store; what it refuses lasts until the game ends. */
export function storageIn(store: Store): Host['storage'] {
  const refused = new Map<string, string>();
  const attempt = <T>(work: () => T, otherwise: T) => {
    try {
      return work();
    } catch {
      return otherwise;
    }
  };
  return {
    get: (key) => refused.get(key) ?? attempt(() => store.get(key), null),
    set(key, text) {
      refused.delete(key);
      const kept = attempt(() => {
        store.set(key, text);
        return store.get(key) === text;
      }, false);
      if (!kept) refused.set(key, text);
      return kept;
    },
    remove(key) {
      refused.delete(key);
      attempt(() => store.remove(key), undefined);
    },
  };
}
