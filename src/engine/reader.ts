import { host } from '../host/host';

/** A resource file as text. */
export const readText = (path: string) => host.resources.text(path);
