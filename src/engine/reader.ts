import { host } from '../host/host';
import { readAssets } from './assets';

/** A resource file as text. */
export const readText = (path: string) => host.resources.text(path);

/** Reads the JSON file of an asset. The error of a broken file names it. */
export async function readJson(path: string): Promise<unknown> {
  const text = await readText(`${path}.json`);
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new Error(`${path}.json is broken: ${error instanceof Error ? error.message : error}`);
  }
}

/** The path of a file in the same folder as another. */
export const beside = (path: string, file: string) => path.slice(0, path.lastIndexOf('/') + 1) + file;

readAssets('json', { read: readJson });
