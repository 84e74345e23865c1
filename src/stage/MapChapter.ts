import { EffectSystem } from '../battle/EffectSystem';
import { isFree } from '../core/room';
import { game } from '../core/views/game';
import { cheer } from '../core/widgets/burst';
import { loadURLAvatar } from '../core/zorv';
import { Component, type Node, type ScrollView } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from './CastleSystem';
import { MapNode } from './MapNode';
import { MapSpecialNode } from './MapSpecialNode';
import { Stages } from './Stages';

/** The distance from the last stage of the chapter up to the end of its land, if the page is high enough. */
const BEYOND = 200;
/** The height of the sky above the land. It lets the last stage stand in the middle even of a tall window. */
const SKY = 1100;
/** The height of the uneven lower edge of the horizon. */
const HEM = 44;
/** How far below the upper edge of a stage's picture the pin with the player's head points. */
const LOW = 52;
/** A flash on a castle that has been raised. */
const RAISED = 39;

interface Page {
  node: Node;
  /** The end of the chapter's land. */
  horizon: Node;
}

/** The stage at which the map opens: the current one, or the first castle while the player is led there. */
export function stageInFocus() {
  const castles = CastleSystem.share();
  return isFree() ? Math.min(castles.passStageId() + 1, Stages.length) : castles.getStageIdByCastleId(1);
}

const stagesOn = (parent: Node) => parent.children.flatMap((child) => child.getComponent(MapNode) ?? []);

/**
 * One chapter of the world map. Three pages are enough for all its stages: a page that has left the window is used
 * again at the other end, with new stages.
 */
export class MapChapter extends Component {
  numberOfStage = 63;
  numberOfStageForSinglePageMap = 12;
  spacingY = -1;
  /** Seconds between two checks of the pages. */
  cycleInterval = 0.1;
  /** The last stage of the chapter before. */
  stageStartId = 1;
  scrollView!: ScrollView;
  /** The moving content: three pages of the same height, and the bottom piece. */
  content!: Node;
  page!: Page[];
  /** Holds the first two stages. */
  bottom!: Node;
  /** The player, at the current stage. */
  hero!: { node: Node; head: Node };

  private readonly numbers = new Map<Page, number>();
  private passed = 0;
  private height = 0;

  override start() {
    this.initContent();
    this.initListPosition();
    this.initMap();
    this.scrollTo();
    this.showHead();
    this.height = this.content.y;
  }

  /** The distance from page to page. */
  private get pitch() {
    return this.page[0]!.node.height + this.spacingY;
  }
  private get ground() {
    return this.bottom.height + this.spacingY;
  }
  private get pageCount() {
    return Math.ceil((this.numberOfStage - 2) / this.numberOfStageForSinglePageMap);
  }

  /** The node of the last stage of the chapter, if this is its last page. */
  private lastOn(page: Node) {
    return stagesOn(page).reverse()[(this.numberOfStage - 3) % this.numberOfStageForSinglePageMap];
  }

  private initContent() {
    const last = this.lastOn(this.page[0]!.node)?.node.y ?? 0;
    this.content.height = this.ground + (this.pageCount - 1) * this.pitch + last + BEYOND + SKY;
    for (const [index, page] of this.page.entries()) this.place(page, index + 1);
  }

  /** Places a page by its number. Lower pages are drawn over higher ones, since they are nearer. */
  private place(page: Page, number: number) {
    this.numbers.set(page, number);
    page.node.y = (number - 1) * this.pitch + this.ground;
    page.node.z = -number;
  }

  /** Places the pages so that the one with the last won stage is in the middle, unless that is the first. */
  private initListPosition() {
    const size = this.numberOfStageForSinglePageMap;
    const passed = stageInFocus() - 1 - this.stageStartId;
    if (passed <= 2 * size + 2) return;
    const first = Math.min(Math.ceil((passed - 2) / size) - 1, this.pageCount - 2);
    for (const [index, page] of this.page.entries()) this.place(page, first + index);
  }

