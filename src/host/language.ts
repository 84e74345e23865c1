/**
 * Many phones only have the functions that JavaScript had in 2020, and the engines of some mini-games those of 2017. Newer
 * ones that the game uses are added here, before anything else runs.
 */
function add(owner: object, functions: Record<string, (...values: never[]) => unknown>) {
  for (const [name, value] of Object.entries(functions)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
  }
}

type Fits<T> = (item: T, index: number, list: readonly T[]) => unknown;

function findLastIndex<T>(this: readonly T[], fits: Fits<T>) {
  let index = this.length - 1;
  while (index >= 0 && !fits(this[index]!, index, this)) index--;
  return index;
}

add(Array.prototype, {
  findLastIndex,
  findLast<T>(this: readonly T[], fits: Fits<T>) {
    return this[findLastIndex.call(this, fits as Fits<unknown>)];
  },
  at<T>(this: readonly T[], index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  flat(this: readonly unknown[]) {
    return ([] as unknown[]).concat(...this);
  },
  flatMap<T>(this: readonly T[], change: (item: T, index: number) => unknown) {
    return ([] as unknown[]).concat(...this.map(change));
  },
});

add(String.prototype, {
  at(this: string, index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  replaceAll(this: string, part: string, other: string) {
    return this.split(part).join(other);
  },
  matchAll(this: string, pattern: RegExp) {
    const found: unknown[] = [];
    this.replace(pattern, (...match) => {
      const [index] = match.splice(-2);
      found.push(Object.assign(match, { index }));
      return '';
    });
    return found;
  },
});

add(Object, {
  fromEntries(entries: Iterable<readonly [string, unknown]>) {
    const thing: Record<string, unknown> = {};
    for (const [name, value] of entries) thing[name] = value;
    return thing;
  },
  hasOwn: (thing: object, name: string) => Object.getOwnPropertyDescriptor(thing, name) !== undefined,
});
