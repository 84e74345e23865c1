import { zorvPlatform } from '../../core/app/zorvPlatform';
import { loadURLPicture } from '../../core/zorv';
import { Component, type Node } from '../../engine';
import { transferOf } from '../wechat/transfer';

/** Shown instead of the game when a link leads the player on to another mini program. */
export class TransferView extends Component {
  image!: Node;

  private readonly transfer = transferOf(zorvPlatform.launchQuery(false));

  override onLoad() {
    if (this.transfer) loadURLPicture(this.image, this.transfer.picture, 'a transfer');
  }

  go() {
    if (this.transfer) zorvPlatform.goToKvo(this.transfer.app, this.transfer.channel);
  }
}
