import { figures as castles } from './castles';
import { figures as effects } from './effects';
import type { Figure } from './figure';
import { men, women } from './heroes';
import { figures as monsters } from './monsters';
import { figures as people } from './people';
import { figures as pets } from './pets';
import { figures as places } from './places';

/** Every figure of the game by name. */
export const figures: Readonly<Record<string, Figure>> = {
  men,
  women,
  ...monsters,
  ...pets,
  ...people,
  ...places,
  ...castles,
  ...effects,
};
