import { follow } from '../core/changes';
import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import type { GiftRow } from '../core/widgets/GiftRow';
import type { ListView } from '../core/widgets/ListView';
import type { Label, TouchEvent } from '../engine';
import { ActivitySystem } from '../events/ActivitySystem';
import { LEVEL_GIFT } from '../events/rules';
import { User } from '../net/User';
import { playerLevel } from '../net/UserSystem';
import { levelGifts } from './LevelGiftSystem';

/** The gifts for the player's levels. */
export class LevelGiftView extends Screen {
  levelLabel!: Label;
  scrollList!: ListView;
  row!: GiftRow;

  override onLoad() {
    follow(this, [ActivitySystem, User], () => this.showGifts());
  }

  private showGifts() {
    this.levelLabel.text = `${get('TID_CASTLE_CUR')}:${playerLevel()}`;
    if (this.scrollList.size()) return this.scrollList.refill();
    this.scrollList.show(levelGifts(), this.row, (row, { slot }) => {
      const { level, items, state } = levelGifts()[slot]!;
      row.show({ id: slot + 1, title: `${get('TID_LEVEL')}${level}`, items, state, words: get('LEVEL_GIFT_TIP_1') });
    });
  }

  claim({ currentTarget }: TouchEvent) {
    ActivitySystem.share().take(LEVEL_GIFT, currentTarget.tag - 1, []);
  }
}
