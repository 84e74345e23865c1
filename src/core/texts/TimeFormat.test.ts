import { expect, test } from 'vitest';
import { DAY } from '../time';
import * as TimeFormat from './TimeFormat';

test.each([
  // [milliseconds, what is left, clock, clock with days]
  [-5000, '00:00', '00:00', '00:00'],
  [0, '00:00', '00:00', '00:00'],
  [999, '00:00', '00:00', '00:00'],
  [59_999, '00:59', '00:59', '00:59'],
  [60_000, '01:00', '01:00', '01:00'],
  [3_599_000, '59:59', '59:59', '59:59'],
  [3_600_000, '1:00:00', '01:00:00', '01:00:00'],
  [DAY - 1000, '23:59:59', '23:59:59', '23:59:59'],
  [DAY, '1天00:00', '00:00', '1天 00:00'],
  [90_061_000, '1天1:01:01', '01:01:01', '1天 01:01:01'],
])('%d ms are shown as %s, %s and %s', (milliseconds, left, clock, withDays) => {
  expect(TimeFormat.downFormat(milliseconds)).toBe(left);
  expect(TimeFormat.getFormatMS(milliseconds)).toBe(clock);
  expect(TimeFormat.getFormatDHMS(milliseconds)).toBe(withDays);
});

test('seconds are split into hours and days', () => {
  expect(TimeFormat.getHMS(3725.5)).toEqual([1, 2, 5.5]);
  expect(TimeFormat.getDHMS(3725)).toEqual([0, 1, 2, 5]);
  expect(TimeFormat.getDHMS(90_061)).toEqual([1, 1, 1, 1]);
});

test('a date fills its pattern in local time', () => {
  const date = new Date(2019, 2, 5, 8, 4, 9, 7);
  expect(TimeFormat.getFormatString(date.getTime())).toBe('2019-03-05 08:04:09');
  expect(TimeFormat.getTimeStamp(date.getTime())).toBe('2019/03/05 08:04:09');
  expect(TimeFormat.formatDate(date, 'yy年M月d日 h:m q S')).toBe('19年3月5日 8:4 1 7');
});
