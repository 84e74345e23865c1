import { ClickTime } from '../core/tables/Enum';
import { TapPace } from '../core/views/TapPace';
import type { ListView } from '../core/widgets/ListView';
import type { Node, TouchEvent } from '../engine';
import { ActivityPage } from './ActivityPage';
import { isWelfare } from './rules';

/** A row for each thing; its button's tag is the thing's `id`, which is its slot, from 1 on. */
export abstract class RowsPage<Thing extends { id: number }> extends ActivityPage {
  list!: ListView;

  private things: readonly Thing[] = [];
  /** The activity whose rows stand there. */
  private listed = 0;
  /** Keeps two claims apart. */
  private readonly pace = new TapPace(ClickTime.PropView);

  protected abstract thingsNow(): readonly Thing[];
  protected abstract rowFor(things: readonly Thing[]): { node: Node; show(thing: Thing): void };

  draw() {
    const { things, listed } = this;
    const now = this.thingsNow();
    const isListed = listed === this.record.id && now.map(({ id }) => id).join() === things.map(({ id }) => id).join();
    if (isListed && JSON.stringify(now) === JSON.stringify(things)) return;
    this.things = now;
    this.listed = this.record.id;
    if (isListed) this.list.refill();
    else this.list.show(now, this.rowFor(now), (row, _, index) => row.show(this.things[index]!));
  }

  take({ currentTarget }: TouchEvent) {
    if (!isWelfare(this.record.id) || this.pace.allows()) this.takeSlot(currentTarget.tag - 1);
  }
}
