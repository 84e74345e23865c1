import { vi } from 'vitest';

/** Keeps the game's log out of the output of tests. They can still check what was logged. */
export function hush() {
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
}
