import { host } from '../host/host';
import { readAssets } from './assets';

/** A resource file as text. */
export const readText = (path: string) => host.resources.text(path);

/** The JSON file of an asset; the error of a broken one names it. */
export async function readJson(path: string): Promise<unknown> {
  const text = await readText(`${path}.json`);
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new Error(`${path}.json is broken: ${error instanceof Error ? error.message : error}`);
  }
}

readAssets('json', { read: readJson });
