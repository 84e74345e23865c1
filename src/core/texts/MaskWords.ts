import en from 'naughty-words/en.json';
import zh from 'naughty-words/zh.json';

/** Words that are allowed, since everyday words contain them, as 奶茶, 性格, 处女座, 龙卵, 奸商, 逼真, 老母鸡 and 13点集合. */
const HARMLESS = new Set(
  '奶 乳 性 卵 奸 逼 柒 爛 处女 成人 靠背 老母 老二 老味 祖宗 激情 刚度 密洞 玉杵 13点'.split(' '),
);

/** Most short words are left out, since harmless words contain them. */
const english = en.filter((word) => word.length > 4 || word === 'fuck' || word === 'shit');

/** Rude words that no name and no chat line may hold. */
export const MaskWords: readonly string[] = [
  ...zh.filter((word) => !HARMLESS.has(word)),
  ...english.flatMap((word) => [word, word.toUpperCase(), word.charAt(0).toUpperCase() + word.slice(1)]),
];
