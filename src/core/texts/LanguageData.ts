import { i18n, textOf } from './i18n';

/** From now on the game speaks this language. */
export function init(language: string) {
  i18n.curLang = language;
}

/** The text of a key with its named places filled: "第%{d}天" with `{ d: 3 }`. */
export const t = (key: string, values: Readonly<Record<string, string | number>> = {}) =>
  (textOf(key) || key).replace(/%\{(\w+)\}/g, (place, name: string) => String(values[name] ?? place));
