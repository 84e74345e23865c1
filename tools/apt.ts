import { spawnSync } from 'node:child_process';

/** Installs Debian's packages where that is possible: for root, on a system that has them. */
export function installPackages(...names: string[]) {
  if (process.getuid?.() !== 0) return false;
  console.log(`Installing ${names.join(' and ')} ...`);
  const apt = (...words: string[]) =>
    spawnSync('apt-get', ['-qq', '-y', ...words], { stdio: ['ignore', 'ignore', 'inherit'] }).status === 0;
  return apt('update') && apt('install', '--no-install-recommends', ...names);
}
