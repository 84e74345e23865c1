import { director } from '../director';
import { forgetWidths } from './block';
import { forgetPaintings } from './paint';

/** These letters look otherwise from now on: all that was measured, painted or laid out by them is done anew. */
export function lettersCame(letters: string) {
  forgetWidths();
  forgetPaintings(letters);
  director.lettersCame();
}
