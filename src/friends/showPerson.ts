import { format } from '../core/texts/LocalizeService';
import { loadURLAvatar } from '../core/zorv';
import type { Label, Node } from '../engine';
import type { PlayerCard } from '../net/records';

interface Parts {
  head: Node;
  name: Label;
  lv: Label;
}

/** Somebody's head, name and level. */
export function showPerson({ head, name, lv }: Parts, { fuid, na, ca, hul }: PlayerCard) {
  loadURLAvatar(head, hul, head.width, head.height, fuid);
  name.text = na;
  lv.text = format('TID_ADVENTURE_LV', ca);
}
