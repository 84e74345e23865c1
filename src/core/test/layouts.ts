import { readComponents } from '../../../resources/kit/components';
import { finishLayout } from '../../../resources/kit/layout';
import { Component, isComponent, type NodeData, registerComponents } from '../../engine';
import { host } from '../../host/host';
import type { TestHost } from '../../host/test/TestHost';

/** Nothing is looked up: pictures stay empty, and text keys stand for themselves. */
const known = { asset: () => true, component: readComponents(), text: () => undefined, size: () => undefined };

/** Puts the client's own layouts, or stand-ins for them, where screens are loaded from. */
export function provideLayouts(layouts: Readonly<Record<string, NodeData>>) {
  for (const [name, layout] of Object.entries(layouts)) {
    if (!isComponent(name)) registerComponents({ [name]: class extends Component {} });
    (host as TestHost).files.set(`widget/${name}.json`, JSON.stringify(finishLayout(name, layout, known)));
  }
}
