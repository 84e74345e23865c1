/** Where a locked feature is reached. */
export interface LockEntry {
  id: number;
  /** The screen, or the page of the home wheel, that has its button. */
  view: string;
  /** The button's path below that. */
  dot: string;
  /** The screen that it leads to. */
  openView?: string;
  /** Tells the level; several features are never told. */
  text?: string;
  /** The optional guide that becomes available with it. */
  guide?: number;
}

const HOME = 'back/right/float';

/** Every way to a locked feature; the first one that leads to a screen decides about that screen. */
export const lockEntries: readonly LockEntry[] = [
  { id: 1, view: 'HomeView', dot: `${HOME}/popup/grid/coll`, openView: 'ActCollView' },
  { id: 2, view: 'HomeView', dot: `${HOME}/activity`, openView: 'ActivityView' },
  { id: 4, view: 'HomeView', dot: `${HOME}/popup/grid/goal`, openView: 'NoviceGoalView' },
  { id: 5, view: 'HomeView', dot: `${HOME}/shop` },
  {
    ...{ id: 7, view: 'ScrollMapView', dot: 'back/bottom/map', openView: 'MapView' },
    ...{ text: 'TID_UNLOCK_MAP_FUNCTION_TIPS', guide: 3 },
  },
  {
    ...{ id: 8, view: 'page3', dot: 'npc/hittest', openView: 'TravelShopView' },
    text: 'TID_UNLOCK_TRAVELSHOP_FUNCTION_TIPS',
  },
  {
    ...{ id: 9, view: 'page2', dot: 'npc/ActionNode/ForgeView', openView: 'ForgeView' },
    ...{ text: 'TID_UNLOCK_FORG_FUNCTION_TIPS', guide: 4 },
  },
  {
    ...{ id: 10, view: 'page2', dot: 'npc/ActionNode/EquView', openView: 'EquView' },
    ...{ text: 'TID_UNLOCK_EQU_FUNCTION_TIPS', guide: 5 },
  },
  {
    ...{ id: 10, view: 'BackpackView', dot: 'back/root/details/buttons/intensify', openView: 'EquView' },
    text: 'TID_UNLOCK_EQU_FUNCTION_TIPS',
  },
  {
    ...{ id: 11, view: 'page1', dot: 'building/hittest', openView: 'SportsView' },
    ...{ text: 'TID_UNLOCK_SPORTS_FUNCTION_TIPS', guide: 2 },
  },
  {
    ...{ id: 12, view: 'page0', dot: 'building/hittest', openView: 'MineView' },
    ...{ text: 'TID_UNLOCK_MINE_FUNCTION_TIPS', guide: 1 },
  },
  { id: 14, view: 'BackpackView', dot: 'back/root/details/buttons/refining' },
  { id: 15, view: 'PetsView', dot: 'bg/call', openView: 'PetsCallView', text: 'TID_UNLOCK_PET_CALL_TIPS' },
  { id: 16, view: 'HomeView', dot: `${HOME}/popup/grid/online`, openView: 'OnlineView' },
  {
    ...{ id: 17, view: 'HomeView', dot: 'back/menu/float/group/adventure', openView: 'AdventureView' },
    text: 'TID_UNLOCK_ADVENTURE_FUNCTION_TIPS',
  },
  {
    ...{ id: 18, view: 'PetsView', dot: 'root/wisdombooks', openView: 'PetsIllustratedview' },
    text: 'TID_UNLOCK_ASSIST_FUNCTION_TIPS',
  },
];
