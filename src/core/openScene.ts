import { director, instantiate } from '../engine';
import { insist } from './insist';

/** Puts another scene in place of the one that runs: "Scene" holds the game. */
export const openScene = (name: string) =>
  insist(`widget/${name}`, 'prefab', (scene) => director.run(instantiate(scene)));
