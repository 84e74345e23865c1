import en from 'naughty-words/en.json';
import zh from 'naughty-words/zh.json';

/** In everyday words: milk, nature, Virgo, grown up, chair back. */
const HARMLESS = new Set(['奶', '乳', '性', '处女', '成人', '靠背']);

/** Short ones stand in the middle of harmless words. */
const english = en.filter((word) => word.length > 4 || word === 'fuck' || word === 'shit');

/** Rude words that no name and no chat line may hold. */
export const MaskWords: readonly string[] = [
  ...zh.filter((word) => !HARMLESS.has(word)),
  ...english.flatMap((word) => [word, word.toUpperCase(), word.charAt(0).toUpperCase() + word.slice(1)]),
];
