import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { copyOf, type Label, type Node, type TouchEvent } from '../engine';
import { wayTo } from '../locks/entrances';
import { playerLevel } from '../net/UserSystem';
import { goThrough } from './enter';

/** A way to get something: the screen to open, and its picture and name. */
export interface Road {
  view: PlainView;
  picture: string;
  words: string;
  /** The player's level from which on the way is shown. */
  level?: number;
}

export const toAdventures: Road = { view: 'AdventureView', picture: 'lock_17', words: 'TID_TRAVEL' };
export const toArenaShop: Road = { view: 'SportsShopView', picture: 'lock_11', words: 'TID_SPORT_SHOP', level: 5 };

/** The base of popups that list ways to other screens. */
export abstract class Crossroads<Data> extends Screen<Data> {
  roads!: Node;
  /** The model, of which the others are copies. */
  road!: { node: Node; icon: Node; name: Label };

  private known: readonly Road[] = [];

  /** Shows the ways that are open at the player's level, and returns their number. */
  protected showRoads(all: readonly Road[] = []) {
    const level = playerLevel();
    this.known = all.filter((road) => level >= (road.level ?? 0));
    for (const [index, { picture, words }] of this.known.entries()) {
      const { node, icon, name } = copyOf(this.road);
      loadSpriteFrameAtlas('texture/icon', picture, awaitPicture(icon));
      name.text = get(words);
      node.tag = index;
      node.active = true;
      this.roads.addChild(node);
    }
    return this.known.length;
  }

  go({ currentTarget }: TouchEvent) {
    const road = this.known[currentTarget.tag];
    if (road) this.take(road);
  }
  /** Goes one of the ways. Only tabs can be locked here. */
  protected take({ view }: Road) {
    const way = wayTo(view);
    if (way?.tab === undefined) ViewMan.share().pushView(view);
    else if (goThrough(way)) this.arrived();
    this.close();
  }
  /** Called when a tab has opened. */
  protected arrived() {}
}
