import { service } from '../core/service';

/** Questions that belong together. `open` counts those without a good answer. */
export interface Reading {
  open: number;
  /** The client has thought of them itself, since something was lost. */
  readonly isOwn: boolean;
  readonly over: () => void;
}

const now = service(() => ({ reading: null as Reading | null }));

/** What is asked now belongs to it. */
export const currentReading = () => now().reading;

export function within(reading: Reading | null, work: () => void) {
  const state = now();
  const before = state.reading;
  state.reading = reading;
  try {
    work();
  } finally {
    state.reading = before;
  }
}
