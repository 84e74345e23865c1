/** Calls that may be missing and are not logged then: the game checks for them itself. */
const OPTIONAL: readonly PropertyKey[] = [
  'getMenuButtonBoundingClientRect',
  'getNotchHeightSync',
  'onWindowResize',
  'onAudioInterruptionEnd',
  'env',
];

interface Waiting {
  fail?(error: unknown): void;
}

/**
 * The calls of a phone, each taken from the first place that has it. A call that is missing or throws is logged, and its
 * `fail` is called, so that a version of a host that lacks something does not stop the game.
 */
export function guarded<Calls extends object>(...places: readonly object[]): Calls {
  const find = (name: PropertyKey) => {
    const place = places.find((one) => Reflect.get(one, name) !== undefined);
    return { place, value: place && (Reflect.get(place, name) as unknown) };
  };
  return new Proxy({} as Calls, {
    get(_, name) {
      const { place, value } = find(name);
      if (place ? typeof value !== 'function' : OPTIONAL.includes(name) || typeof name === 'symbol') return value;
      return (...values: [waiting?: Waiting]) => {
        try {
          if (typeof value !== 'function') throw new Error('this phone does not have it');
          return value.apply(place, values);
        } catch (error) {
          console.error(`${String(name)}:`, error);
          values[0]?.fail?.(error);
        }
      };
    },
  });
}
