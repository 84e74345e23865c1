/** What a player's name may not hold, beside blanks and emoji. */
const PUNCTUATION = new Set("`~!@#$^&*()=|{}':;,[].<>/?！￥…（）—【】‘；：”“。，、？");

/** The display length: 1 for a plain Latin character, 2 for everything else and for "^". */
export function utf8LengthByString(text: string) {
  let length = 0;
  for (let i = 0; i < text.length; i++) length += text.charCodeAt(i) > 127 || text[i] === '^' ? 2 : 1;
  return length;
}

/** A name as it may be kept: without blanks, punctuation and faces. */
export const filterAsName = (text?: string | null) =>
  [...(text ?? '')].filter((char) => !/[\s\u{1f300}-\u{1f64f}]/u.test(char) && !PUNCTUATION.has(char)).join('');

/** The symbols that count as emoji when they stand alone. */
const LONE_SYMBOL = /^[\u2100-\u27ff\u2b05-\u2b07\u2934\u2935\u3297-\u3299©®\u303d\u3030\u2b55\u2b1c\u2b1b\u2b50]$/;

/** Does the text hold an emoji, or punctuation that names may not have? */
export const isEmojiCharacter = (text?: string) =>
  !!text &&
  ([...text].some((char) => PUNCTUATION.has(char)) ||
    /[\u{1d000}-\u{1f77f}]|[\s\S]\u20e3/u.test(text) ||
    LONE_SYMBOL.test(text));
