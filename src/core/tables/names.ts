/** A table of names that stand for themselves. */
export const names = <K extends string>(...keys: K[]) =>
  Object.fromEntries(keys.map((key) => [key, key])) as { readonly [N in K]: N };
