import { game } from '../core/views/game';
import { Animation, Component, type Node, type Skeleton } from '../engine';
import type { Grow } from '../pets/Pets';
import { rarityOf, SHINE } from './rarity';

/** The gate at night: pets come through it when they are called. */
export class CallStage extends Component {
  bornSpine!: Skeleton;
  light!: Node;

  private signs = 0;
  private done: (() => void) | null = null;

  private get clips() {
    return this.getComponent(Animation)!;
  }

  override onLoad() {
    this.rest();
    this.bornSpine.onEvent = (event) => this.goOn(event);
    this.bornSpine.onComplete = (name) => name === 'choujiang2' && this.finish();
  }

  private rest() {
    this.bornSpine.setAnimation(0, 'choujiang1', true);
  }

  /** The gate opens, and its light shows how rare the best pet is. Without a gate `done` follows at once. */
  call(grows: readonly Grow[], done: () => void) {
    this.signs = Math.max(0, ...grows.map(rarityOf));
    this.done = done;
    this.clips.play('near');
    game.audio?.play('pet_call');
    if (!this.bornSpine.setAnimation(0, 'choujiang2', false)) this.finish();
  }

  private goOn(event: string) {
    if (event === 'hush') this.clips.playOver('hush');
    if (event === 'burst') this.clips.playOver('burst');
    const sign = Number(/^sign([123])$/.exec(event)?.[1]) as 1 | 2 | 3;
    if (!sign || sign > this.signs) return;
    this.light.color = SHINE[sign]!;
    this.clips.playOver(event);
    game.audio?.play(`pet_sign${sign}`);
  }

  private finish() {
    const { done } = this;
    this.done = null;
    this.rest();
    this.clips.play('rest');
    done?.();
  }
}
