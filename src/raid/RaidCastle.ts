import { randomInt, releaseResource } from '../core/zorv';
import {
  Animation,
  Component,
  cloneNode,
  jumpBy,
  type Node,
  type Particles,
  repeat,
  runAction,
  Skeleton,
  type Vec,
} from '../engine';
import { SpineCreator } from '../hero/SpineCreator';
import { Castles } from '../stage/Castles';
import { TOWERS } from './rules';

/** The hill that everybody's castle stands on, with the mine in it. */
const HILL = { spine: 'zhuabuhaoyou', y: -24, scale: 0.8 };
/** How far the ground of the towers lies above that of the scene. */
const GROUND = 524;
const LEANS = 7;

export interface Tower {
  node: Node;
  /** Where it stands on the castle, as the server knows it. */
  place: number;
}

/** A tower that leans is hit in a box as large as the upright one around it. */
function isHit(tower: Node, world: Vec) {
  const { width, height, rotation } = tower;
  const { x, y } = tower.toLocal(world);
  const lean = (Math.abs(rotation) * Math.PI) / 180;
  const [cos, sin] = [Math.cos(lean), Math.sin(lean)];
  return 2 * Math.abs(x) <= width * cos + height * sin && 2 * Math.abs(y) <= height * cos + width * sin;
}

/** Somebody's castle on its hill, with the towers that a raid is after. */
export class RaidCastle extends Component {
  castleAt!: Node;
  keepAt!: Node;
  /** The nodes that are copied for each tower, and for what is left of it. */
  target!: Node;
  ruin!: Node;
  towers!: Node;
  /** Flies about when a tower falls. */
  rubble!: { node: Node; bricks: Particles; tiles: Particles };
  /** Where a stone comes down. */
  hit!: Node;

  private standing: Tower[] = [];
  private hill: Skeleton | null = null;
  /** The name of the castle's own skeleton. */
  private keep = '';

  get isRazed() {
    return !this.standing.length;
  }
  get fallen() {
    return TOWERS - this.standing.length;
  }

  /** Builds the castle of a player of that level. */
  build(places: readonly number[], level: number) {
    for (const place of [this.castleAt, this.keepAt, this.towers]) place.destroyAllChildren();
    this.hill = null;
    this.forgetKeep();
    this.standing = places.map((place) => ({ node: this.raise(), place }));
    const { standing } = this;
    this.putOnGround(null);
    const spines = SpineCreator.share();
    const { spine } = Castles[Math.min(Math.max(level, 1), Castles.length) - 1]!;
    this.keep = spine;
    spines.allocAsync(spine, this.keepAt, null, 1, (node) =>
      node.getComponent(Skeleton)?.setAnimation(0, 'idle', true),
    );
    spines.allocAsync(HILL.spine, this.castleAt, { x: 0, y: HILL.y }, HILL.scale, (node) => {
      // Another castle may stand here by now.
      if (standing !== this.standing || this.hill) return node.destroy();
      this.hill = node.getComponent(Skeleton);
      this.hill?.setAnimation(0, 'idle', true);
      this.putOnGround(this.hill);
    });
  }

  /** Releases the castle's skeleton: there are eighty of them, and each is seen for a minute only. */
  private forgetKeep() {
    if (this.keep) releaseResource(`spines/${this.keep}`, 'skeleton');
    this.keep = '';
  }
  override onDestroy() {
    this.forgetKeep();
  }

  private raise() {
    const node = this.towers.addChild(cloneNode(this.target));
    node.active = true;
    node.rotation = randomInt(-LEANS, LEANS + 1);
    for (const { children } of node.children) {
      for (const child of children) if (child.name === '1') runAction(child, repeat(jumpBy(4, 0, 0, 20, 4)));
    }
    return node;
  }

  /** Each tower stands at the bone of its place. */
  private putOnGround(hill: Skeleton | null) {
    for (const { node, place } of this.standing) {
      const { x, y } = hill?.bonePosition(`xiao${place}`) ?? { x: 0, y: 0 };
      node.setPosition(x * HILL.scale, y * HILL.scale + GROUND);
    }
  }

  /** The tower that stands where the stone comes down. */
  towerAt(world: Vec) {
    return this.standing.find(({ node }) => isHit(node, world));
  }

  /** Dust where a stone comes down, whatever it hits. */
  strike(world: Vec) {
    const { hit } = this;
    const { x, y } = hit.parent!.toLocal(world);
    hit.setPosition(x, y);
    hit.active = true;
    const hide = (finished: boolean) => {
      if (finished) hit.active = false;
    };
    hit.getComponent(Animation)?.play('hit', { onEnd: hide });
  }

  /** Turns a tower into a ruin, and lets all others jump. */
  fall(tower: Tower) {
    const { node } = tower;
    this.standing = this.standing.filter((other) => other !== tower);
    const ruin = this.towers.addChild(cloneNode(this.ruin), -1);
    ruin.setPosition(node.x, node.y - node.height / 2 + ruin.height / 2);
    ruin.active = true;
    this.rubble.node.setPosition(node.x, node.y);
    this.rubble.node.active = true;
    for (const pieces of [this.rubble.bricks, this.rubble.tiles]) pieces.restart();
    node.destroy();
    for (const other of this.standing) runAction(other.node, jumpBy(0.3, 0, 0, 26, 1));
    runAction(this.keepAt, jumpBy(0.3, 0, 0, 12, 1));
    this.hill?.setAnimation(0, 'struck', false);
    this.hill?.addAnimation(0, 'idle', true);
  }
}
