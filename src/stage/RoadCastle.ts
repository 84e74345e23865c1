import { loadResource, randomInt } from '../core/zorv';
import { Component, Node, Skeleton, type SkeletonSource } from '../engine';
import { ScrollMapMan } from './ScrollMapMan';

const MOST_FIRES = 5;

/** The castle at the end of the road. It gets another fire at each node that the hero passes, and is then replaced. */
export class RoadCastle extends Component {
  castle!: {
    figure: Skeleton;
    /** The building site, shown while the castle changes. */
    site: Skeleton;
    fires: Node;
  };
  fire: SkeletonSource | null = null;

  /** Set from the request for the next stage until it has begun: no fires are lit meanwhile. */
  private resetting = false;
  private fires: Node[] = [];
  private lit = 0;

  override start() {
    const { site } = this.castle;
    const chain: Record<string, () => void> = {
      guodu2: () => {
        site.setAnimation(0, 'idle', false);
        this.build();
      },
      idle: () => site.setAnimation(0, 'guodu1', false),
      guodu1: () => this.showSite(false),
    };
    site.onComplete = (animation) => chain[animation]?.();
    this.build();
  }

  private build() {
    loadResource(`spines/${ScrollMapMan.share().castleSpineName()}`, 'skeleton', 3, (source) => {
      const { figure } = this.castle;
      if (!source || !this.awake) return;
      figure.source = source;
      figure.setAnimation(0, 'idle', true);
      if (!this.lit) for (const bone of ScrollMapMan.share().mUsedFireBones) this.light(bone);
    });
  }

  private showSite(shown: boolean) {
    const { figure, site } = this.castle;
    figure.node.active = !shown;
    site.node.active = shown;
  }

  /** Replaces the old castle by the next one. */
  change() {
    this.resetting = false;
    this.showSite(true);
    this.castle.site.setAnimation(0, 'guodu2', false);
  }

  putOut() {
    this.resetting = true;
    for (const fire of this.fires) fire.removeFromParent(false);
    ScrollMapMan.share().resetEmptyFireBones();
    this.lit = 0;
  }

  override update() {
    if (this.resetting || !this.castle.figure.source) return;
    const man = ScrollMapMan.share();
    const burning = Math.min(man.currentNode, MOST_FIRES);
    while (this.lit < burning) this.light(man.randomBone());
  }

  private light(bone: string) {
    const fire = this.fires.find((node) => !node.parent) ?? this.newFire();
    const { figure, fires } = this.castle;
    const place = figure.bonePosition(bone);
    if (place) fire.setPosition(place.x, place.y);
    fires.addChild(fire);
    this.lit++;
  }

  private newFire() {
    const node = new Node();
    const skeleton = node.addComponent(Skeleton);
    skeleton.source = this.fire;
    skeleton.setAnimation(0, 'xiaohuo', true);
    node.scaleX = randomInt(0, 2) ? 1 : -1;
    this.fires.push(node);
    return node;
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    RoadCastle: RoadCastle;
  }
}
