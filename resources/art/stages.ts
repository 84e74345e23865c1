import type { Drawing } from './drawing';
import { desert } from './lands/desert';
import { fire } from './lands/fire';
import { horizons } from './lands/horizon';
import { plains } from './lands/plains';
import { snow } from './lands/snow';
import { strips } from './scenery/strips';

/** The road to the next castle, and the world map. */
export const stagePictures: Record<string, Drawing> = {
  ...strips,
  ...horizons,
  'texture/map_1': plains,
  'texture/map_2': desert,
  'texture/map_3': snow,
  'texture/map_4': fire,
};
