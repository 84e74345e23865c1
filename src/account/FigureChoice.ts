import { get } from '../core/texts/LocalizeService';
import { Popup } from '../core/views/Screen';
import { randomInt } from '../core/zorv';
import { isActing, jumpBy, type Label, type Node, runAction, type Toggle, type TouchEvent } from '../engine';
import { Equs7, Equs8, Equs9 } from '../equipment/Equs';
import type { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { loadFigure } from './loadFigure';

/** Hair, eyes and mouth: what each is called, and how many there are. */
const LOOKS = [
  ['TID_HAIR', Equs7.length],
  ['TID_EYE', Equs8.length],
  ['TID_MOUTH', Equs9.length],
] as const;
/** The place of the hair in what a figure wears; eyes and mouth follow. */
const HAIR = 6;

/** A screen on which the player chooses a figure, its hair, eyes and mouth, and sees it move. */
export abstract class FigureChoice extends Popup {
  /** Where the figure stands. */
  spine!: Node;
  boy!: Toggle;
  girl!: Toggle;
  /** The names of the chosen hair, eyes and mouth. */
  text!: Label[];

  /** 1 the man, 2 the woman, 0 none yet. */
  protected mHeroId = 0;
  /** Hair, eyes and mouth, each counted from 1. */
  protected looks = [1, 1, 1];
  protected figure: Charactar | null = null;

  /** Makes the figure that is shown, in its clothes. */
  protected abstract createHero(heroId: number, parent: Node): Charactar;

  /** Loads a figure and shows it, unless another one has been chosen meanwhile. */
  protected choiceHeroId(heroId: number) {
    if (heroId === this.mHeroId) return;
    this.mHeroId = heroId;
    this.replace();
    loadFigure(heroId, (ok) => {
      if (!this.awake || this.mHeroId !== heroId) return;
      if (ok) this.show(heroId);
      else this.keepFigure();
    });
  }

  private show(heroId: number) {
    SpineCreator.share().freeHero(this.figure);
    this.figure = this.createHero(heroId, this.spine);
    this.replace();
  }

  /** The chosen figure could not be loaded: the one that stands there is chosen again. */
  private keepFigure() {
    this.mHeroId = this.figure?.propertyByName('id') ?? 0;
    this.checkSex(this.mHeroId);
  }

  protected checkSex(heroId: number) {
    const head = heroId === 2 ? this.girl : this.boy;
    head.checked = true;
  }

  onBoy() {
    this.choiceHeroId(1);
  }
  onGirl() {
    this.choiceHeroId(2);
  }

  onAdd(_: TouchEvent, look: number) {
    this.selectRolePart(look);
  }
  onSub(_: TouchEvent, look: number) {
    this.selectRolePart(look, true);
  }

  /** Chooses the next hair, eyes or mouth, or the one before; after the last comes the first. */
  private selectRolePart(look: number, back = false) {
    const [, count] = LOOKS[look - 1]!;
    const value = this.looks[look - 1]! + (back ? -1 : 1);
    this.looks[look - 1] = value < 1 ? count : value > count ? 1 : value;
    this.replace();
    this.hop();
  }

  randomFigure() {
    this.looks = LOOKS.map(([, count]) => randomInt(1, count - 1));
    this.replace();
    this.hop();
  }

  /** The figure jumps when its looks change. */
  private hop() {
    if (!isActing(this.spine)) runAction(this.spine, jumpBy(0.24, 0, 0, 26, 1));
  }

  /** Shows the choice on the figure and in the names beside it. */
  protected replace() {
    const equipment = this.figure?.componentByName('EquComponent');
    for (const [index, [text]] of LOOKS.entries()) {
      const value = this.looks[index]!;
      this.text[index]!.text = `${get(text)}${value}`;
      if (!equipment || equipment.displayInfoByIndex(HAIR + index)[0] === value) continue;
      // Without the hat, which would cover the hair.
      if (index === 0) equipment.mHatVisible = 0;
      equipment.updateAvatar(HAIR + index, value);
    }
  }

  /** Gives the figure back here, since a closed screen is not always destroyed. */
  override onDisable() {
    SpineCreator.share().freeHero(this.figure);
    this.figure = null;
  }
}
