import { Suits } from '../../src/equipment/Suits';
import { goods } from '../data/goods';
import { worn } from '../data/worn';

/** Names of items and sets. Worn things are described by their numbers alone. */
export default {
  TID_ITEM_0: '头衔经验',
  TID_ITEM_DESC_0: '升级头衔必须的东西哦！',
  TID_ITEM_1: '金币',
  TID_ITEM_DESC_1: '金闪闪的，大家都喜欢！可以用来换取很多东西哦！',
  TID_ITEM_2: '钻石',
  TID_ITEM_DESC_2: '硬通货，去逛商城的必需品！',
  TID_ITEM_5: '体力',
  TID_ITEM_DESC_5: '冒险没有这个东西可不行',
  TID_ITEM_9: '经验',
  TID_ITEM_DESC_9: '升级角色等级的必需品',
  TID_ITEM_3011: '',
  ...Object.fromEntries([
    ...goods.flatMap(({ id, name, description }) => [
      [`TID_ITEM_${id}`, name],
      [`TID_ITEM_DESC_${id}`, description],
    ]),
    ...worn.map(({ id, name }) => [`TID_ITEM_${id}`, name]),
    ...Object.values(Suits).map(({ id, name }) => [`TID_SUIT_NAME_${id}`, name]),
  ]),
};
