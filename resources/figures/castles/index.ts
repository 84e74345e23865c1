import type { Figure } from '../figure';
import { castles, type Family } from './castle';
import { beer, cake, food, teapot } from './feasts';
import { blocks, cartoon, flowerpot, porcelain } from './playthings';
import { chinese, desert, japanese, stone } from './realms';
import { island, octopus, steam, windmill } from './wonders';

/** Each family shares one picture. */
export const families: Record<string, Record<string, Figure>> = {
  chengbao: castles('chengbao', stone, [1, 3, 6, 8, 10]),
  katongchengbao: castles('katongchengbao', cartoon, [1, 3, 6, 8, 10]),
  ...Object.fromEntries(
    Object.entries({
      pijiuchengbao: beer,
      zhangyuchengbao: octopus,
      zhengqipengkechengbao: steam,
      huapenchengbao: flowerpot,
      matongchengbao: porcelain,
      dangaochengbao: cake,
      shiwuchengbao: food,
      chahuchengbao: teapot,
      shamochengbao: desert,
      zhongshichengbao: chinese,
      windmill,
      haidaocheng: island,
      JapaneseCheng: japanese,
      jimuchengbao: blocks,
    } satisfies Record<string, Family>).map(([name, family]) => [name, castles(name, family)]),
  ),
};

export const figures: Record<string, Figure> = Object.assign({}, ...Object.values(families));
