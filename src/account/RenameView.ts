import { ExchangeType } from '../core/tables/Enum';
import { ItemId } from '../core/tables/ItemId';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { filterAsName } from '../core/zorv';
import type { EditBox } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { reasonFor } from '../net/refusal';
import { UserSystem } from '../net/UserSystem';
import { nameFault, randomName } from './playerName';

/** The player takes another name, for a card. */
export class RenameView extends Popup {
  editBox!: EditBox;

  private readonly oneByOne = new OneByOne();

  private get name() {
    return UserSystem.share().hostUser()?.contentBy(game.User_base.name) ?? '';
  }

  override onLoad() {
    this.editBox.text = this.name;
  }

  randName() {
    this.editBox.text = randomName();
  }

  sure() {
    const name = filterAsName(this.editBox.text);
    this.editBox.text = name;
    const fault = nameFault(name);
    if (fault) game.toast?.show(fault);
    else if (name === this.name) this.close();
    else if (UserSystem.share().hostUser()?.numByItem(ItemId.RenameCard)) this.rename(name);
    else ViewMan.share().pushView('ExchangeView', { id: ExchangeType.rename });
  }

  private rename(name: string) {
    this.oneByOne.ask(() => {
      let result = 'TID_NET_ERROR_DESC';
      const request = NetProtocol.share().modifyUserName(name, (rs) => {
        result = rs === 0 ? 'TID_RENAME_SUCCESS' : reasonFor(rs);
      });
      request.ended(holdBusy());
      request.ended((renamed) => {
        game.toast?.show(result);
        if (renamed) this.close();
      });
      return request;
    });
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    RenameView: undefined;
  }
}
