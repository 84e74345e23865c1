import { service } from '../core/service';
import { loadResource, loadSpriteFrameAtlas } from '../core/zorv';
import { Animation, call, Label, Node, runAction, Sprite, sequence, type Vec } from '../engine';
import { Sfsrc, type SfxRow } from './Sfsrc';
import { Tranforms, type TransformInput } from './Tranforms';

/** A node for one kind of effect, which is used again and again. */
interface EffectSource {
  readonly id: number;
  readonly node: Node;
  /** The effect that it shows now; null while it is free. */
  effect: Effect | null;
}

/** A running effect. `source` is null when it is over, or when there is no node to show it on. */
export interface Effect {
  source: EffectSource | null;
}

/** Draws effects in front of the fighters. */
const FRONT = 1000;

/** Shows short effects, such as numbers over fighters, flashes and clouds. A fight without a scene has none. */
export class EffectSystem {
  static readonly share = service(() => new EffectSystem());

  /** Free nodes by effect id. The one that was freed last is used first. */
  private readonly free = new Map<number, EffectSource[]>();

  /** Shows an effect. It ends with its motion; without one, with its clip or when its owner frees it. */
  allocSfx(
    parent: Node | null | undefined,
    { x, y }: Vec,
    id: number,
    transform?: number,
    input: TransformInput = {},
    z = FRONT,
  ): Effect {
    const effect: Effect = { source: null };
    const row = Sfsrc[id];
    if (!parent?.valid || !row) return effect;
    const source = this.free.get(id)?.pop() ?? createSource(id, row, z);
    const { node } = source;
    effect.source = source;
    source.effect = effect;
    node.opacity = 255;
    node.setPosition(x, y);
    node.active = true;
    parent.addChild(node);
    play(source, row);
    const motion = transform && Tranforms[transform]?.(input);
    const end = () => {
      this.freeSfx(effect);
      input.callback?.();
    };
    if (motion) runAction(node, sequence(motion, call(end)));
    return effect;
  }

  /** Ends an effect. Does nothing when it is over already. */
  freeSfx(effect: Effect | null | undefined) {
    const source = effect?.source;
    if (!source) return;
    effect.source = null;
    source.effect = null;
    const { id, node } = source;
    // The node was destroyed with its parent.
    if (!node.valid) return;
    node.active = false;
    node.removeFromParent();
    const waiting = this.free.get(id);
    if (waiting) waiting.push(source);
    else this.free.set(id, [source]);
  }

  setSfxPosition(effect: Effect | null | undefined, { x, y }: Vec) {
    effect?.source?.node.setPosition(x, y);
  }
}

/** Creates a node for an effect. Its pictures appear when they are loaded. */
function createSource(id: number, row: SfxRow, z: number): EffectSource {
  const node = new Node(`sfx${id}`);
  node.z = z;
  const source: EffectSource = { id, node, effect: null };
  if ('picture' in row) {
    const sprite = node.addComponent(Sprite, { ownSize: true });
    loadSpriteFrameAtlas('texture/icon', row.picture, (frame) => {
      sprite.frame = frame;
    });
  } else if ('clip' in row) {
    node.scale = row.scale;
    if (row.rises) node.setAnchor(0.5, 0);
    node.addComponent(Sprite, { ownSize: true });
    const animation = node.addComponent(Animation);
    loadResource(`animationClip/${row.clip}`, 'atlas', 3, (atlas) => {
      const frames = atlas?.frames ?? [];
      const keys = frames.map((frame, index) => [(index * row.seconds) / frames.length, frame, 'step'] as const);
      if (keys.length)
        animation.clips = { [row.clip]: { seconds: row.seconds, tracks: [{ property: 'frame', keys }] } };
      play(source, row);
    });
  } else {
    const label = node.addComponent(Label, { fontSize: row.size, bold: true });
    if (row.font) {
      loadResource(`font/${row.font}`, 'font', 3, (font) => {
        label.font = font;
      });
    } else label.outline = { color: 0x3b2a20, width: 8 };
  }
  return source;
}

function play({ node, effect }: EffectSource, row: SfxRow) {
  if (!('clip' in row) || !effect) return;
  const onEnd = (finished: boolean) => finished && row.goes && EffectSystem.share().freeSfx(effect);
  node.getComponent(Animation)?.play(row.clip, { repeat: row.times, onEnd });
}
