export default {
  TID_TRAVEL_PREVIEW: '冒险预览',
  TRAVEL_DROP_1: '本级掉落',
  TRAVEL_DROP_2: '下级掉落',
  TRAVEL_DROP_EQUIPMENT: '角色相关',
  TRAVEL_DROP_PROPERTY: '装备相关',
  TRAVEL_DROP_ITEM: '宠物相关',
};
