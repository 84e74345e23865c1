import { follow } from '../core/changes';
import { get } from '../core/texts/LocalizeService';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { Component, copyOf, type Label, type Node, type Sprite, type TouchEvent } from '../engine';
import { type Entrance, entrances, faceOf } from '../locks/entrances';
import { Signs } from '../locks/Signs';
import { goThrough } from './enter';
import { HomeToggleType } from './HomeToggleType';
import { HomeViewToggle } from './HomeViewToggle';

/** The tabs, from left to right. */
const TABS: readonly (HomeToggleType | undefined)[] = [
  HomeToggleType.Adventure,
  HomeToggleType.Dungeon,
  HomeToggleType.Scroll,
  HomeToggleType.Square,
  HomeToggleType.Home,
  HomeToggleType.Backpack,
];

interface Way {
  node: Node;
  icon: Sprite;
  text: Label;
  /** The note below the name, on buttons that have room for it. */
  note: Label | null;
  /** The number on the red dot. */
  num: Node | null;
}

/** Draws the tabs and buttons of the home screen, one for each entrance to a feature. */
export class HomeButtons extends Component {
  /** The models, of which all others are copies. */
  tab!: Way;
  button!: Way;
  /** The popup with all free offers, which one button opens. */
  popup!: Node;

  private ways: Entrance[] = [];
  private readonly notes = new Map<Label, () => string>();
  /** Pictures that can change, with the name of the one that is shown. */
  private readonly icons = new Map<Node, { icon: () => string; shown: string }>();

  override onLoad() {
    this.ways = [...entrances()].sort((a, b) => TABS.indexOf(a.tab) - TABS.indexOf(b.tab));
    for (const way of this.ways) for (const place of way.at) this.draw(way, place);
    // Shows the locks and the red dots of the new buttons.
    this.node.addComponent(Signs);
    follow(this, 'all', () => this.showOffers());
  }

  private draw(way: Entrance, place: string) {
    const [screen, ...path] = place.split('/');
    const name = path.pop() as string;
    const parent = path.reduce<Node | null>((node, child) => node?.child(child) ?? null, this.node);
    if (screen !== this.node.name || !parent) return;
    const { node, icon, text, note, num } = copyOf(way.tab === undefined ? this.button : this.tab);
    const { picture, words } = faceOf(way);
    // Removes the picture of the model.
    icon.frame = null;
    if (way.icon) this.icons.set(icon.node, { icon: way.icon, shown: '' });
    else loadSpriteFrameAtlas(...picture, awaitPicture(icon.node));
    text.text = get(words);
    const toggle = node.getComponent(HomeViewToggle);
    if (toggle && way.tab !== undefined) toggle.toggleType = way.tab;
    if (!way.counts) num?.destroy();
    if (way.note && note) this.notes.set(note, way.note);
    node.name = name;
    node.tag = this.ways.indexOf(way);
    node.active = true;
    parent.addChild(node);
  }

  /** Updates the notes, pictures and visibility of all offers. */
  private showOffers() {
    for (const [label, note] of this.notes) if (label.node.parent?.active) label.text = note();
    for (const [node, known] of this.icons) {
      const name = known.icon();
      if (name && name !== known.shown) Utils.share().changeTextureByImage(node, name);
      known.shown = name;
    }
  }

  press({ currentTarget }: TouchEvent) {
    const way = this.ways[currentTarget.tag];
    if (way) goThrough(way);
  }

  onWelfareClick() {
    this.popup.active = !this.popup.active;
  }
}
