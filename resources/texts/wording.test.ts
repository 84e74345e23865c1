import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { allTexts, readTexts } from './read';

/** Words that texts must not have, and what to write instead: each thing has only one name. */
const instead: readonly [never: RegExp, say: string][] = [
  // Names of things
  [/水果机/, '幸运转盘: the other one is an illegal machine'],
  [/额外(掉落|奖励)/, '收益, or 奖励多…: what an adventure brings'],
  [/资质/, '成功率: how likely an adventure succeeds'],
  [/号角|哨子/, '祭坛: from where pets are called'],
  [/编号/, 'UID: by which friends find each other'],
  [/串门|串串门/, '攻打矿洞, as the tasks call it'],
  [/武士[兜履]/, '武士盔, 武士靴'],

  // How it is written
  [/登陆/, '登录'],
  [/输出密码/, '输入密码'],
  [/%d矿石/, '%d块矿石'],
  [/[「」『』]/, '“”'],

  // Words that are unfit for children
  [/萝莉|小白脸|菊花|遗书/, 'something that a child may ask about'],
  [/象牙|犀牛|[黑棕]熊|雪豹|梅花鹿$|黄羊/, 'a creature of our own: these are protected'],
];

const isRead = (file: string) => file.endsWith('.ts') && !/test|looks\.ts$/.test(file);
const sources = ['src', 'gameserver', 'resources/kit', 'resources/art']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`))
  .filter(isRead);

/** The Chinese texts of a module, and those about levels, without its comments. */
const wordsIn = (code: string) =>
  (code.replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*$/gm, '').match(/'(?:\\.|[^'\\\n])*'|`(?:\\.|[^`\\])*`/g) ?? []).filter(
    (words) => /\p{Script=Han}|\blv\.?[$\d]/iu.test(words),
  );

test('no text has a word that must be replaced', async () => {
  const texts = [...(await readTexts()).values()].flatMap((area) => Object.entries(area));
  const written = sources.flatMap((file) =>
    wordsIn(readFileSync(file, 'utf8')).map((words): [string, string] => [file, words.slice(1, -1)]),
  );
  const page: [string, string] = ['index.html', readFileSync('index.html', 'utf8').replace(/<[^>]*>/g, '')];
  const wrong = [...texts, ...written, page].flatMap(([where, words]) =>
    instead.filter(([never]) => never.test(words)).map(([, say]) => `${where} "${words}": ${say}`),
  );
  expect(wrong).toEqual([]);
});

test('no place on the road has a letter twice in its name', async () => {
  const names = Object.entries(await allTexts()).filter(([key]) => key.startsWith('TID_STAGE_NAME_'));
  expect(names.length).toBeGreaterThan(300);
  expect(names.filter(([, name]) => new Set(name).size < name.length)).toEqual([]);
});
