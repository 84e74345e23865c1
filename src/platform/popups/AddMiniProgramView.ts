import { amountOf } from '../../core/tables/ItemAmount';
import { ItemId } from '../../core/tables/ItemId';
import { format, get } from '../../core/texts/LocalizeService';
import { type GameEvent, game } from '../../core/views/game';
import { Popup } from '../../core/views/Screen';
import { ViewMan } from '../../core/views/ViewMan';
import { Button, type Label, type Node } from '../../engine';
import { NetProtocol } from '../../net/NetProtocol';
import { ok } from '../../net/operation';
import { tellRefusal } from '../../net/refusal';
import { ADD_REWARD, Added } from '../rules';

/** Shows how to add the game to one's own mini programs, and gives the reward for it. */
export class AddMiniProgramView extends Popup<{ scl: number }> {
  gift!: Label;
  btnGet!: { node: Node; label: Label };

  override onLoad() {
    const isReady = this.data.scl === Added.Ready;
    this.gift.text = format('TID_ADD_MINI_PROGRAM_14', amountOf(ADD_REWARD, ItemId.Gem));
    this.updateBtnGet(isReady ? 'TID_GET' : 'TID_NOT_FINISHED', isReady);
  }

  override responseEvent(event: GameEvent) {
    super.responseEvent(event);
    if (event.type === game.evts.ADD_MINI_SUCCESS) this.updateBtnGet('TID_GET', true);
  }

  private updateBtnGet(words: string, enabled: boolean) {
    this.btnGet.label.text = get(words);
    this.btnGet.node.getComponent(Button)!.interactable = enabled;
  }

  onBtnGet() {
    this.updateBtnGet('TID_RECEIVED', false);
    const request = NetProtocol.share().addMiniGet((reply) => {
      tellRefusal(reply);
      const items = ok(reply) ? reply.rw : [];
      if (!items.length) return;
      ViewMan.share().responseEvent({ type: game.evts.ADD_MINI_GET });
      ViewMan.share().pushView('RewardItemView', { items });
    }, 1);
    request.ended((got) => {
      if (!got && this.node.valid) this.updateBtnGet('TID_GET', true);
    });
  }

  onBtnClose() {
    this.close();
  }
}
