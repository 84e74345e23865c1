import { goods } from '../resources/data/goods';
import { joinPieces, outfitOver } from '../src/equipment/rules';
import type { Act } from './Act';
import { GIFT_MAIL, sendMail } from './mails';
import { powerOf } from './power';

/**
 * What is brought up to date after each request: outfits of which all pieces are there, and the hero's power. A stage that
 * has begun in the future, because the server's clock was set back, begins now.
 */
export function settle(act: Act) {
  const { player } = act;
  player.idle.gt = Math.min(player.idle.gt, act.now);
  const { hero } = player;
  if (!hero) return;
  const { items, made } = joinPieces(player.items);
  player.items = items;
  hero.fh = outfitOver(items);
  hero.ft = powerOf(player);
  for (const outfit of made) {
    const name = goods.find(({ id }) => id === outfit)!.name;
    sendMail(act, { tp: GIFT_MAIL, cn: `九片碎片都齐了，拼成了${name}！你的英雄因此变强了。` });
  }
}
