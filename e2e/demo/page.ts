import { finishLayout } from '../../resources/kit/layout';
import {
  Button,
  Component,
  director,
  type EditBox,
  instantiate,
  Label,
  loadAsset,
  Node,
  ProgressBar,
  registerComponents,
  type Slider,
  startEngine,
  type Toggle,
} from '../../src/engine';
import { browserHost } from '../../src/host/browser';
import { useHost } from '../../src/host/host';
import { demo } from './layout';

/** What the widgets of the demo do. */
class DemoView extends Component {
  override onLoad() {
    const off = this.find('panel.figure.off').getComponent(Button)!;
    off.grays = true;
    off.interactable = false;
  }

  take(_event: unknown, row: number) {
    this.say('hello', `领取了第 ${row} 行`);
  }
  named(box: EditBox) {
    this.say('hello', `你好，${box.text}！`);
  }
  sound(toggle: Toggle) {
    this.say('state', toggle.checked ? '有声' : '安静');
  }
  slide({ progress }: Slider) {
    this.find('panel.bar').getComponent(ProgressBar)!.progress = progress;
    this.say('bar.text', `${Math.round(progress * 100)}%`);
  }

  /** Where a node stands on the screen. */
  placeOf(path: string) {
    return director.toScreen(this.find(path).toWorld());
  }
  textOf(path: string) {
    return this.find(path).getComponent(Label)?.text;
  }

  private say(name: string, text: string) {
    this.find(`panel.${name}`).getComponent(Label)!.text = text;
  }
  private find(path: string) {
    return path.split('.').reduce((node, name) => node.child(name)!, this.node);
  }
}

const host = browserHost();
const { text } = host.resources;
const layout = finishLayout('DemoView', demo, { asset: () => true, component: () => true, text: () => undefined });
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
  Object.assign(window, { demo: view.getComponent(DemoView) });
});
