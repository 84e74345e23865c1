import { execFileSync } from 'node:child_process';
import { expect, test } from 'vitest';
import { ROOT } from '../tools/root';

test('the game server runs where nothing can be drawn', () => {
  const script = `import('./gameserver/GameServer.ts').then(() => console.log('ready'))`;
  const said = execFileSync(process.execPath, ['--import', 'tsx', '-e', script], { cwd: ROOT, encoding: 'utf8' });
  expect(said).toBe('ready\n');
});
