import { EffectSystem } from '../battle/EffectSystem';
import { isFree } from '../core/room';
import { game } from '../core/views/game';
import { cheer } from '../core/widgets/burst';
import { loadURLAvatar, seekNode } from '../core/zorv';
import { Component, type Node, type ScrollView } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from './CastleSystem';
import { MapNode } from './MapNode';
import { MapSpecialNode } from './MapSpecialNode';
import { Stages } from './Stages';

const PAGES = 3;
/** From the last stage of the chapter up to where its land ends. */
const BEYOND = 200;
/** From the upper edge of a stage's picture down to what the player's head points at. */
const LOW = 52;
/** A flash on a castle that has been raised. */
const RAISED = 39;

const stagesOn = (parent: Node) => parent.children.flatMap((child) => child.getComponent(MapNode) ?? []);

/**
 * One chapter of the world map. Three pages are enough for all its stages: the one that has left the window comes in
 * again at the other end, with new stages.
 */
export class MapChapter extends Component {
  numberOfStage = 63;
  numberOfStageForSinglePageMap = 12;
  spacingY = -1;
  /** Seconds between two looks at the pages. */
  cycleInterval = 0.1;
  /** The last stage of the chapter before. */
  stageStartId = 1;
  scrollView!: ScrollView;
  /** Holds three pages, and then the bottom piece. */
  content!: Node;
  /** The visible window. */
  mask!: Node;
  /** Any of the pages: all are as high. */
  template!: Node;
  /** Holds the first two stages. */
  bottom!: Node;
  /** The player, at the current stage. */
  hero!: Node;

  private readonly numbers = new Map<Node, number>();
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

  private get pages() {
    return this.content.children.slice(0, PAGES);
  }
  /** From page to page. */
  private get pitch() {
    return this.template.height + this.spacingY;
  }
  private get ground() {
    return this.bottom.height + this.spacingY;
  }
  private get pageCount() {
    return Math.ceil((this.numberOfStage - 2) / this.numberOfStageForSinglePageMap);
  }

  private initContent() {
    this.content.height = this.pageCount * this.pitch + this.ground;
    for (const [index, page] of this.pages.entries()) this.place(page, PAGES - index);
  }

  /** What is nearer covers what is behind it. */
  private place(page: Node, number: number) {
    this.numbers.set(page, number);
    page.y = (number - 1) * this.pitch + this.ground;
    page.z = -number;
  }

  /** Far on, the page with the passed stage is the middle one. */
  private initListPosition() {
    const size = this.numberOfStageForSinglePageMap;
    const passed = CastleSystem.share().passStageId() - this.stageStartId;
    if (passed <= 2 * size + 2) return;
    const first = Math.min(Math.ceil((passed - 2) / size) - 1, this.pageCount - 2);
    for (const [index, page] of this.pages.entries()) this.place(page, first + index);
  }

  /** Gives all nodes their stages, as they stand now. */
  initMap() {
    for (const [index, node] of stagesOn(this.bottom).entries()) node.stageId = this.stageStartId + 2 - index;
    for (const page of this.pages) this.refreshMapPage(page);
  }

  /** Stages count from the last node of the page. */
  private refreshMapPage(page: Node) {
    const last = this.stageStartId + this.numberOfStage;
    const before = (this.numbers.get(page)! - 1) * this.numberOfStageForSinglePageMap + this.stageStartId + 2;
    const nodes = stagesOn(page).reverse();
    for (const [index, node] of nodes.entries()) {
      const stage = before + index + 1;
      node.stageId = stage > last ? -1 : stage;
    }
    const horizon = page.child('horizon')!;
    horizon.active = before + nodes.length > last;
    horizon.y = (nodes[last - before - 1]?.node.y ?? 0) + BEYOND;
    this.placeHero();
  }

  castles() {
    return this.pages.flatMap((page) => page.children.flatMap((node) => node.getComponent(MapSpecialNode) ?? []));
  }

  private nodeOf(stage: number) {
    return [...this.pages, this.bottom].flatMap(stagesOn).find(({ stageId }) => stageId === stage)?.node;
  }

  private placeHero() {
    const node = this.nodeOf(CastleSystem.share().passStageId() + 1);
    this.hero.active = !!node;
    if (!node) return;
    node.addChild(this.hero);
    this.hero.y = node.height * (1 - node.anchorY) - LOW;
  }

  private showHead() {
    const user = UserSystem.share().hostUser();
    const head = seekNode('pin.mask.head', this.hero);
    if (!user || !head) return;
    const { avatar_url, id } = game.User_base;
    loadURLAvatar(head, user.contentBy(avatar_url), head.width, head.height, user.contentBy(id));
  }

  /** Brings the current stage, or the nearest one of the chapter, into the middle of the window. */
  private scrollTo() {
    const { scrollView, mask, stageStartId, numberOfStage } = this;
    const castles = CastleSystem.share();
    const wanted = isFree() ? Math.min(castles.passStageId() + 1, Stages.length) : castles.getStageIdByCastleId(1);
    const stage = Math.min(Math.max(wanted, stageStartId + 1), stageStartId + numberOfStage);
    const node = this.nodeOf(stage);
    if (!node) return;
    const up = mask.toLocal(node.toWorld()).y;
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
    const { scrollView, mask } = this;
    const node = this.nodeOf(stage);
    if (!node) return;
    const height = mask.toLocal(node.toWorld()).y + mask.height * mask.anchorY;
    const { x, y } = scrollView.offset;
    if (height < least) scrollView.scrollTo({ x, y: y + least - height }, 0.3);
  }

  override update(dt: number) {
    this.passed += dt;
    if (this.passed < this.cycleInterval) return;
    this.passed -= this.cycleInterval;
    const { y } = this.content;
    if (y !== this.height) for (const page of this.pages) this.recycle(page, y < this.height);
    this.height = y;
  }

  /** A page that the player has left behind goes on ahead. */
  private recycle(page: Node, upwards: boolean) {
    const { height, anchorY } = this.scrollView.node;
    const { y } = this.getPositionInView(page);
    const gone = upwards ? y < -(height * anchorY + this.pitch) : y > height * (1 - anchorY);
    const number = this.numbers.get(page)! + (upwards ? PAGES : -PAGES);
    if (!gone || number < 1 || number > this.pageCount) return;
    this.place(page, number);
    this.refreshMapPage(page);
  }

  private getPositionInView(page: Node) {
    return this.mask.toLocal(page.toWorld());
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    MapChapter: MapChapter;
  }
}
