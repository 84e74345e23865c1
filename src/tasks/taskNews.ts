import type { ItemAmount } from '../core/tables/ItemAmount';

/** Takes what a claim has brought. */
export type Paid = (rewards: readonly ItemAmount[]) => void;
