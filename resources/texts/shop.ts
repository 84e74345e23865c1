import { GemStore, ProductKind } from '../../src/shop/GemStore';

const stores = ['WEIXIN', 'OPPO', 'VIVO', 'BRENVIK'];
/** Everything that is sold for money, by the end of its key; the cards of the first store stand with the popups. */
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

/** The shop, quick purchases and the fruit machine. */
export default {
  ...Object.fromEntries(
    Object.entries(products).flatMap(([end, name]) => [
      ...stores.map((store) => [`TID_RECHARGE_${store}_${end}`, name]),
    ]),
  ),
  ...Object.fromEntries(
    GemStore.filter(({ tp }) => tp === ProductKind.Gems).map(({ name, nm }) => [name, `${nm}钻石`]),
  ),
  TID_NO_PAYMENT: '这里还不能充值',
  TID_PAID_COMING: '%s已付款，正在到账',
  TID_SHOP_COMING: '正在到账',
  TID_TIPBUY: '确定购买%s ?',
  TID_TIPVIP: '再充值%d钻石,即可享受VIP%d特权',
  TID_ATTACK_1: '进攻X%d',
};
