import {
  type Action,
  Animation,
  bezierTo,
  call,
  cloneNode,
  delay,
  director,
  instantiate,
  type Node,
  parallel,
  runAction,
  scaleTo,
  sequence,
  type Vec,
} from '../../engine';
import { service } from '../service';
import { iconByGold } from '../tables/DataCenter';
import { loadPrefab } from '../zorv';
import { Utils } from '../zorv/Utils';

interface Flight {
  from: Vec;
  to: Vec;
  duration: number;
  side: number;
  arrived: (() => void) | undefined;
  picture: string;
}

/** Lets icons fly one after the other along a curve from one place to another, as when gold runs into the purse. */
export class ResourceAction {
  static readonly share = service(() => new ResourceAction());

  private template: Node | null = null;
  private resting: Node[] = [];

  /** Side 1 bows the curve to the right of the way, -1 to the left. `arrived` is called for every icon. */
  run(from: Vec, to: Vec, amount: number, duration: number, side = 1, arrived?: () => void, picture = iconByGold()) {
    const fly = () => {
      for (let index = 0; index < this.resIconNum(amount); index++)
        this.launch({ from, to, duration, side, arrived, picture }, index);
    };
    if (this.template) return fly();
    loadPrefab('widget/ResourceAction', 3, (prefab) => {
      if (!prefab) return;
      this.template ??= instantiate(prefab);
      fly();
    });
  }

  private launch({ from, to, duration, side, arrived, picture }: Flight, index: number) {
    const icon = this.resting.pop() ?? cloneNode(this.template as Node);
    Utils.share().changeTextureByImage(icon, picture);
    icon.opacity = 0;
    icon.scale = 0.2;
    icon.setPosition(from.x, from.y);
    director.scene?.addChild(icon, 999);
    const appear = call(() => {
      icon.opacity = 255;
      icon.getComponent(Animation)?.play('fly');
    });
    const rest = call(() => {
      icon.getComponent(Animation)?.stop();
      icon.removeFromParent();
      this.resting.push(icon);
      arrived?.();
    });
    const flight = parallel(scaleTo(duration, 0.5), this.bezierAction(from, to, duration, side));
    runAction(icon, sequence(delay(0.15 * index), appear, flight, rest));
  }

  /** A curve that leaves the straight line by `ratio` of its length. */
  bezierAction(from: Vec, to: Vec, duration: number, side = 1, ratio = 0.3, done?: () => void): Action {
    const way = { x: to.x - from.x, y: to.y - from.y };
    // A quarter turn to the right of the way.
    const aside = { x: way.y * ratio * side, y: -way.x * ratio * side };
    const handle = (share: number) => ({ x: from.x + way.x * share + aside.x, y: from.y + way.y * share + aside.y });
    return sequence(
      bezierTo(duration, handle(ratio), handle(1 - ratio), to),
      call(() => done?.()),
    );
  }

  resIconNum(amount = 0) {
    return Math.min(15, Math.max(1, Math.ceil(amount / 100)));
  }

  /** The icon that they reach jumps. */
  endWidgetRunAction(node: Node) {
    node.getComponent(Animation)?.stop();
    runAction(node, sequence(scaleTo(0.1, 1.4), scaleTo(0.1, 1)));
  }

  destroy() {
    for (const icon of this.resting) icon.destroy();
    this.resting = [];
  }
}
