/*
 * Describes what the equipment part adds to the game: its components, a table to load at login,
 * badges, a reaction to refined pieces and the ways into its screens with their locks. The
 * components are given as functions that import their module when called, so a screen's code is
 * not loaded by this description itself. The declaration at the end adds the argument types of the
 * screens for the type checker and has no effect at run time.
 */
import type { Room } from '../core/room';
import { Charactar } from '../hero/Charactar';
import { HomeToggleType } from '../home/HomeToggleType';
import { fetchFromSmith } from './atSmith';
import { badges } from './badges';
import { Refining } from './Refining';

/**
 * Both the refining and the strengthening button of the bag lie under this path, so it has to
 * follow the bag's layout.
 */
const BAG = 'BackpackView/back/root/details/buttons';

export const equipment: Room = {
  components: {
    // The keys are the names by which layouts ask for components, such as OfferRow in the
    // merchant's template. A row class that lives in its screen's module is imported from there.
    BackpackItemCell: () => import('./BackpackItemCell').then((module) => module.BackpackItemCell),
    BackpackView: () => import('./BackpackView').then((module) => module.BackpackView),
    EquView: () => import('./EquView').then((module) => module.EquView),
    EquipmentRefiningView: () => import('./EquipmentRefiningView').then((module) => module.EquipmentRefiningView),
    EquInfoView: () => import('./EquInfoView').then((module) => module.EquInfoView),
    ForgeView: () => import('./ForgeView').then((module) => module.ForgeView),
    RecipeRow: () => import('./ForgeView').then((module) => module.RecipeRow),
    TravelShopView: () => import('./TravelShopView').then((module) => module.TravelShopView),
    OfferRow: () => import('./TravelShopView').then((module) => module.OfferRow),
    BagRow: () => import('./BagRow').then((module) => module.BagRow),
  },
  login: { tables: [(done) => Refining.loadJSON(done)] },
  badges,
  sync: {
    /** A refined piece may be worn, so the hero's stats are calculated anew. */
    sss() {
      Charactar.main?.componentByName('PropsResolver')?.resolve();
      // Does nothing unless the piece left at the smith is now among the refined ones, so it can
      // run after every such change.
      fetchFromSmith();
    },
  },
  entrances: [
    {
      view: 'BackpackView',
      tab: HomeToggleType.Backpack,
      at: ['HomeView/back/menu/float/group/backpack'],
      picture: 'texture/ui#backpack',
      words: 'TID_BAG',
    },
    { at: [`${BAG}/refining`], lock: { id: 14, level: 3, look: 'grey' } },
    {
      view: 'EquView',
      at: ['page2/npc/ActionNode/EquView', `${BAG}/intensify`],
      lock: { id: 10, level: 15, look: 'grey', text: 'TID_UNLOCK_EQU_FUNCTION_TIPS', guide: 5 },
    },
    {
      view: 'ForgeView',
      at: ['page2/npc/ActionNode/ForgeView'],
      lock: { id: 9, level: 20, look: 'grey', text: 'TID_UNLOCK_FORG_FUNCTION_TIPS', guide: 4 },
    },
    {
      view: 'TravelShopView',
      at: ['page3/npc/hittest'],
      lock: { id: 8, level: 20, look: 'tells', text: 'TID_UNLOCK_TRAVELSHOP_FUNCTION_TIPS' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** An item to begin with. */
    BackpackView: { equId: number } | undefined;
    /** The slot to strengthen, from 1; or the screen that comes back afterwards. */
    EquView: number | string | undefined;
    /** The worn piece that is refined. */
    EquipmentRefiningView: { itemId: number; refined: boolean };
    /**
     * These two screens take no argument and find what they show from the player's level and bag.
     */
    ForgeView: undefined;
    TravelShopView: undefined;
  }
}
