import { Utils } from '../zorv/Utils';
import { activeLanguage, format } from './LocalizeService';

/** For places with room for few digits: "2亿", "25万", "9999". */
export function shortNumber(value: number) {
  if (activeLanguage() === 'en') return Utils.share().formatnumberthousands(value);
  if (value > 99_999_999) return format('TID_SHORT_WAN_1', Math.floor(value / 1e8));
  if (value > 9999) return format('TID_SHORT_WAN_2', Math.floor(value / 1e4));
  return String(value);
}
