import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import type { ViewName } from '../core/views/ViewMan';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { copyOf, type Label, type Node, type TouchEvent } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { enter } from './enter';

/** Where something comes from. */
interface Road {
  view: ViewName;
  picture: string;
  words: string;
  /** The player's level from which on it is named. */
  level?: number;
}

const { gold, forgeDrawing, forgeMaterial, offensivePermission } = game.FastEntryType;
const adventure: Road = { view: 'AdventureView', picture: 'lock_17', words: 'TID_TRAVEL' };

const ROADS: Readonly<Record<number, readonly Road[]>> = {
  [gold]: [adventure, { view: 'ScrollMapView', picture: 'lock_7', words: 'TID_HOMEVIEW_SCROLL' }],
  [forgeDrawing]: [{ view: 'TravelShopView', picture: 'lock_8', words: 'TID_TRAVEL_SHOP' }],
  [forgeMaterial]: [{ view: 'SportsShopView', picture: 'lock_11', words: 'TID_SPORT_SHOP', level: 5 }],
  [offensivePermission]: [adventure],
};

interface FastEntry {
  /** What has run short, by `FastEntryType`; gold when left out. */
  id?: number;
  /** Runs when the popup closes. */
  callbackFun?: () => void;
}

/** Says where to get what has run short, and leads there. */
export class FastEntryView extends Popup<FastEntry | undefined> {
  roads!: Node;
  /** What the others are copies of. */
  road!: { node: Node; icon: Node; name: Label };

  private shown: readonly Road[] = [];

  override onLoad() {
    const level = UserSystem.share().hostUser()?.contentBy(game.User_base.castle_level) ?? 0;
    this.shown = (ROADS[this.data?.id ?? gold] ?? []).filter((road) => level >= (road.level ?? 0));
    for (const [index, { picture, words }] of this.shown.entries()) {
      const { node, icon, name } = copyOf(this.road);
      loadSpriteFrameAtlas('texture/icon', picture, awaitPicture(icon));
      name.text = get(words);
      node.tag = index;
      node.active = true;
      this.roads.addChild(node);
    }
  }

  go({ currentTarget }: TouchEvent) {
    const road = this.shown[currentTarget.tag];
    if (road) enter(road.view);
    this.close();
  }

  override close() {
    super.close();
    const closed = this.data?.callbackFun;
    this.data = undefined;
    closed?.();
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FastEntryView: FastEntry | undefined;
    SportsShopView: undefined;
  }
}
