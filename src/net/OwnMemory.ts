import { readStored, store } from '../core/device/stored';
import { playerId } from './UserSystem';

/** What the device remembers under a name, for each player apart, and before the login for nobody. */
export class OwnMemory<T extends object> {
  private item = '';
  private content = {} as T;

  constructor(private readonly name: string) {}

  get(): Readonly<T> {
    const item = `${this.name}${playerId()}`;
    if (item !== this.item) Object.assign(this, { item, content: readStored<T>(item) });
    return this.content;
  }
  add(more: Partial<T>) {
    this.content = { ...this.get(), ...more };
    store(this.item, this.content);
  }
}
