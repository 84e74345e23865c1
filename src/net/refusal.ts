import { game } from '../core/views/game';
import type { ServerReply } from './operation';

const BAG_FULL = 72;

/** Whoever has pressed something hears why the server refuses it; a lost connection speaks for itself. */
export function tellRefusal(reply: ServerReply | null | undefined) {
  if (!reply?.rs) return;
  game.toast?.show(reply.rs === BAG_FULL ? 'TID_GOODS_HAS_MAX' : `TID_ERROR_TIPS_${reply.rs}`);
}
