import { director, instantiate } from '../../engine';
import { insist } from '../loading/insist';
import { releasePrefab } from '../zorv';

/** Puts another scene in place of the one that runs: "Scene" holds the game. */
export function openScene(name: string, opened?: () => void) {
  const path = `widget/${name}`;
  insist(path, 'prefab', (scene) => {
    director.run(instantiate(scene));
    releasePrefab(path);
    opened?.();
  });
}
