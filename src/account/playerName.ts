import { isBanned } from '../core/texts/FastScanner';
import { filterAsName, isEmojiCharacter, utf8LengthByString } from '../core/zorv/names';
import { randomInt } from '../core/zorv/random';
import { names } from './names';

/** Six Chinese characters, or twelve Latin ones. */
export const LONGEST_NAME = 12;

/** Invisible signs, and some that change the direction of letters: with them one name can look like another. */
const DISGUISE = /[\p{Cc}\p{Cf}\p{Co}\p{Default_Ignorable_Code_Point}\u2800]/u;

/** Draws a word of a list, but never its last one. */
const draw = (list: readonly string[]) => list[randomInt(0, list.length - 1)] ?? '';

export const randomName = () => filterAsName(draw(names.pre) + draw(names.name));

/** A form in which names that look alike are equal. */
export const plainName = (name: string) => name.normalize('NFKC').toLowerCase();

/** The key of what is wrong with a cleaned name; nothing when it may be used. */
export function nameFault(name: string, noEmoji = false): string | null {
  if (DISGUISE.test(name) || (noEmoji && isEmojiCharacter(name))) return 'TID_NAME_WRONG';
  const length = utf8LengthByString(name);
  if (length < 1) return 'TID_NAME_SHORT';
  if (length > LONGEST_NAME) return 'TID_NAME_LONG';
  return isBanned(name) ? 'TID_ERROR_TIPS_45' : null;
}
