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

/** A screen on which the player chooses a figure, its hair, eyes and mouth, and sees it alive. */
export abstract class FigureChoice extends Popup {
  /** Where the figure stands. */
  spine!: Node;
  boy!: Toggle;
  girl!: Toggle;
  /** What the hair, the eyes and the mouth are called. */
  text!: Label[];

  /** 1 the man, 2 the woman, 0 none yet. */
  protected mHeroId = 0;
  /** Hair, eyes and mouth, each counted from 1. */
  protected looks = [1, 1, 1];
  protected figure: Charactar | null = null;

  /** Makes the figure that is shown, in its clothes. */
  protected abstract createHero(heroId: number, parent: Node): Charactar;

  /** The last choice counts, however long the figures take to load. */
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

  /** The chosen one has not come. */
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

  /** To the next of the looks, or back; after the last comes the first. */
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

  /** Shows whose looks have changed. */
  private hop() {
    if (!isActing(this.spine)) runAction(this.spine, jumpBy(0.24, 0, 0, 26, 1));
  }

  /** Brings the figure and the names beside it in line with what is chosen. */
  protected replace() {
    const equipment = this.figure?.componentByName('EquComponent');
    for (const [index, [text]] of LOOKS.entries()) {
      const value = this.looks[index]!;
      this.text[index]!.text = `${get(text)}${value}`;
      if (!equipment || equipment.displayInfoByIndex(HAIR + index)[0] === value) continue;
      // Nobody can choose hair that a hat covers.
      if (index === 0) equipment.mHatVisible = 0;
      equipment.updateAvatar(HAIR + index, value);
    }
  }

  /** Its screen may only be put aside, so the figure goes back as soon as nobody sees it. */
  override onDisable() {
    SpineCreator.share().freeHero(this.figure);
    this.figure = null;
  }
}
