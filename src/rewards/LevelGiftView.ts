import { follow } from '../core/changes';
import { get } from '../core/texts/LocalizeService';
import { levelText } from '../core/texts/levelText';
import { Popup } from '../core/views/Screen';
import type { GiftRow } from '../core/widgets/GiftRow';
import type { ListView } from '../core/widgets/ListView';
import type { Label, TouchEvent } from '../engine';
import { ActivitySystem } from '../events/ActivitySystem';
import { User } from '../net/User';
import { playerLevel } from '../net/UserSystem';
import { levelGifts } from './LevelGiftSystem';
import { LEVEL_GIFT } from './LevelGifts';
import { byState } from './rules';

/** The gifts for the player's levels: first what can be claimed, last what was. */
export class LevelGiftView extends Popup {
  levelLabel!: Label;
  scrollList!: ListView;
  row!: GiftRow;

  override onLoad() {
    follow(this, [ActivitySystem, User], () => this.showGifts());
  }

  /** They keep their places while the screen is open: nothing moves away below the finger. */
  private showGifts() {
    this.levelLabel.text = `${get('TID_CASTLE_CUR')}:${playerLevel()}`;
    if (this.scrollList.size()) return this.scrollList.refill();
    this.scrollList.show(byState(levelGifts()), this.row, (row, { slot }) => {
      const { level, items, state } = levelGifts()[slot]!;
      row.show({ id: slot + 1, title: levelText(level), items, state, words: get('LEVEL_GIFT_TIP_1') });
    });
  }

  claim({ currentTarget }: TouchEvent) {
    const ready = () => levelGifts().filter(({ state }) => state === 'reached');
    const tapped = { id: LEVEL_GIFT, slot: currentTarget.tag - 1 };
    ActivitySystem.share().takeAll(tapped, () => ready().map(({ slot }) => ({ id: LEVEL_GIFT, slot })));
  }
}
