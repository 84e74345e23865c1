import { inPercent } from '../core/texts/odds';
import { Make, type Recipe } from './Make';

/** The possible results of each drawing. */
const [{ gid: outcomes }] = [...Make.values()].filter(({ itemType }) => itemType === 1) as [Recipe];

export default {
  TID_EQUIP: '装备',
  TID_TRAVEL_PROP: '道具',
  TID_TRAVEL_SHOP: '旅行商店',
  TID_BAG_1: '需求:',
  TID_BAG_2: '[%d件]%s+%d',
  TID_BAG_3: '未达到穿戴要求',
  TID_SUIT_NAME: '%s(%d/%d)',
  TID_LACK_UPGRADE_ITEM: '强化石不够了',

  TID_EQU_PART_1: '近战武器',
  TID_EQU_PART_2: '远程武器',
  TID_EQU_PART_3: '盾牌',
  TID_EQU_PART_4: '头盔',
  TID_EQU_PART_5: '铠甲',
  TID_EQU_PART_6: '战靴',
  TID_EQU_VIEW_TILE: '铁匠铺',
  // 10 to 17 are the numbers of `PropertyID`, so equipment names these three of its own stats by other keys.
  TID_SUIT_PROPERTY_10: '闪避值',
  TID_SUIT_PROPERTY_11: '暴击值',
  TID_SUIT_PROPERTY_12: '生命值',

  TID_REFINING: '装备精炼',
  TID_REFINING_1: '精炼',
  TID_REFINING_2: '一键放入',
  TID_REFINING_3: '放入材料:',
  TID_REFINING_4: '正穿在身上呢，不能当材料',
  TID_REFINING_5: '已经放满六件了',
  TID_REFINING_6: '已经放满六件了',
  TID_REFINING_7: '这件装备精炼过，确定拿它当材料吗？',
  TID_REFINING_8: '先放入一些装备当材料吧',
  TID_REFINING_9: '这件装备已经精炼到顶了',
  TID_REFINING_10: '精炼说明',
  TID_REFINING_11:
    '1. 放入用不着的装备，为身上的装备增加精炼经验。\n2. 精炼等级越高，装备的属性加成越多。\n3. 精炼过的装备也能当材料，它的经验会一起带过来。\n4. 每种装备只能有一件精炼品。',
  TID_REFINING_12: 'MAX',
  TID_REFINING_13: '没有可以放入的装备了',
  TID_FORGGE: '锻造',
  TID_FORGGE_TIPS: '可通过冒险商店购买装备图纸',
  TID_FORGGE_TIPS_1: '未解锁锻造图纸快去升级角色吧',
  TID_FORGGE_TIPS_2: '未解锁锻造道具快去升级角色吧',
  TRAVEL_FORG_PRE: '锻造预览',
  TID_FORGE_MISS_01: '还缺一张图纸',
  TID_ITEM_MISS: '制作材料不足',
  TID_FORGE_DESC: '锻造说明',
  TID_FORGE_TEXT: `1. 一张图纸加上足够的精石，就能打造一件装备。\n2. 每张图纸有${outcomes.length}种可能的成品，打出每一种的机会都是${inPercent(1 / outcomes.length)}。\n3. 图纸在旅行商店购买，精石在竞技场商店兑换。\n4. 三份低级便当可以合成一份更好的。`,
  TID_SHOP_NO_1: '暂无图纸开放,赶快去升级吧!',

  TID_BAG: '背包',
  TID_UNLOCK_TRAVELSHOP_FUNCTION_TIPS: '%d级解锁旅行商店',
  TID_UNLOCK_FORG_FUNCTION_TIPS: '%d级解锁锻造',
  TID_UNLOCK_EQU_FUNCTION_TIPS: '%d级解锁强化',
  TID_CUR: '当前：',
  TID_NEXT_2: '提升后：',
  TID_ELSE: '其它',
  TID_UPGRADE_2: '提升',
  TID_INTENSIFY: '强化',

  TID_LOCK_8: '旅行商店',
  TID_LOCK_DETAILS_8: '神秘商人带来了装备图纸',
  TID_LOCK_9: '锻造',
  TID_LOCK_DETAILS_9: '用图纸和精石打造套装',
  TID_LOCK_10: '强化',
  TID_LOCK_DETAILS_10: '让每个装备部位更结实',
  TID_LOCK_14: '精炼',
  TID_LOCK_DETAILS_14: '把旧装备炼进新装备里',
};
