import { format } from '../core/texts/LocalizeService';
import { write } from '../core/zorv';
import type { Label } from '../engine';
import type { StageRow } from './Stages';

/** The labels of a screen that tells what a stage brings in. */
interface Rates {
  vit: Label | null;
  exp: Label | null;
  gold: Label | null;
}

/** Writes what a stage brings in each minute; income comes ten times a minute. */
export function showRates({ vit, exp, gold }: Rates, stage: StageRow | undefined) {
  for (const [index, label] of [vit, exp, gold].entries()) {
    write(label, format('TID_SCROLL_MAP_8', 10 * (stage?.proItems[index]?.nm ?? 0)));
  }
}
