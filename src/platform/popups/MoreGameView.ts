import type { MoreGameEntry } from '../../core/app/ThirdWrapper';
import { zorvPlatform } from '../../core/app/zorvPlatform';
import { Popup } from '../../core/views/Screen';
import type { ListView } from '../../core/widgets/ListView';
import { loadURLPicture } from '../../core/zorv';
import type { Label, Node, Sprite, TouchEvent } from '../../engine';
import { NetProtocol } from '../../net/NetProtocol';
import { playerId } from '../../net/UserSystem';

/** Other games that the platform recommends. */
export class MoreGameView extends Popup {
  scrollView!: ListView;
  template!: { node: Node; sprite: Sprite; name: Label };
  empty!: Node;

  override onLoad() {
    const games = zorvPlatform.mMoreGameList ?? [];
    this.empty.active = !games.length;
    this.scrollView.show(games, this.template, (cell, game, index) => {
      cell.node.tag = index;
      this.showGame(cell, game);
    });
  }

  /** The name appears together with the picture. Until then the cell is empty. */
  private showGame({ sprite, name }: MoreGameView['template'], { img, appName }: MoreGameEntry) {
    sprite.frame = null;
    name.text = '';
    loadURLPicture(sprite.node, img, appName, () => {
      name.text = appName;
    });
  }

  gameClick({ currentTarget }: TouchEvent) {
    const player = playerId();
    zorvPlatform.moreGame(currentTarget.tag, (opened, app) => {
      if (app) NetProtocol.share().moreGame(player, app, opened ? 1 : 0);
    });
  }
}
