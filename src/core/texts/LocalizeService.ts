import { LocalDataSystem } from '../device/LocalDataSystem';
import { i18n, loadTexts, textOf } from './i18n';

/** The languages that a player may have chosen, each with the key of its own name. */
const LANGUAGES: Readonly<Record<string, string>> = {
  en: 'TID_LANGUANGE_3',
  zh: 'TID_LANGUANGE_1',
  'zh-hant': 'TID_LANGUANGE_2',
};

/** Where a text has a place for a value, by the value's type. */
const PLACES: Readonly<Record<string, string>> = { number: '%d', string: '%s' };

/** The text of a key. What is no key, or has no text, stands for itself. */
export const get = (key: string) => textOf(key) || key;

/** The key, or the other one when only that has a text. */
export const keyOr = (key: string, other: string) => (!textOf(key) && textOf(other) ? other : key);

/**
 * The text of a key with its "%d" and "%s" filled in order: numbers fill the one, texts the other. A name that holds such
 * a place stays as it is.
 */
export function format(key: string, ...values: unknown[]) {
  const text = textOf(key);
  if (!text) return key;
  const left = [...values];
  return text.replace(/%[ds]/g, (place) => {
    const index = left.findIndex((value) => PLACES[typeof value] === place);
    return index < 0 ? place : String(left.splice(index, 1)[0]);
  });
}

/** Fills the first placeholder for a "number" or a "string". */
export function replace(text: string, kind: string, value: unknown) {
  const placeholder = PLACES[kind];
  return placeholder ? text.replace(placeholder, () => String(value)) : text;
}

export const activeLanguage = () => i18n.curLang;

/** Keeps the player's language as a setting. What the screen speaks was settled by the build. */
export function settleLanguage() {
  const settings = LocalDataSystem.share();
  const saved = settings.get('userLanguage') || 'zh';
  const language = LANGUAGES[saved] ? saved : 'en';
  loadTexts(language, (there) => there && settings.save('userLanguage', language));
}
