import { awaitPicture, loadResource, loadURLAvatar } from '../core/zorv';
import { Component, type Node } from '../engine';
import { FriendSystem } from '../friends/FriendSystem';
import type { DispatchSlot } from '../net/operations/adventure';
import { loadDisplay } from '../pets/figure';
import { Companion } from './AdventureTask';

/** What the figures at the place do. */
export type Mood = 'idle' | 'busy' | 'win' | 'lose';

interface Stand {
  node: Node;
  free: Node;
  figure: Node;
  friend: { node: Node; head: Node };
}

const HEAD = 96;
const SIZE = 0.78;
/** By kind of adventure: where they stand, one of two or alone; and whether they walk. */
const STANDS: readonly (readonly [number, number])[] = [
  [-64, -170],
  [-80, 60],
  [-104, 104],
  [-120, 120],
  [-150, -20],
  [-170, -40],
];
const WALKS = 6;

type Who = Pick<DispatchSlot, 'tp' | 'id'>;

/** A little picture of an adventure's place, and of those who have gone there. */
export class AdventurePlace extends Component {
  land!: Node;
  stand_!: Stand[];
  doing_!: Node[];

  private kind = 0;
  private shown = '';

  /** `places` is how many can stand there. */
  show(kind: number, who: readonly Who[], places: number, mood: Mood) {
    if (kind !== this.kind) loadResource(`texture/adventure_${kind}`, 'frame', 3, awaitPicture(this.land));
    this.kind = kind;
    for (const [index, doing] of this.doing_.entries()) doing.active = mood === 'busy' && index + 1 === kind;
    const now = JSON.stringify([kind, who.map(({ tp, id }) => [tp, String(id)]), places, mood]);
    if (now === this.shown) return;
    this.shown = now;
    for (const [index, stand] of this.stand_.entries()) {
      stand.node.x = STANDS[kind - 1]?.[index] ?? 0;
      stand.node.active = index < places;
      this.fill(stand, who[index], mood, now);
    }
  }

  private fill({ free, figure, friend }: Stand, who: Who | undefined, mood: Mood, shown: string) {
    free.active = !who?.id;
    figure.destroyAllChildren();
    friend.node.active = who?.tp === Companion.Friend && !!who.id;
    if (!who?.id) return;
    if (who.tp === Companion.Friend) {
      const { hul = '' } = FriendSystem.share().infoByFriendId(who.id) ?? {};
      return loadURLAvatar(friend.head, hul, HEAD, HEAD, who.id);
    }
    const acts = mood === 'busy' ? (this.kind === WALKS ? 'walk' : 'idle') : mood;
    loadDisplay(
      Number(who.id),
      figure,
      SIZE,
      () => this.awake && this.shown === shown,
      (skeleton) => skeleton.setAnimation(0, acts, true),
    );
  }
}
