import { atLevel } from '../core/tables/atLevel';
import { LAST_LEVEL } from '../core/tables/Level';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import type { ListView } from '../core/widgets/ListView';
import { type RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import type { Toggle } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { Castles } from '../stage/Castles';

const SHELVES = ['equipment', 'property', 'item'] as const;

/** What travellers find at the player's level, and what at the next one. */
export class TravelDropPreviewView extends Screen {
  equipment!: ListView;
  property!: ListView;
  item!: ListView;
  /** One find. */
  template!: RewardSlot;

  override onLoad() {
    this.fill(0);
  }

  onTabClick({ node }: Toggle) {
    this.fill(node.tag);
  }

  private fill(ahead: number) {
    const level = (UserSystem.share().hostUser()?.contentBy(game.User_base.castle_level) ?? 1) + ahead;
    if (level > LAST_LEVEL) return game.toast?.show('TID_HAD_MAX_LV');
    const row = atLevel(Castles, level);
    for (const shelf of SHELVES) {
      this[shelf].removeAllItems();
      const finds = (row?.[shelf] ?? []).map((id) => ({ id }));
      showRewards(this.template, finds, (node) => this[shelf].pushBackCustomItem(node));
    }
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    TravelDropPreviewView: undefined;
  }
}
