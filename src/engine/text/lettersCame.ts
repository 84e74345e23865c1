import { director } from '../director';
import { forgetWidths } from './block';
import { forgetPaintings } from './paint';

/** These letters have loaded: measures, paints and lays out anew all that has them. */
export function lettersCame(letters: string) {
  forgetWidths();
  forgetPaintings(letters);
  director.lettersCame();
}
