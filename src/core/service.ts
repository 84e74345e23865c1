const ends = { game: new Set<() => void>(), account: new Set<() => void>() };
type Lifetime = keyof typeof ends;

function kept<T>(lifetime: Lifetime, make: () => T, end?: (service: T) => void) {
  let one: { service: T } | null = null;
  return () => {
    if (one) return one.service;
    one = { service: make() };
    const { service } = one;
    ends[lifetime].add(() => {
      one = null;
      end?.(service);
    });
    return service;
  };
}

/** A service of which there is one, made when it is first asked for: `static readonly share = service(() => new Shop())`. */
export const service = <T>(make: () => T) => kept('game', make);

/** The same for what belongs to an account: it ends at the logout, and the next player gets another one. */
export const accountService = <T>(make: () => T, end?: (service: T) => void) => kept('account', make, end);

/** A logout ends the services of the account, a test those of the whole game. */
export function endServices(lifetime: Lifetime) {
  if (lifetime === 'game') endServices('account');
  const all = [...ends[lifetime]];
  ends[lifetime].clear();
  for (const end of all) end();
}
