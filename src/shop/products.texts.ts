import { GemStore, ProductKind } from './GemStore';

const stores = ['WEIXIN', 'OPPO', 'VIVO', 'BRENVIK'];
/** Everything that is sold for money, by the end of its key. */
const products = {
  ONE_MONGYE: '一元礼包',
  MONTH: '钻石月卡',
  MONTH_2: '宠物月卡',
  MONTH_3: '至尊月卡',
  GUAN_1: '储钱罐·一',
  GUAN_2: '储钱罐·二',
  GUAN_3: '储钱罐·三',
  GUAN_4: '储钱罐·四',
  GUAN_5: '储钱罐·五',
  WEEK: '钻石周卡',
};

/** The names of what is sold for money. */
export default {
  ...Object.fromEntries(
    Object.entries(products).flatMap(([end, name]) => stores.map((store) => [`TID_RECHARGE_${store}_${end}`, name])),
  ),
  ...Object.fromEntries(
    GemStore.filter(({ tp }) => tp === ProductKind.Gems).map(({ name, nm }) => [name, `${nm}钻石`]),
  ),
};
