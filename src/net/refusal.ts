import { game } from '../core/views/game';
import type { ServerReply } from './operation';

const BAG_FULL = 72;

/** Tells the player why the server refuses something. Without an answer the lost connection is told elsewhere. */
export function tellRefusal(reply: ServerReply | null | undefined) {
  if (!reply?.rs) return;
  game.toast?.show(reply.rs === BAG_FULL ? 'TID_GOODS_HAS_MAX' : `TID_ERROR_TIPS_${reply.rs}`);
}
