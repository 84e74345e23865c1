/** Milliseconds until a file is asked for again that a short gap in the line has kept back. */
const PAUSES = [500, 1000, 2000];

/** What `ask` brings; after a failure it is called a few times more. */
export async function again<T>(ask: () => Promise<T>, pauses = PAUSES): Promise<T> {
  try {
    return await ask();
  } catch (error) {
    const [pause, ...later] = pauses;
    if (!pause) throw error;
    await new Promise((resolve) => setTimeout(resolve, pause));
    return again(ask, later);
  }
}
