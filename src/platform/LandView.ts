import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { isEmojiCharacter } from '../core/zorv';
import type { EditBox } from '../engine';
import { host } from '../host/host';

const LAST_ACCOUNT = 'judge_account';
const WRONG = 'TID_LAND_WRONG';

/** The key of the text about a fault in an account or a password: `short` when it is empty, null without a fault. */
function faultOf({ text }: EditBox, short: string) {
  if (isEmojiCharacter(text)) return WRONG;
  return text ? null : short;
}

/** Asks for an account and its password. It stays until the game opens: a wrong password can be typed anew. */
export class LandView extends Screen<(account: string, password: string) => void> {
  account!: EditBox;
  password!: EditBox;

  override onLoad() {
    this.account.text = host.storage.get(LAST_ACCOUNT) ?? '';
  }

  /** The player has finished with a box. */
  check(box: EditBox, short: string) {
    const fault = faultOf(box, short);
    if (fault) game.toast?.show(fault);
  }

  onLoginClick() {
    const { account, password } = this;
    if (faultOf(account, WRONG) || faultOf(password, WRONG)) return game.toast?.show(WRONG);
    host.storage.set(LAST_ACCOUNT, account.text);
    this.data(account.text, password.text);
  }
}
