import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Component, type Label, type Node, type TouchEvent } from '../engine';
import { DungeonKind, type DungeonListRow } from './DungeonList';
import { DungeonSystem } from './DungeonSystem';

/** One of the two kinds of dungeon: what it looks like, and what it can bring. */
export class DungeonItem extends Component {
  dungeonName!: Label;
  drop!: Label;
  scene!: Node;
  drop_!: ItemSlot[];
  /** The level that is still missing. */
  limit!: { node: Node; words: Label };

  private row!: DungeonListRow;

  private get isOpen() {
    return DungeonSystem.share().challenger().level >= this.row.limit;
  }

  setItem(row: DungeonListRow) {
    this.row = row;
    this.dungeonName.text = get(row.type === DungeonKind.Daily ? 'DUNGEON_TIP_0' : 'DUNGEON_TIP_1');
    this.drop.text = get(row.describe);
    loadSpriteFrameAtlas('texture/texture14', row.icon, awaitPicture(this.scene));
    for (const [index, slot] of this.drop_.entries()) {
      const id = row.drops[index]?.id ?? 0;
      slot.node.active = !!id;
      slot.node.tag = id;
      if (id) showItem(slot, { id });
    }
    this.limit.words.text = format('DUNGEON_TIP_3', row.limit);
    this.redraw();
  }

  redraw() {
    this.limit.node.active = !this.isOpen;
    // The frame stays as it is: it hides the corners of the picture.
    this.scene.opacity = this.isOpen ? 255 : 130;
  }

  explain({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(currentTarget.tag, currentTarget);
  }

  onClick() {
    if (this.isOpen) DungeonSystem.share().jumpDungeonView(this.row.type);
    else game.toast?.show(format('DUNGEON_TIP_3', this.row.limit));
  }
}
