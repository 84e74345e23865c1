import { follow } from '../core/changes';
import { cover } from '../core/views/cover';
import { type GameEvent, game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { LocalizedLabel } from '../core/widgets/LocalizedLabel';
import { loadPrefab, releasePrefab } from '../core/zorv';
import { instantiate, type Node, type PageView } from '../engine';
import { User } from '../net/User';
import type { CastlePanels } from './CastlePanels';
import { CastleSystem } from './CastleSystem';
import { Chapters, chapterOf } from './Chapters';
import { MapChapter, stageInFocus } from './MapChapter';
import type { State } from './MapNode';

/** Seconds that a turn to another chapter takes. */
const TURN = 0.3;
/** The height above the lower edge of the window from which on a castle is not covered by its panel. */
const ABOVE_PANEL = 560;
/** The world map: four chapters with all stages, and the castles that the player can raise. */
export class MapView extends Screen {
  /** One page for each chapter; its map joins when it is first shown. */
  pageView!: PageView;
  title!: LocalizedLabel;
  previous!: Node;
  next!: Node;

  panels!: CastlePanels;

  /** Chapter maps that have been loaded for this view. */
  private readonly prefabs = new Set<string>();

  override start() {
    this.panels.raised = (stage) => this.castleRaised(stage);
    this.panels.lost = () => this.askAgain();
    this.turnTo(chapterOf(stageInFocus()) - 1, 0);
    follow(this, [User], () => this.panels.countOre());
  }

  override onEnable() {
    cover(true, 'ScrollMapView');
  }

  override onDisable() {
    cover(false, 'ScrollMapView');
  }

  override onDestroy() {
    for (const path of this.prefabs) releasePrefab(path);
  }

  // Chapters

  private mapOf(page: number) {
    return this.pageView.pages[page]?.children[0];
  }
  private get chapter() {
    return this.mapOf(this.pageView.page)?.getComponent(MapChapter);
  }

  onPreviousClick() {
    this.turnTo(this.pageView.page - 1);
  }
  onNextClick() {
    this.turnTo(this.pageView.page + 1);
  }

  private turnTo(index: number, seconds = TURN) {
    const { pageView } = this;
    const left = pageView.page;
    this.dispatchEvent({ type: game.evts.CASTLE_CLICK, data: { stageId: -1 } });
    this.addChapter(index);
    const map = this.mapOf(index);
    if (map) map.active = true;
    // Scrolled only by the buttons, since a finger could reach a page that has not loaded.
    pageView.horizontal = true;
    pageView.scrollToPage(index, seconds);
    pageView.horizontal = false;
    this.scheduleOnce(() => {
      const old = this.mapOf(left);
      if (old && pageView.page !== left) old.active = false;
    }, seconds);
    this.title.dataID = `TID_SCROLL_MAP_${10 + index}`;
    this.refreshTwoButtons();
  }

  private refreshTwoButtons() {
    const { page } = this.pageView;
    this.previous.active = page > 0;
    this.next.active = page < Chapters.length - 1;
  }

  private addChapter(index: number) {
    const page = this.pageView.pages[index];
    if (!page || page.children.length) return;
    const name = `Map${index + 1}`;
    const letGo = holdBusy();
    loadPrefab(`widget/${name}`, 3, (prefab) => {
      letGo();
      if (!prefab || !page.valid || page.children.length) return;
      this.prefabs.add(prefab.path);
      const map = instantiate(prefab);
      map.name = name;
      map.active = this.pageView.page === index;
      page.addChild(map);
    });
  }

  // Castles

  responseEvent(event: GameEvent) {
    if (event.type !== game.evts.CASTLE_CLICK) return;
    const { stageId, state } = event.data;
    this.panels.open(stageId, state as State);
    this.chapter?.liftAbove(stageId, ABOVE_PANEL);
    this.dispatchEvent(event);
  }

  /** Passes an event on to the castles of the chapter that is shown. */
  private dispatchEvent(event: GameEvent) {
    for (const castle of this.chapter?.castles() ?? []) castle.responseEvent(event);
  }

  private castleRaised(stage: number) {
    this.chapter?.initMap();
    this.chapter?.cheerAt(stage);
  }

  /** Asks for the castles again, and closes the map without an answer. */
  private askAgain() {
    const views = ViewMan.share();
    const redraw = () => this.awake && this.chapter?.initMap();
    const leave = () => views.popView(this.node);
    CastleSystem.share().castlesInformation(redraw, leave).ended(holdBusy());
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    MapView: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    MapView: MapView;
  }
}
