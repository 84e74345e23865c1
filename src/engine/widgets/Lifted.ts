import { RenderLayer } from 'pixi.js';
import { Component } from '../component';
import type { Node } from '../node';

const layers = new WeakMap<Node, RenderLayer>();

/** The node `name` beside this one, or beside one of those above it. */
function find(from: Node, name: string) {
  for (let node = from.parent; node; node = node.parent) {
    const found = node.child(name);
    if (found) return found;
  }
  return null;
}

/** Where its node is drawn. */
function layerAt(node: Node) {
  const known = layers.get(node);
  if (known) return known;
  const layer = new RenderLayer();
  node.view.addChild(layer);
  layers.set(node, layer);
  return layer;
}

/** Draws its node where it stands, yet only when the turn of the node `to` has come: in front of all that is drawn before. */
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
