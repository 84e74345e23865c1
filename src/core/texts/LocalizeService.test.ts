import { expect, test } from 'vitest';
import { LocalDataSystem } from '../device/LocalDataSystem';
import { i18n } from './i18n';
import * as LanguageData from './LanguageData';
import { format, get, settleLanguage } from './LocalizeService';

i18n.languages.zh = { SURE: '确定', EMPTY: '', DAY: '%d天', SUIT: '%s(%d/%d)', DAYS: '第%{d}天' };
LanguageData.init('zh');

test.each([
  ['SURE', '确定'],
  ['EMPTY', 'EMPTY'],
  ['取消', '取消'],
  ['constructor', 'constructor'],
])('"%s" reads "%s"', (key, text) => {
  expect(get(key)).toBe(text);
});

test.each([
  { key: 'DAY', values: [3], text: '3天' },
  { key: 'DAY', values: ['3'], text: '%d天' },
  { key: 'SUIT', values: ["$& $' 勇者", 2, 4], text: "$& $' 勇者(2/4)" },
  { key: 'SUIT', values: ['%d%s勇者', 2, 4], text: '%d%s勇者(2/4)' },
  { key: 'SUIT', values: [2, 4, 6, '勇者'], text: '勇者(2/4)' },
  { key: 'SUIT', values: [undefined, '勇者'], text: '勇者(%d/%d)' },
  { key: 'MISSING', values: [1], text: 'MISSING' },
])('$key with $values reads "$text"', ({ key, values, text }) => {
  expect(format(key, ...values)).toBe(text);
});

test('named places are filled by name', () => {
  expect(LanguageData.t('DAYS', { d: 7 })).toBe('第7天');
  expect(LanguageData.t('SURE')).toBe('确定');
});

test('a saved language that nobody speaks becomes English, and the screen stays as it is', () => {
  const settings = LocalDataSystem.share();
  settings.save('userLanguage', 'fr');
  settleLanguage();
  expect(settings.get('userLanguage')).toBe('en');
  expect(get('SURE')).toBe('确定');
});
