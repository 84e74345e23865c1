interface End<T> {
  success(result: T): void;
  fail(...words: unknown[]): void;
}

/** One of the host's calls as a promise. */
export const ask = <T>(call: (end: End<T>) => void) =>
  new Promise<T>((success, reject) => {
    call({ success, fail: (...words) => reject(new Error(JSON.stringify(words))) });
  });
