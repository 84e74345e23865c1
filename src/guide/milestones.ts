import { joinedRooms } from '../core/room';

/** Something that a new level brings. */
export interface Novelty {
  /** By its name, as `Utils` finds it. */
  picture: string;
  name: string;
  details: string;
}

/** What a level brings to a feature that is open already. */
export interface Milestone extends Novelty {
  level: number;
}

declare module '../core/room' {
  interface Room {
    /** What the player's levels bring beyond the locks of its entrances, of all levels. */
    milestones?(): readonly Milestone[];
  }
}

/** By room. Where there are many of them each is worth less: it comes behind others of the same level. */
const milestones = () =>
  joinedRooms()
    .map((room) => room.milestones?.() ?? [])
    .sort((a, b) => a.length - b.length);

/** What came with these levels, the latest first. */
export const broughtBy = (levels: readonly number[]) =>
  milestones()
    .flat()
    .filter(({ level }) => levels.includes(level))
    .sort((a, b) => b.level - a.level);

const nearest = (a: Milestone, b: Milestone) => a.level - b.level;

/** What comes next in each room, the nearest first. */
export const aheadOf = (reached: number) =>
  milestones()
    .flatMap((room) =>
      room
        .filter(({ level }) => level > reached)
        .sort(nearest)
        .slice(0, 1),
    )
    .sort(nearest);
