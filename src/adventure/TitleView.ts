/*
 * Fills the popup of titles once, when it loads: TitleView hands the title data to its list, and
 * each TitleRow looks up its level's table row to show progress and bonuses.
 */
import { format, get } from '../core/texts/LocalizeService';
import { Popup } from '../core/views/Screen';
import type { ListView } from '../core/widgets/ListView';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Component, type Label, type Node, type ProgressBar } from '../engine';
import type { AdventureTitle } from '../net/operations/adventure';
import { AdventureSystem } from './AdventureSystem';
import { lastTitleLevel, taskBy, titleBy } from './rules';

/** One of the player's titles: how far it is, and what it adds to the hero. */
export class TitleRow extends Component {
  icon!: Node;
  name!: Label;
  lv!: Label;
  bar!: ProgressBar;
  text!: Label;
  bonus!: Label;

  show({ tp, lv, ep }: AdventureTitle) {
    // A level without a table row is shown with no experience needed and no bonuses.
    const { exp = 0, prop1 = [], prop2 } = titleBy(tp, lv) ?? {};
    const isLast = lv >= lastTitleLevel(tp);
    // The icon is borrowed from the task with the id 100 * tp, so type 3 uses task 300.
    loadSpriteFrameAtlas('texture/adventure', `task_${taskBy(100 * tp)?.iconIdx}`, awaitPicture(this.icon));
    this.lv.text = format('TID_ADVENTURE_LV', lv);
    this.name.text = format(`TID_ADVENTURE_TYPE_${tp}`, get(`TID_TITLE_LV_${lv}`));
    // The check of exp avoids a division by zero. With ep 30 of 120 the bar is at 0.25; with 150
    // of 120 it stops at 1 and the text reads 120/120.
    this.bar.progress = isLast || !exp ? 1 : Math.min(1, ep / exp);
    this.text.text = isLast ? get('TID_REFINING_12') : `${Math.min(ep, exp)}/${exp}`;
    // The ?? also covers a prop2 that is null, which a default in the destructuring would let
    // through.
    const bonuses = [...prop1, ...(prop2 ?? [])];
    this.bonus.text = bonuses.map(({ id, nm }) => `${get(`SUIT_PROPERIES_${id}`)}+${nm}`).join('\n');
  }
}

/** The titles that adventures earn. */
export class TitleView extends Popup {
  list!: ListView;
  cell!: TitleRow;

  override onLoad() {
    this.list.show(AdventureSystem.share().getTitleData(), this.cell, (row, title, index) => {
      row.node.name = `cell${index}`;
      row.show(title);
    });
  }
}
