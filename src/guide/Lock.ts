/** How a feature looks before the player's level opens it: it is hidden, greyed out, or tells its level when tapped. */
export const LockLook = { Hidden: 1, Grey: 2, Tells: 3 } as const;
export type LockLook = (typeof LockLook)[keyof typeof LockLook];

export interface LockedFeature {
  id: number;
  look: LockLook;
}

const hidden = (id: number): LockedFeature => ({ id, look: LockLook.Hidden });
const grey = (id: number): LockedFeature => ({ id, look: LockLook.Grey });
const tells = (id: number): LockedFeature => ({ id, look: LockLook.Tells });

/** What each level opens. */
export const Lock: Readonly<Record<number, readonly LockedFeature[]>> = {
  1: [hidden(5)],
  2: [tells(15)],
  3: [tells(17), grey(14), hidden(2), hidden(1)],
  5: [hidden(4), hidden(16)],
  12: [tells(11), tells(18)],
  15: [grey(10)],
  18: [tells(12)],
  20: [grey(9), tells(8)],
  24: [tells(7)],
};
