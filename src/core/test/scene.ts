import { type Component, type ComponentClass, director, Node, type NodeData, registerComponents } from '../../engine';
import { host } from '../../host/host';
import type { TestHost } from '../../host/test/TestHost';
import type { ViewName } from '../views/ViewMan';

/** Runs a scene that has the two layers and the overlays, and nothing that starts by itself. */
export function runBareScene() {
  const scene = new Node('Scene');
  const canvas = scene.addChild(new Node('Canvas'));
  const preload = scene.addChild(new Node('PreloadView'));
  for (const name of ['NetPromptView', 'NetErrorView']) preload.addChild(new Node(name)).active = false;
  director.run(scene);
  return canvas;
}

/** Makes a screen known: its component, and a layout that carries it. */
export function provideView(name: ViewName, kind: ComponentClass<Component>, layout: NodeData = {}) {
  registerComponents({ [name]: kind });
  const data = { name, ...layout, components: { [name]: {}, ...layout.components } };
  (host as TestHost).files.set(`widget/${name}.json`, JSON.stringify(data));
}
