/*
 * Builds the castles of every family and offers them both in groups and as one flat table by name.
 * A name is the family's name with a number, and the level comes from the number's position in its
 * list, not from its value: `chengbao8` is fourth in its list and so has level 4. The figures are
 * built once, when the module loads.
 */
import type { Figure } from '../figure';
import { castle, castles } from './castle';
import { beer, cake, food, teapot } from './feasts';
import { blocks, cartoon, flowerpot, porcelain } from './playthings';
import { chinese, desert, japanese, stone } from './realms';
import { island, octopus, steam, windmill } from './wonders';

/** The castles by the file that describes their family, each group built on its own. */
export const groups: Readonly<Record<string, Record<string, Figure>>> = {
  realms: {
    ...castles('chengbao', stone, [1, 3, 6, 8, 10]),
    ...castles('shamochengbao', desert),
    ...castles('zhongshichengbao', chinese),
    ...castles('JapaneseCheng', japanese),
  },
  playthings: {
    katongchengbao: castle(cartoon, 3),
    ...castles('katongchengbao', cartoon, [1, 3, 6, 8, 10]),
    ...castles('jimuchengbao', blocks),
    ...castles('huapenchengbao', flowerpot),
    ...castles('matongchengbao', porcelain),
  },
  feasts: {
    ...castles('pijiuchengbao', beer),
    ...castles('dangaochengbao', cake),
    ...castles('shiwuchengbao', food),
    ...castles('chahuchengbao', teapot),
  },
  wonders: {
    ...castles('zhangyuchengbao', octopus),
    ...castles('zhengqipengkechengbao', steam),
    ...castles('windmill', windmill),
    ...castles('haidaocheng', island),
  },
};

/**
 * Holds the same figure objects as `groups`, not copies. Names must be unique across the groups,
 * since a later group would silently replace an earlier one.
 */
export const figures: Record<string, Figure> = Object.assign({}, ...Object.values(groups));
