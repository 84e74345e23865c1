import { SPINS_PER_BOX } from '../../src/fruit/rules';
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

  TID_HOTSELL: '热卖',
  TID_SHOP_EMPTY: '货架空空的，过一会儿再来看看吧',
  TID_NO_PAYMENT: '这里还不能充值',
  TID_PAYING: '请求中，请稍后',
  TID_NOT_PAID: '付款没有成功，请再试一次',
  TID_PAID_COMING: '%s已付款，正在到账',
  TID_PAID_ARRIVED: '%s已到账',
  TID_SHOP_COMING: '正在到账',
  TID_FIRST_RECHARGE: '双倍',
  TID_SHOPPING_LIMIT_TIME: '限时',
  TID_SHOPPING_LIMIT_TIME_OVER: '这件已经下架了',
  TID_TODAY_EXCHANGED_TIMES: '今日限购：',
  TID_SHOP_SURE: '花费%d钻石购买吗？',
  TID_SHOP_PRICE_CHANGE: '%s的价格变成%d钻石了',
  TID_LACK_GEM_1: '钻石不够了',
  TID_TIPBUY: '确定购买%s ?',
  TID_TIPVIP: '再充值%d钻石,即可享受VIP%d特权',
  TID_FREE_GEM: '免费钻石',
  TID_FREE_VIT: '免费体力',
  TID_VIDEO_2: '看完视频才能加速哦',
  TID_VIDEO_3: '看完视频才有体力哦',
  TID_VIDEO_4: '看完视频才有钻石哦',
  TID_VIDEO_5: '今天已经领完了，明天再来吧',

  TID_GIFT_BAG_BUY: '礼包购买',
  TID_GIFT_BAG_BUY_1: '其他途径',
  TID_EXCHANGE_DISCOUNT: '原价的%d%',
  TID_EXCHANGE_REBATE: '特价还剩%d次',
  TID_EXCHANGE_TO_MAX: '今天已经买够了，明天再来吧',

  TID_FRUIT_MACHINE: '幸运转盘',
  TID_FRUIT_STAKE: '倍数',
  TID_FRUIT_BUFF: '城堡加成中',
  TID_FRUIT_HINT: `每次消耗摇奖卷和少许体力，转满${SPINS_PER_BOX}次开宝箱`,
  TID_FRUIT_MACHINE_1: '自动',
  TID_FRUIT_MACHINE_CONTINUILY_CLICK_START: '自动转起来啦',
  TID_FRUIT_MACHINE_CONTINUILY_CLICK_STOP: '自动停下来了',
  TID_BOX_INSUFFICIENT_QUANTITY: '再转几次，宝箱就来了',
  TID_BOX_3: '等转盘停下来再开宝箱吧',
  TID_ATTACK_1: '进攻X%d',
  TID_TURNTABLE_SHARE_TEXT_1: '好运要分享！告诉朋友就有礼物',
  TID_CASTLE_UPGRADED_SHARE_TEXT: '升级啦！快告诉朋友们吧',
};
