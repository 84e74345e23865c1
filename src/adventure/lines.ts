import { format, get } from '../core/texts/LocalizeService';
import { loadURLAvatar } from '../core/zorv';
import { Component, type Label, type Node } from '../engine';
import type { FriendRecord } from '../net/operations/friends';
import type { PetRecord } from '../net/records';
import { PetLine } from '../pets/PetLine';
import { percent } from './staff';

/** What somebody adds to an adventure, and whether he goes along already. */
export interface Worth {
  success: number;
  extra: number;
  isChosen: boolean;
}

const wordsOf = ({ isChosen }: Worth) => get(isChosen ? 'TID_RECALL' : 'TID_DISPATCH');
const successOf = ({ success }: Worth) => format('TID_DISPATCH_SUCCESS_SHOW', percent(success));

/** A pet that could go on an adventure. */
export class DispatchLine extends PetLine {
  succ!: Label;
  extra!: Label;
  btnSelect!: { text: Label };

  offer(pet: PetRecord, worth: Worth, marker?: string) {
    this.show(pet, marker);
    this.lv.text = `LV.${pet.lv}`;
    this.succ.text = successOf(worth);
    this.extra.text = format('TID_DISPATCH_ADD_SHOW', percent(worth.extra));
    this.btnSelect.text.text = wordsOf(worth);
  }
}

/** A friend who could. */
export class FriendLine extends Component {
  head!: Node;
  name!: Label;
  lv!: Label;
  succ!: Label;
  btnSelect!: { btn: Node; text: Label };

  offer({ fuid, na, ca, hul }: FriendRecord, worth: Worth) {
    loadURLAvatar(this.head, hul, this.head.width, this.head.height, fuid);
    this.name.text = na;
    this.lv.text = format('TID_ADVENTURE_LV', ca);
    this.succ.text = successOf(worth);
    this.btnSelect.text.text = wordsOf(worth);
  }
}
