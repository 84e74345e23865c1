import { Component, type ComponentClass } from '../component';
import { director } from '../director';

/** A component that shows something. All changes of a frame are gathered, and shown once before the next picture. */
export abstract class Look extends Component {
  /** Sizes and places nodes. */
  settle?(): void;
  /** Updates the picture after the properties. It must not change any node. */
  draw?(): void;

  /** Something that the look depends on has changed. */
  change() {
    if (this.awake) director.refresh(this);
  }

  override onEnable() {
    this.change();
  }

  override onNodeChanged() {
    this.change();
  }
}

/**
 * Gives a class the properties that its look depends on, with their first values. Changing one draws the look anew, and
 * copies of a node take them over.
 */
export function looks<T extends Look, K extends Exclude<keyof T, keyof Look>>(
  kind: ComponentClass<T>,
  first: Pick<T, K>,
) {
  for (const [name, value] of Object.entries(first)) {
    const field = Symbol(name);
    Object.defineProperty(kind.prototype, field, { value, writable: true });
    Object.defineProperty(kind.prototype, name, {
      get(this: Record<symbol, unknown>) {
        return this[field];
      },
      set(this: Record<symbol, unknown> & Look, next: unknown) {
        if (next === this[field]) return;
        this[field] = next;
        this.change();
      },
    });
  }
  Object.assign(kind, { copied: [...(kind as unknown as typeof Component).copied, ...Object.keys(first)] });
}
