/*
 * Answers the requests about equipment. The handlers read the values of a request through `act`,
 * let the rules or the tables decide, and write the outcome into the player. A refusal ends the
 * request at once, so the order of checks, payments and changes matters.
 */
import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { did, reached } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { itemRow, pieceRows } from '../../gameserver/tables';
import { ItemId } from '../core/tables/ItemId';
import { type HeroRecord, SLOTS } from '../net/records';
import { CastleBuffType } from '../stage/CastlesNew';
import { castlesOf } from '../stage/income.server';
import { castleBonus } from '../stage/rules';
import { Make, TravelStoreItem } from './Make';
import { drawingPrice, refine, strengtheningCost, wear, wornBy } from './rules';
import { refiningOf } from './stats';

const heroOf = (act: Act): HeroRecord => act.player.hero ?? refuse(Code.noSuchPlayer);

/** What heroes wear, and what smiths make of it. */
export default feature({
  /** Puts on a piece of equipment; anything else is used up. */
  use_item(act) {
    const id = act.whole('id', 1);
    // The table counts slots from 1; an item without a slot gives -1 and is used up.
    const slot = (itemRow(id)?.equip ?? 0) - 1;
    if (slot < 0) return void act.pay({ id, nm: act.has('nm') ? act.whole('nm', 1) : 1 });
    const hero = heroOf(act);
    const piece = { id, refined: act.has('d') && act.whole('d', 0, 1) > 0 };
    // `wear` returns just the changed fields, and a refusal comes before the hero is touched.
    Object.assign(hero, wear(hero, act.player, slot, piece, pieceRows) ?? refuse(Code.failed));
  },

  hero_upgrade_item(act) {
    const hero = heroOf(act);
    const slot = act.whole('it', 1, SLOTS.length) - 1;
    const [level] = SLOTS[slot]!;
    // The price is that of the present level, so it is taken before the level rises; at 89 there
    // is none.
    act.pay(strengtheningCost(slot, hero[level]) ?? refuse(Code.failed));
    hero[level]++;
  },

  equip_strengthen(act) {
    const { player } = act;
    const materials = { gs: act.amounts('gs'), ss: act.ids('ss') };
    const after = refine(player, wornBy(heroOf(act)), act.whole('gid', 1), materials, pieceRows);
    const { items, refined } = after ?? refuse(Code.failed);
    // `refine` worked on copies, so a full bag can still refuse here with the player unchanged.
    if (!act.fits({ items, refined })) refuse(Code.bagFull);
    Object.assign(player, { items, refined });
    did(act, 'refine');
    // This counts the levels of all refined pieces now owned, so melting a refined piece can lower
    // the sum.
    reached(
      act,
      'refining',
      Object.entries(refined).reduce((sum, [id, exp]) => sum + refiningOf(pieceRows[Number(id)], exp)[0], 0),
    );
  },

  make_item(act) {
    const recipe = Make.get(act.whole('did', 1)) ?? refuse(Code.notInTable);
    if (act.player.user.ca < recipe.castlelv) refuse(Code.levelTooLow);
    act.pay(...recipe.items);
    const gid = act.pick(recipe.gid);
    act.give({ id: gid, nm: 1 });
    did(act, 'forge');
    return { gid };
  },

  buy_travel_item(act) {
    const { user } = act.player;
    const id = act.whole('gid', 1);
    const row = TravelStoreItem.find(({ gid }) => gid === id) ?? refuse(Code.notInTable);
    if (user.ca < row.castle) refuse(Code.levelTooLow);
    const discount = castleBonus(castlesOf(act), CastleBuffType.Blueprints);
    // Fractions are rounded up: with a discount of 0.2, a price of 99 becomes 79.2 and then 80.
    act.pay({ id: ItemId.Gold, nm: drawingPrice(row, discount) });
    act.give({ id, nm: 1 });
    return undefined;
  },
});
