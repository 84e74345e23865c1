import { host } from '../../host/host';

/** An object that the device keeps from one run to the next; what is missing or damaged is an empty one. */
export function readStored<T extends object>(item: string): T {
  try {
    return { ...JSON.parse(host.storage.get(item) ?? '{}') };
  } catch {
    return {} as T;
  }
}
export const store = (item: string, content: object) => host.storage.set(item, JSON.stringify(content));
