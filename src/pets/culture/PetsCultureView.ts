/*
 * Runs the pet screen around two pieces of state: the id of the chosen pet and the number of the
 * open page. A tap on a pet goes through selectDo and changes the first, a tab goes through
 * updatePage and changes the second, and both end in showPage. That hands the id to the open page.
 * A page reports a raise through onRaised, which draws everything again before the pet celebrates.
 */
import { AssistSystem } from '../../assist/AssistSystem';
import { follow } from '../../core/changes';
import { Screen } from '../../core/views/Screen';
import { ViewMan, type Views } from '../../core/views/ViewMan';
import { type Label, type Node, Toggle, type TouchEvent } from '../../engine';
import { Charactar } from '../../hero/Charactar';
import { User } from '../../net/User';
import { PetMan } from '../PetMan';
import { byPower } from '../showPet';
import type { PetPage } from './PetPage';
import type { PetPanel } from './PetPanel';
import type { PetStrip } from './PetStrip';

const CHOSEN = 0xffffff;
const OTHER = 0xffc484;

/** Where players raise their pets. */
export class PetsCultureView extends Screen<Views['PetsCultureView']> {
  top!: PetStrip;
  selectPet!: PetPanel;
  toggle!: { node: Node; text: Label; red: Node }[];
  /** Stars, grades, food and skills. */
  o!: PetPage[];
  toggleContainer!: Node;
  btnRule!: Node;
  /** Below the pages. */
  paper!: Node;
  /** Holds all of the above. */
  room!: Node;
  /** Shown in its place when the player has no pet. */
  empty!: Node;

  /**
   * Stays -1 until choose is called, so a player without pets keeps it; redraw and showPage check
   * the pet for that case.
   */
  private mSelectId = -1;
  /** From 1. */
  private mPageIndex = 1;

  private get pet() {
    return PetMan.share().dataByPetId(this.mSelectId);
  }

  override onLoad() {
    const pets = byPower(PetMan.share().pets());
    const [first] = pets;
    for (const page of this.o) page.onRaised = () => this.raised();
    this.empty.active = !first;
    const { room, top, selectPet, toggleContainer, btnRule, paper } = this;
    for (const node of [room, top.node, selectPet.node, toggleContainer, btnRule, paper]) node.active = !!first;
    this.top.show(pets.map(({ id }) => id));
    if (first) this.choose(first.id);
    // Pages count from 1 and tabs from 0: undefined or 0 checks the first tab, 4 checks toggle[3],
    // and a number without a tab checks none. This comes after choose, so that mSelectId is
    // already set when a page opens.
    this.toggle[(this.data || 1) - 1]?.node.getComponent(Toggle)?.check();
    follow(this, [AssistSystem, PetMan, User], () => this.redraw());
  }

  private redraw() {
    this.top.redraw();
    if (this.pet) this.selectPet.show(this.pet);
    this.showPage();
  }

  private showPage() {
    const { pet } = this;
    const raisable = pet && PetMan.share().checkPetAll(pet);
    for (const [index, { text, red }] of this.toggle.entries()) {
      const isOpen = index + 1 === this.mPageIndex;
      text.node.color = isOpen ? CHOSEN : OTHER;
      red.active = !!raisable?.[index];
      const page = this.o[index]!;
      page.node.active = isOpen && !!pet;
      // Hidden pages are not drawn; they catch up when their tab opens, because updatePage comes
      // back here.
      if (isOpen) page.show(this.mSelectId);
    }
  }

  /**
   * The id must belong to a pet that the player has, since the panel is given the record without a
   * check. The pages are left alone, so a caller has to see to them.
   */
  private choose(id: number) {
    this.mSelectId = id;
    this.top.choose(id);
    this.selectPet.show(this.pet!);
  }

  /** The pet was raised. */
  private raised() {
    this.redraw();
    this.selectPet.rejoice();
    if (AssistSystem.share().assist(this.mSelectId)) Charactar.main?.resolveProperties();
  }

  // What the player does

  selectDo({ currentTarget }: TouchEvent) {
    // Relies on the tapped node carrying the pet's id as its tag.
    this.choose(currentTarget.tag);
    this.selectPet.cheerUp();
    this.showPage();
  }

  updatePage(_: Toggle, page: number) {
    this.mPageIndex = page;
    this.showPage();
  }

  help() {
    ViewMan.share().pushView('HelpView', { title: 'TID_PET_CULTURE_DESC', text: 'TID_PET_CULTURE_TEXT' });
  }
}
declare module '../../core/views/ViewMan' {
  interface Views {
    /** The page to begin with: 1 stars, 2 grades, 3 food, 4 skills. */
    PetsCultureView: number | undefined;
  }
}
