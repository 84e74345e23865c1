import { accountService } from '../core/service';
import { Charactar } from '../hero/Charactar';
import { NetProtocol } from '../net/NetProtocol';
import { UserSystem } from '../net/UserSystem';
import { isWorn } from './pages';

/** The plain piece that the hero has taken off to have it refined; 0 for none. */
const atSmith = accountService(() => ({ piece: 0 }));

export function takeToSmith(piece: number) {
  atSmith().piece = piece;
}

/** Puts the refined piece on in place of the plain one, also when the player has left the smith. */
export function fetchFromSmith() {
  const smith = atSmith();
  const { piece } = smith;
  const worn = Charactar.main?.componentByName('EquComponent')?.pieces() ?? [];
  if (!(piece in (UserSystem.share().hostUser()?.refinedItems ?? {}))) return;
  smith.piece = 0;
  if (!isWorn({ id: piece, refined: false }, worn)) return;
  const answered = (_: number, reply: object | null) => {
    // Without an answer this runs again after the next change of the bag.
    if (!reply) smith.piece = piece;
  };
  NetProtocol.share().costItem(piece, 1, answered, true);
}
