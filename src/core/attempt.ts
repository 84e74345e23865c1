/** For what runs one after the other for all features: one that fails must not keep the others from their turn. */
export function attempt<T>(what: string, action: () => T): T | undefined {
  try {
    return action();
  } catch (error) {
    console.error(`${what} failed:`, error);
    return undefined;
  }
}
