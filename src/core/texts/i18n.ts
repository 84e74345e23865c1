import { insist } from '../loading/insist';

/** The texts of each language by their keys, and the language that the game speaks. */
export const i18n = {
  languages: { en: {} } as Record<string, Readonly<Record<string, string>>>,
  curLang: '',
};

/** Languages whose texts are a resource. */
const TRANSLATED = ['zh'];

/** Puts a language's texts into the registry; `done` hears whether it has any. */
export function loadTexts(language: string, done: (there: boolean) => void) {
  if (i18n.languages[language] || !TRANSLATED.includes(language)) return done(!!i18n.languages[language]);
  insist(`data/${language}`, 'json', (texts) => {
    i18n.languages[language] = texts as Record<string, string>;
    done(true);
  });
}

/** The text of a key in the current language, if it has one. */
export function textOf(key: string) {
  const texts = i18n.languages[i18n.curLang];
  // Players' own words are looked up as well: they must not find what every object has.
  return texts && Object.hasOwn(texts, key) ? texts[key] : undefined;
}
