import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import type { ListView } from '../core/widgets/ListView';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Component, type Label, type Node, type TouchEvent } from '../engine';
import { Badge } from '../locks/Badge';
import { type Entrance, faceOf } from '../locks/entrances';
import { goThrough } from './enter';

/** The row of a place where something waits for the player. */
export class NotifyRow extends Component {
  icon!: Node;
  desc!: Label;
  go!: Node;

  show(way: Entrance, index: number) {
    const { picture, words } = faceOf(way);
    loadSpriteFrameAtlas(...picture, awaitPicture(this.icon));
    this.desc.text = get(words);
    this.go.tag = index;
  }
}

/** The list of all places that have a red dot now, with a button to each. */
export class NotifyView extends Screen {
  list!: ListView;
  templete!: NotifyRow;
  empty!: Node;

  private readonly ways = Badge.share().waysToNews();

  override onLoad() {
    this.empty.active = !this.ways.length;
    this.list.show(this.ways, this.templete, (row, way, index) => row.show(way, index));
  }

  go({ currentTarget }: TouchEvent) {
    this.close();
    goThrough(this.ways[currentTarget.tag]!);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    NotifyView: undefined;
  }
}
