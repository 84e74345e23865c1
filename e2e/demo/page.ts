import { finishLayout } from '../../resources/kit/layout';
import { director, instantiate, loadAsset, Node, registerComponents, startEngine } from '../../src/engine';
import { browserHost } from '../../src/host/browser';
import { useHost } from '../../src/host/host';
import { DemoView } from './DemoView';
import { demo as data } from './layout';

const host = browserHost();
const { text } = host.resources;
const layout = finishLayout('DemoView', data, {
  asset: () => true,
  size: () => undefined,
  component: (name) => ({
    kinds: [name],
    links: {},
    methods: name === 'DemoView' ? Object.getOwnPropertyNames(DemoView.prototype) : [],
    isTyped: true,
  }),
  text: () => undefined,
});
host.resources.text = async (path) => (path === 'widget/DemoView.json' ? JSON.stringify(layout) : text(path));
useHost(host);
await startEngine();
registerComponents({ DemoView });
const scene = new Node('Scene');
director.run(scene);
loadAsset('prefab', 'widget/DemoView', (error, prefab) => {
  if (!prefab) throw error;
  const view = instantiate(prefab);
  view.setPosition(director.width / 2, director.height / 2);
  scene.addChild(view);
  // By then the layout is settled.
  const demo = view.getComponent(DemoView);
  demo?.scheduleOnce(() => Object.assign(window, { demo }), 0.1);
});
