import { expect, it } from 'vitest';
import { breakLines, cutLines, evenLines, firstLetters, shrinkLines, widthOf } from './block';

const run = (text: string, size = 40) => ({ text, size, lineHeight: 50, bold: false, color: 0 });
const linesOf = (text: string, width?: number) =>
  breakLines([run(text)], width).lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));

it('measures letters of any size in the type of the game', () => {
  expect(widthOf('你好', 40, false)).toBeCloseTo(80, 0);
  expect(widthOf('你好', 20, false)).toBeCloseTo(40, 0);
  expect(widthOf('iii', 40, true)).toBeLessThan(widthOf('mmm', 40, true));
});

it.each([
  ['breaks between any two Chinese letters', '一二三四五六七', 120, ['一二三', '四五六', '七']],
  ['breaks where the text says so', '一\n\n二', 0, ['一', '', '二']],
  ['keeps a western word together', '来 adventure 吧', 210, ['来 ', 'adventure ', '吧']],
  ['lets no mark begin a line', '一二三，四', 120, ['一二', '三，四']],
  ['lets no opening mark end a line', '一二「三四」', 120, ['一二', '「三', '四」']],
  ['breaks a word that is too long for any line', 'mmmmmm', 80, ['mm', 'mm', 'mm']],
  ['leaves a family together', '👩‍👩‍👧‍👦👍🏽', 10, ['👩‍👩‍👧‍👦', '👍🏽']],
  ['lets a line end after an older sign or a flag', '一☀️⭐️🇨🇳二', 10, ['一', '☀️', '⭐️', '🇨🇳', '二']],
  ['drops the space that a new line would begin with', '一二三 四', 120, ['一二三', '四']],
])('%s', (_, text, width, expected) => {
  expect(linesOf(text, width)).toEqual(expected);
});

it('gives each line the height of its tallest letters', () => {
  const block = breakLines([run('小'), { ...run('大', 80), lineHeight: 100 }, run('\n小')]);
  expect(block.lines.map(({ y, height }) => [y, height])).toEqual([
    [0, 100],
    [100, 50],
  ]);
  expect(block).toMatchObject({ width: expect.closeTo(120, 0), height: 150 });
});

it('cuts a text that does not fit its box, and ends it in dots', () => {
  const cut = (text: string, width: number, height: number) =>
    cutLines(breakLines([run(text)], width), width, height).lines.map(({ pieces }) => pieces[0]!.text);
  expect(cut('一二三四', 170, 50)).toEqual(['一二三四']);
  expect(cut('一二三四五', 170, 50)).toEqual(['一二三…']);
  expect(cut('一二三四五六七八九', 170, 100)).toEqual(['一二三四', '五六七…']);
});

it.each([
  ['一二三四五', ['一二三四五 40']],
  ['一二三四五六七八', ['一二三四五六七八 25']],
  ['一二三四五六七八九十一二', ['一二三四五六 20', '七八九十一二 20']],
  ['一二三四五六七八九十'.repeat(3), ['一二三四五六七八九十一 18', '二三四五六七八九十一… 18']],
])('shrinks "%s" until it fits, or cannot be read', (text, expected) => {
  const { lines } = shrinkLines({ ...run(text), lineHeight: 40 }, 200, 40);
  expect(lines.map(({ pieces: [piece] }) => `${piece!.text} ${piece!.size}`)).toEqual(expected);
});

it('keeps the places of letters that are still to come', () => {
  const whole = breakLines([run('一二三四五')], 100);
  const begun = firstLetters(whole, 3);
  expect(begun.lines.map(({ pieces: [piece] }) => piece!.text)).toEqual(['一二', '三', '']);
  expect([begun.width, begun.lines.map(({ y, width }) => [y, width])]).toEqual([
    whole.width,
    whole.lines.map(({ y, width }) => [y, width]),
  ]);
});

it('makes letters a little smaller before one of them stands alone in a line', () => {
  const linesOf = (text: string) => shrinkLines({ ...run(text), lineHeight: 40 }, 200, 80).lines;
  expect(linesOf('一二三四五六').map(({ pieces: [piece] }) => piece!.size)).toEqual([33]);
  expect(linesOf('一二三四五六七八')).toHaveLength(2);
});

it('spreads letters evenly over lines before one stands alone', () => {
  const even = (text: string) => evenLines(run(text, 26), 190).lines.map(({ pieces: [piece] }) => piece!.text);
  expect(even('白色一阶随机装备')).toEqual(['白色一阶', '随机装备']);
  expect(even('一二三四五六七八九十')).toEqual(['一二三四五六七', '八九十']);
});
