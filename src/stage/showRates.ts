import { format } from '../core/texts/LocalizeService';
import type { Label } from '../engine';
import type { StageRow } from './Stages';

export interface Amount {
  number: Label;
}
/** Where a screen tells what a stage brings in. */
interface Rates {
  vit: Amount;
  exp: Amount;
  gold: Amount;
}

/** Writes what a stage brings in each minute; income comes ten times a minute. */
export function showRates({ vit, exp, gold }: Rates, stage: StageRow | undefined) {
  for (const [index, { number }] of [vit, exp, gold].entries()) {
    number.text = format('TID_SCROLL_MAP_8', 10 * (stage?.proItems[index]?.nm ?? 0));
  }
}
