import { service } from '../core/service';
import { loadResource, releaseResource } from '../core/zorv';
import { loadedAsset, Node, Skeleton } from '../engine';
import { FRONT } from './places';

/** Size of the effects of each skeleton. */
const SCALES: Readonly<Record<string, number>> = { spell: 0.5, chongwugedang: 0.5 };

const pools = service(() => new Map<string, PetSkillEffect>());

/** The effects of the skeleton "spines/name", which loads at the first call. */
export function effectsOf(name: string) {
  const pool = pools().get(name) ?? new PetSkillEffect(`spines/${name}`, SCALES[name]);
  pools().set(name, pool);
  return pool;
}

/** The fight is over. */
export function endEffects() {
  for (const pool of pools().values()) pool.destroy();
  pools().clear();
}

/** Shows the animations of one skeleton, again and again with the same nodes. */
class PetSkillEffect {
  private readonly mNodes: Node[] = [];

  constructor(
    readonly name: string,
    private readonly mScale = 1,
  ) {
    loadResource(name, 'skeleton', 3);
  }

  /** An effect without `loop` ends by itself, and at once when the skeleton has not loaded. */
  alloc(parent: Node, animation: string, { loop = false, pace = 1, done }: EffectWay = {}) {
    const node = this.mNodes.pop() ?? new Node(animation);
    const skeleton = node.getComponent(Skeleton) ?? node.addComponent(Skeleton);
    skeleton.source ??= loadedAsset('skeleton', this.name);
    skeleton.timeScale = pace;
    Object.assign(node, { z: FRONT, scale: this.mScale, rotation: 0 });
    parent.addChild(node);
    const end = () => {
      this.free(node);
      done?.();
    };
    const plays = skeleton.setAnimation(0, animation, loop);
    if (!loop) skeleton.onComplete = end;
    if (!plays && !loop) end();
    return node;
  }

  free(node: Node) {
    const skeleton = node.getComponent(Skeleton);
    if (!node.valid || !skeleton || this.mNodes.includes(node)) return;
    skeleton.onComplete = null;
    node.removeFromParent(false);
    this.mNodes.push(node);
  }

  /** Effects that still show are destroyed with their parents. */
  destroy() {
    for (const node of this.mNodes) node.destroy();
    this.mNodes.length = 0;
    releaseResource(this.name, 'skeleton', true);
  }
}

interface EffectWay {
  loop?: boolean;
  /** 1 is its own. */
  pace?: number;
  done?: () => void;
}