  /** Gives all nodes their stages by their present place. */
  initMap() {
    for (const [index, node] of stagesOn(this.bottom).entries()) node.stageId = this.stageStartId + 2 - index;
    for (const page of this.page) this.refreshMapPage(page);
  }

  /** Stages count from the last node of the page. */
  private refreshMapPage(page: Page) {
    const last = this.stageStartId + this.numberOfStage;
    const before = (this.numbers.get(page)! - 1) * this.numberOfStageForSinglePageMap + this.stageStartId + 2;
    const nodes = stagesOn(page.node).reverse();
    for (const [index, node] of nodes.entries()) {
      const stage = before + index + 1;
      node.stageId = stage > last ? -1 : stage;
    }
    const { horizon } = page;
    horizon.active = before + nodes.length > last;
    horizon.y = Math.min((this.lastOn(page.node)?.node.y ?? 0) + BEYOND, page.node.height - HEM);
    this.placeHero();
  }

  castles() {
    return this.page.flatMap(({ node }) => node.children.flatMap((child) => child.getComponent(MapSpecialNode) ?? []));
  }

  private nodeOf(stage: number) {
    const grounds = [...this.page.map(({ node }) => node), this.bottom];
    return grounds.flatMap(stagesOn).find(({ stageId }) => stageId === stage)?.node;
  }

  private placeHero() {
    const node = this.nodeOf(CastleSystem.share().passStageId() + 1);
    const { node: hero } = this.hero;
    hero.active = !!node;
    if (!node) return;
    node.addChild(hero);
    hero.y = node.height * (1 - node.anchorY) - LOW;
  }

  private showHead() {
    const user = UserSystem.share().hostUser();
    const { head } = this.hero;
    if (!user) return;
    const { avatar_url, id } = game.User_base;
    loadURLAvatar(head, user.contentBy(avatar_url), head.width, head.height, user.contentBy(id));
  }

  /** Brings the current stage, or the nearest one of the chapter, into the middle of the window. */
  private scrollTo() {
    const { scrollView, stageStartId, numberOfStage } = this;
    const stage = Math.min(Math.max(stageInFocus(), stageStartId + 1), stageStartId + numberOfStage);
    const node = this.nodeOf(stage);
    if (!node) return;
    const up = scrollView.node.toLocal(node.toWorld()).y;
    const { x, y } = scrollView.offset;
    scrollView.scrollTo({ x, y: y - up });
  }

  cheerAt(stage: number) {
    const node = this.nodeOf(stage);
    cheer(node ?? null);
    if (node) EffectSystem.share().allocSfx(node, { x: 0, y: node.height / 3 }, RAISED);
  }

  /** Lifts a stage that stands lower than this above the lower edge of the window. */
  liftAbove(stage: number, least: number) {
    const { scrollView } = this;
    const window = scrollView.node;
    const node = this.nodeOf(stage);
    if (!node) return;
    const height = window.toLocal(node.toWorld()).y + window.height * window.anchorY;
    const { x, y } = scrollView.offset;
    if (height < least) scrollView.scrollTo({ x, y: y + least - height }, 0.3);
  }

  override update(dt: number) {
    this.passed += dt;
    if (this.passed < this.cycleInterval) return;
    this.passed -= this.cycleInterval;
    const { y } = this.content;
    if (y !== this.height) for (const page of this.page) this.recycle(page, y < this.height);
    this.height = y;
  }

  /** Moves a page that has left the window to the other end. */
  private recycle(page: Page, upwards: boolean) {
    const { height, anchorY } = this.scrollView.node;
    const { y } = this.scrollView.node.toLocal(page.node.toWorld());
    const gone = upwards ? y < -(height * anchorY + this.pitch) : y > height * (1 - anchorY);
    const number = this.numbers.get(page)! + (upwards ? 1 : -1) * this.page.length;
    if (!gone || number < 1 || number > this.pageCount) return;
    this.place(page, number);
    this.refreshMapPage(page);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    MapChapter: MapChapter;
  }
}
