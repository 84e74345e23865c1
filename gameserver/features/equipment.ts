/*
 * Turns requests about gear into changes of the hero and the bag. The shared rules work out a
 * result or nothing at all; nothing becomes a refusal, so the result is stored only when there is
 * one.
 */
import { refine, strengtheningCost, wear, wornBy } from '../../src/equipment/rules';
import { type HeroRecord, SLOTS } from '../../src/net/records';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { feature } from '../feature';
import { itemRow, pieceRows } from '../tables';

const heroOf = (act: Act): HeroRecord => act.player.hero ?? refuse(Code.noSuchPlayer);

/** What heroes wear, and what smiths make of it. */
export const equipment = feature({
  /** Puts on a piece of equipment; anything else is used up. */
  use_item(act) {
    const id = act.whole('id', 1);
    // The table counts slots from 1, so an equip of 1 is slot 0. A missing row or an equip of 0
    // gives -1, and the item is consumed instead.
    const slot = (itemRow(id)?.equip ?? 0) - 1;
    if (slot < 0) return void act.pay({ id, nm: act.has('nm') ? act.whole('nm', 1) : 1 });
    const hero = heroOf(act);
    const piece = { id, refined: act.has('d') && act.whole('d', 0, 1) > 0 };
    Object.assign(hero, wear(hero, act.player, slot, piece, pieceRows) ?? refuse(Code.failed));
  },

  hero_upgrade_item(act) {
    const hero = heroOf(act);
    const slot = act.whole('it', 1, SLOTS.length) - 1;
    const [level] = SLOTS[slot]!;
    // The price goes by the level before the raise, so paying comes before the increment.
    act.pay(strengtheningCost(slot, hero[level]) ?? refuse(Code.failed));
    hero[level]++;
  },

  equip_strengthen(act) {
    const { player } = act;
    const materials = { gs: act.amounts('gs'), ss: act.ids('ss') };
    const after = refine(player, wornBy(heroOf(act)), act.whole('gid', 1), materials, pieceRows);
    const { items, refined } = after ?? refuse(Code.failed);
    // Room is judged by the bag as it would be afterwards, before that becomes the player's.
    if (!act.fits({ items, refined })) refuse(Code.bagFull);
    Object.assign(player, { items, refined });
  },
});
