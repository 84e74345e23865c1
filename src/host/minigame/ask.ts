interface End<T> {
  success(result: T): void;
  fail(...words: unknown[]): void;
}

/** One of the host's calls as a promise. With `patience` it also fails when so many milliseconds bring no answer. */
export const ask = <T>(call: (end: End<T>) => void, patience?: number) =>
  new Promise<T>((success, reject) => {
    const fail = (...words: unknown[]) => reject(new Error(JSON.stringify(words)));
    if (patience) setTimeout(fail, patience, 'no answer');
    call({ success, fail });
  });
