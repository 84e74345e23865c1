import { get } from '../core/texts/LocalizeService';
import { Component, type Label, type Node } from '../engine';
import type { PlayerCard } from '../net/records';
import { showPerson } from './showPerson';

/** Room for a heading above the first row of its kind. */
const HEADING = 64;

/** Somebody who could become a friend: he has asked, or was recommended. */
export interface Stranger {
  card: PlayerCard;
  hasAsked: boolean;
  /** Stands above this row, and names it and those that follow. */
  heading?: string;
}

/** A row with the buttons to accept, ignore or ask a stranger. */
export class StrangerRow extends Component {
  line!: Label;
  card!: { node: Node; head: Node; name: Label; lv: Label; ignore: Node; accept: Node; add: Node };

  show({ card, hasAsked, heading }: Stranger) {
    const { node, ignore, accept, add } = this.card;
    this.line.text = heading ? get(heading) : '';
    node.y = -node.height / 2 - (heading ? HEADING : 0);
    showPerson(this.card, card);
    ignore.active = accept.active = hasAsked;
    add.active = !hasAsked;
  }

  heightOf({ heading }: Stranger) {
    return this.card.node.height + (heading ? HEADING : 0);
  }
}
