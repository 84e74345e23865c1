import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // The game server says it once, whatever test is running.
    onConsoleLog: (text) => !text.includes('=============words'),
    projects: [
      {
        test: {
          name: 'node',
          include: ['{src,resources,gameserver,tools}/**/*.test.ts'],
          setupFiles: ['src/host/test/setup.ts'],
          pool: 'threads',
          // Files share their modules; `setup.ts` gives each a game of its own.
          isolate: false,
          // Only what hangs: on a busy machine a whole fight takes its time.
          testTimeout: 60_000,
          hookTimeout: 60_000,
          sequence: { groupOrder: 0 },
        },
      },
      {
        // Each file plays in a browser of its own; a few at a time, or they would starve each other.
        test: {
          name: 'browser',
          include: ['e2e/**/*.test.ts'],
          globalSetup: 'e2e/setup.ts',
          testTimeout: 120_000,
          hookTimeout: 120_000,
          maxWorkers: 3,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
