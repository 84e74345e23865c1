/** The tabs of the home screen. */
export const HomeToggleType = {
  Square: 0,
  Adventure: 1,
  Scroll: 2,
  Home: 3,
  Backpack: 4,
  Dungeon: 5,
} as const;
export type HomeToggleType = (typeof HomeToggleType)[keyof typeof HomeToggleType];
