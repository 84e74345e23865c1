/** What fights take from other features. They do without what is not there. */
export interface Neighbours {
  /** What the pets' skills need for the time of a fight. */
  PetSkillPrefabs: { init(): void; destroy(): void };
  CastleSystem: {
    /** Reports a win over a stage's monsters, by `report` in place of its own way if there is one. */
    fight(stage: number, won: (reply: object) => void, failed: () => void, report?: WinReport): void;
  };
}

/** Sends the news of a win and hands the server's answer on. */
export type WinReport = (answered: (reply?: object | null) => void) => void;

/** Features enter their services when they join: `neighbours.CastleSystem = () => CastleSystem.share()`. */
export const neighbours: { [Name in keyof Neighbours]?: () => Neighbours[Name] } = {};
