import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['src/**/*.test.ts', 'resources/**/*.test.ts', 'gameserver/**/*.test.ts', 'tools/**/*.test.ts'],
    setupFiles: ['src/host/test/setup.ts'],
  },
});
