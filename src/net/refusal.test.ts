import { expect, test } from 'vitest';
import { allTexts } from '../../resources/texts/read';
import { i18n } from '../core/texts/i18n';
import { get } from '../core/texts/LocalizeService';
import { reasonFor } from './refusal';

const texts = await allTexts();

test.each([
  [8, '金币不足'],
  [27, '操作失败'],
  [72, texts.TID_GOODS_HAS_MAX],
])('a refusal with code %i says "%s"', (code, words) => {
  Object.assign(i18n, { languages: { zh: texts }, curLang: 'zh' });
  expect(get(reasonFor(code))).toBe(words);
});
