import { vi } from 'vitest';

/** Keeps what the game says to its log out of the tests' output; whoever expects a word of it can still look. */
export function hush() {
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
}
