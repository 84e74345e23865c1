import { format } from '../core/texts/LocalizeService';
import type { Label } from '../engine';
import { ratesOf } from './rules';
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

/** Writes what a stage brings in each minute. */
export function showRates({ vit, exp, gold }: Rates, stage: StageRow | undefined) {
  const rates = ratesOf(stage);
  for (const [index, { number }] of [vit, exp, gold].entries()) {
    number.text = format('TID_SCROLL_MAP_8', rates[index] ?? 0);
  }
}
