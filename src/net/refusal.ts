import { keyOr } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import type { ServerReply } from './operation';

const BAG_FULL = 72;

/** The text for a refusal's code. Codes without one have the general text. */
export const reasonFor = (code: number) =>
  code === BAG_FULL ? 'TID_GOODS_HAS_MAX' : keyOr(`TID_ERROR_TIPS_${code}`, 'TID_ERROR_TIPS_1');

/** Tells the player why the server refuses something. Without an answer the lost connection is told elsewhere. */
export function tellRefusal(reply: ServerReply | null | undefined) {
  if (reply?.rs) game.toast?.show(reasonFor(reply.rs));
}
