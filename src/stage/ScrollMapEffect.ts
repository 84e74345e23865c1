import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { randomInt } from '../core/zorv';
import {
  bezierTo,
  Component,
  cloneNode,
  delay,
  easeIn,
  hide,
  moveTo,
  type Node,
  runAction,
  sequence,
  stopActions,
} from '../engine';
import { host } from '../host/host';

const EACH = 5;

/** The drops of a beaten monster: stamina, gold and experience fly into the cart. */
export class ScrollMapEffect extends Component {
  dropVit!: Node;
  dropGold!: Node;
  dropExp!: Node;
  /** The field in which the drops fall. */
  drops!: Node;
  /** On the cart. */
  chest!: Node;
  /** Seconds. */
  minDropTime = 0.2;
  maxDropTime = 0.6;
  dropStayTime = 0.5;
  floatSpeed = 0.5;
  boxOpenedTotalTime = 1.2;

  private pools: Node[][] = [];

  override start() {
    this.pools = [this.dropVit, this.dropGold, this.dropExp].map((drop) =>
      Array.from({ length: EACH }, () => cloneNode(drop)),
    );
  }

  startEffect() {
    ViewMan.share().responseEvent({ type: game.evts.SCROLL_MAP_OPEN_BOX });
    for (const pool of this.pools) {
      const count = randomInt(1, EACH);
      pool.forEach((drop, i) => {
        stopActions(drop);
        drop.active = false;
        if (i < count) this.launch(drop);
      });
    }
    const close = () => ViewMan.share().responseEvent({ type: game.evts.SCROLL_MAP_CLOSE_BOX });
    this.scheduleOnce(close, this.boxOpenedTotalTime);
  }

  private launch(drop: Node) {
    const { drops, chest } = this;
    const { width, height, anchorY } = drops;
    const side = randomInt(0, 2) ? 1 : -1;
    const top = {
      x: (side * randomInt(width, 3 * width)) / 8,
      y: randomInt(100, Math.max(101, height * (1 - anchorY))),
    };
    const ground = { x: randomInt(-width / 2, width / 2), y: randomInt(0, 20) };
    const end = drops.toLocal(chest.toWorld());
    const seconds = this.minDropTime + host.random() * (this.maxDropTime - this.minDropTime);
    if (!drop.parent) drops.addChild(drop);
    drop.setPosition(0, 0);
    drop.active = true;
    const fly = moveTo(this.floatSpeed, end.x, end.y, easeIn());
    runAction(drop, sequence(bezierTo(seconds, { x: 0, y: 0 }, top, ground), delay(this.dropStayTime), fly, hide()));
  }
}
