import { ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { closeView } from '../core/views/closeView';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { LocalizedLabel } from '../core/widgets/LocalizedLabel';
import { awaitPicture, loadPrefab, loadSpriteFrameAtlas, releasePrefab, seekNode, setText } from '../core/zorv';
import { backOut, Component, instantiate, type Node, type PageView, RichText, runAction, scaleTo } from '../engine';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from './CastleSystem';
import { Chapters, chapterOf } from './Chapters';
import { type Preview, previewText } from './castleText';
import { MapChapter } from './MapChapter';
import { State } from './MapNode';

/** Seconds that a turn to another chapter takes. */
const TURN = 0.3;
/** From the lower edge of the window up to where a castle stands clear of its panel. */
const ABOVE_PANEL = 560;
/** The server's word for too little ore. */
const TOO_LITTLE = 13;

const PANELS = ['Lock', 'Unlock', 'Max'] as const;

/** The world map: four chapters with all stages, and the castles that the player can raise. */
export class MapView extends Component {
  /** One page for each chapter; its map joins when it is first shown. */
  pageView!: PageView;
  title!: LocalizedLabel;
  previous!: Node;
  next!: Node;

  /** Chapter maps that have been loaded for this view. */
  private readonly prefabs = new Set<string>();
  /** The castle that the upgrade button raises, by its stage. */
  private upgradeStage = 0;

  override start() {
    const { width, height } = this.pageView.node;
    for (const page of this.pageView.pages) page.setSize(width, height);
    this.turnTo(chapterOf(CastleSystem.share().passStageId() + 1) - 1, 0);
  }

  override onEnable() {
    this.coverRoad(true);
  }

  override onDisable() {
    this.coverRoad(false);
  }

  /** The map fills the window: what it was opened from need not be drawn. */
  private coverRoad(covered: boolean) {
    const road = ViewMan.share().activedView('ScrollMapView');
    if (road) road.hidden = covered;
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
    this.onCloseClick();
    this.addChapter(index);
    const map = this.mapOf(index);
    if (map) map.active = true;
    // Only the buttons turn the pages: under the finger an empty one could show.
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
    ViewMan.share().openNetBusy();
    loadPrefab(`widget/${name}`, 3, (prefab) => {
      ViewMan.share().closeNetBusy();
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
    this.openCastleInfo(stageId, state);
    this.chapter?.liftAbove(stageId, ABOVE_PANEL);
    this.dispatchEvent(event);
  }

  /** To the castles of the chapter that is shown. */
  private dispatchEvent(event: GameEvent) {
    for (const castle of this.chapter?.castles() ?? []) castle.responseEvent(event);
  }

  private openCastleInfo(stage: number, state?: number) {
    const preview = CastleSystem.share().getUpgradePreviewByStageId(stage);
    if (!preview) return;
    if (state === State.Lock) this.openLockCastleInfo(stage, preview);
    else if (preview.next === undefined) this.openMaxCastleInfo(stage, preview);
    else this.openUnlockCastleInfo(stage, preview);
  }

  private openLockCastleInfo(stage: number, preview: Preview) {
    const panel = this.open('Lock', stage);
    setText(panel, 'level', format('TID_MAP_2', 1));
    setText(panel, 'properties', previewText(preview, true));
  }

  private openUnlockCastleInfo(stage: number, preview: Preview) {
    const castles = CastleSystem.share();
    const panel = this.open('Unlock', stage);
    setText(panel, 'level', format('TID_MAP_2', castles.getCastleByStageId(stage).lv));
    setText(panel, 'layout.total', String(UserSystem.share().hostUser()?.numByItem(ItemId.Ore) ?? 0));
    setText(panel, 'layout.consume', `/${castles.getUpgradeConsumeByStageId(stage)}`);
    const words = seekNode('properties', panel)?.getComponent(RichText);
    if (words) words.text = previewText(preview, false);
    this.upgradeStage = stage;
  }

  private openMaxCastleInfo(stage: number, preview: Preview) {
    setText(this.open('Max', stage), 'properties', previewText(preview, false));
  }

  private open(name: (typeof PANELS)[number], stage: number) {
    this.onCloseClick();
    const panel = this.node.child(name)!;
    panel.active = true;
    panel.scale = 0.9;
    runAction(panel, scaleTo(0.2, 1, 1, backOut));
    setText(panel, 'castleName', get(`TID_STAGE_NAME_${stage}`));
    const castle = `castle_${CastleSystem.share().getCastleIdByStageId(stage)}`;
    loadSpriteFrameAtlas('texture/castle', castle, awaitPicture(panel.child('castle')!));
    return panel;
  }

  onCloseClick() {
    for (const name of PANELS) this.node.child(name)!.active = false;
  }

  onUpgradeClick() {
    const castles = CastleSystem.share();
    const views = ViewMan.share();
    views.openNetBusy();
    castles.castleUpgrade(
      castles.getCastleIdByStageId(this.upgradeStage),
      (reply) => {
        views.closeNetBusy();
        if (this.awake && ok<{ id: number }>(reply)) this.castleRaised(castles.getStageIdByCastleId(reply.id));
      },
      (reply) => {
        views.closeNetBusy();
        if (reply?.rs === TOO_LITTLE) game.toast?.show('TID_MAP_3');
      },
    );
  }

  private castleRaised(stage: number) {
    this.openCastleInfo(stage, State.Unlock);
    this.refreshCurrentChapter();
  }

  private refreshCurrentChapter() {
    this.chapter?.initMap();
  }

  onQuitClick() {
    closeView(this);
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
