import { get } from '../core/texts/LocalizeService';
import { awaitPicture, loadSpriteFrameAtlas, setText } from '../core/zorv';
import { Component, copyOf, isComponent, type Node, type TouchEvent } from '../engine';
import { type Entrance, entrances } from '../guide/entrances';
import { goThrough } from './enter';
import { HomeToggleType } from './HomeToggleType';
import { HomeViewToggle } from './HomeViewToggle';

/** From left to right. */
const TABS: readonly (HomeToggleType | undefined)[] = [
  HomeToggleType.Adventure,
  HomeToggleType.Scroll,
  HomeToggleType.Square,
  HomeToggleType.Home,
  HomeToggleType.Backpack,
  HomeToggleType.Dungeon,
];
const isThere = ({ opens, tab }: Entrance) => (opens ? isComponent(opens) : tab !== undefined);

/** Draws the tabs and buttons of the home screen: one for each way into a feature whose screen is there. */
export class HomeButtons extends Component {
  /** What the others are copies of. */
  tab!: Node;
  button!: Node;

  private ways: Entrance[] = [];

  override onLoad() {
    this.ways = entrances().filter(isThere);
    this.ways.sort((a, b) => TABS.indexOf(a.tab) - TABS.indexOf(b.tab));
    for (const way of this.ways) for (const place of way.at) this.draw(way, place);
  }

  private draw(way: Entrance, place: string) {
    const [screen, ...path] = place.split('/');
    const name = path.pop() as string;
    const parent = path.reduce<Node | null>((node, child) => node?.child(child) ?? null, this.node);
    if (screen !== this.node.name || !parent) return;
    const { node } = copyOf({ node: way.tab === undefined ? this.button : this.tab });
    const { picture = `texture/icon#lock_${way.lock?.id}`, words = `TID_LOCK_${way.lock?.id}` } = way;
    const [atlas = '', frame = ''] = picture.split('#');
    const icon = node.child('icon');
    if (icon) loadSpriteFrameAtlas(atlas, frame, awaitPicture(icon));
    setText(node, 'text', get(words));
    const toggle = node.getComponent(HomeViewToggle);
    if (toggle && way.tab !== undefined) toggle.toggleType = way.tab;
    node.name = name;
    node.tag = this.ways.indexOf(way);
    node.active = true;
    parent.addChild(node);
  }

  press({ currentTarget }: TouchEvent) {
    const way = this.ways[currentTarget.tag];
    if (way) goThrough(way);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    HomeButtons: HomeButtons;
  }
}
