import { RenderLayer } from 'pixi.js';
import { Component } from '../component';
import type { Node } from '../node';

const layers = new WeakMap<Node, RenderLayer>();

/** The nearest node of that name beside `from`, or beside a node above it. */
function find(from: Node, name: string) {
  for (let node = from.parent; node; node = node.parent) {
    const found = node.child(name);
    if (found) return found;
  }
  return null;
}

/** The layer of a node, in which lifted ones are drawn. */
function layerAt(node: Node) {
  const known = layers.get(node);
  if (known) return known;
  const layer = new RenderLayer();
  node.view.addChild(layer);
  layers.set(node, layer);
  return layer;
}

/** Draws its node at its own place, but together with the node `to`: in front of all that is drawn before that. */
export class Lifted extends Component {
  declare to: string;

  override onEnable() {
    const place = find(this.node, this.to);
    if (place) layerAt(place).attach(this.node.view);
  }

  override onDisable() {
    const { view } = this.node;
    view.parentRenderLayer?.detach(view);
  }
}
