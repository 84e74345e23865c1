import type { Node } from '../node';

/** What a button, toggle, slider or edit box calls: a method of a named component, with its event and the data. */
export interface Handler {
  target: Node;
  component: string;
  handler: string;
  data?: unknown;
}

/** Calls the methods one after the other with what has happened. */
export function callHandlers(handlers: readonly Handler[], event: unknown) {
  for (const { target, component: name, handler, data } of [...handlers]) {
    const component = target?.valid ? target.getComponent(name) : null;
    const method: unknown = component && Reflect.get(component, handler);
    if (typeof method === 'function') method.call(component, event, data);
    else if (!target || target.valid) console.error(`"${target?.name}" has no ${name}.${handler} to call`);
  }
}
