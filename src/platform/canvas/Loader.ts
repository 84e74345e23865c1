import { md5 } from 'js-md5';
import { service } from '../../core/service';
import { type HostPicture, type HostSound, host } from '../../host/host';

export type Resource = HostPicture | HostSound;

/** Milliseconds until a new picture can be drawn. */
const PAUSE = 20;

/** All that has been loaded, for every stage. */
const loaded = service(() => new Map<string, Resource>());
/** The address, or its hash when it contains the picture itself. */
const keyOf = (address: string) => (address.startsWith('data:') ? md5(address) : address);

function read(address: string): Promise<Resource> {
  if (/^data:.*;base64|\.(jpg|png)/.test(address)) return host.remotePicture(address);
  if (address.includes('.mp3')) return host.resources.sound(address);
  return Promise.reject(new Error('neither a picture nor a sound'));
}

/** A picture from elsewhere, or one of the game's own sounds. */
export async function load(address: string): Promise<Resource> {
  const key = keyOf(address);
  const resource = loaded().get(key) ?? (await read(address));
  loaded().set(key, resource);
  return resource;
}

interface LoaderOptions {
  list: readonly string[];
  success?(): void;
  error?(error: { message: string }): void;
}

/** Loads pictures and sounds, and calls back once: when all are there, or when the first has failed. */
export class Loader {
  constructor({ list, success, error }: LoaderOptions) {
    if (!list.length) return;
    const each = list.map((address) =>
      load(address).catch(() => {
        throw new Error(`loadFile[fail]:${address}`);
      }),
    );
    Promise.all(each).then(
      () => host.after(PAUSE, () => success?.()),
      ({ message }: Error) => error?.({ message }),
    );
  }

  getRes(address: string) {
    return loaded().get(keyOf(address));
  }
}
