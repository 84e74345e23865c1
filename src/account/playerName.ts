import { FastScanner } from '../core/texts/FastScanner';
import { filterAsName, isEmojiCharacter, randomInt, utf8LengthByString } from '../core/zorv';
import { names } from './names';

/** Six Chinese characters, or twelve Latin ones. */
const LONGEST = 12;

/** Draws a word of a list, but never its last one. */
const draw = (list: readonly string[]) => list[randomInt(0, list.length - 1)] ?? '';

export const randomName = () => filterAsName(draw(names.pre) + draw(names.name));

/** The key of what is wrong with a cleaned name; nothing when it may be used. */
export function nameFault(name: string, noEmoji = false): string | null {
  if (noEmoji && isEmojiCharacter(name)) return 'TID_NAME_WRONG';
  const length = utf8LengthByString(name);
  if (length < 1) return 'TID_NAME_SHORT';
  if (length > LONGEST) return 'TID_NAME_LONG';
  const scanner = FastScanner.share();
  if (!scanner.hasInit) scanner.init();
  return scanner.search(name) ? 'TID_ERROR_TIPS_45' : null;
}
