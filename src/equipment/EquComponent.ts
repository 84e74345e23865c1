import { Skin } from '../core/tables/Skin';
import { type GameEvent, game } from '../core/views/game';
import { Component, Skeleton } from '../engine';
import type { Charactar } from '../hero/Charactar';
import type { CharactarComponent } from '../hero/CharactarComponent';
import type { PowersVector } from '../hero/PowersVector';
import { SpineCreator } from '../hero/SpineCreator';
import { type Flag, type HeroBlock, type HeroRecord, SLOTS } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { strengthening } from './Equs';
import type { Piece } from './pages';
import { Refining } from './Refining';
import { strengtheningCost } from './rules';
import { equipmentAdds, rankOf, type Wearing } from './stats';

declare module '../hero/CharactarComponent' {
  interface CharactarComponents {
    EquComponent: EquComponent;
  }
}

/** The fields of a hero's record for each part, from the close weapon to the mouth: its level, and what is shown there. */
const KEYS = [...SLOTS, ['h', 'h'], ['e', 'e'], ['m', 'm']] as const;

/** What a hero wears: levels, items and looks, and what all that adds to its stats. */
export class EquComponent extends Component implements CharactarComponent {
  private mCharacter: Charactar | null = null;
  /** The level of each slot, then hair, eyes and mouth. */
  mParts: number[] = KEYS.map(() => 0);
  /** The item in each slot, then hair, eyes and mouth; 0 for nothing. */
  mDisplay: number[] = KEYS.map(() => 0);
  /** Whether the item of a slot is the player's refined copy. */
  mIsEquipRefined: Flag[] = [0, 0, 0, 0, 0, 0];
  mFashionDress = 0;
  mIsFashionDress: Flag = 0;
  mHatVisible: Flag = 0;

  /** Takes over a record. Without one nothing changes, since copies are filled by `copyPropsTo`. */
  attached(character: Charactar, record?: Partial<HeroRecord>) {
    this.mCharacter = character;
    if (!record) return;
    this.mParts = KEYS.map(([level]) => record[level] ?? 0);
    this.mDisplay = KEYS.map(([, shown]) => record[shown] ?? 0);
    this.mIsEquipRefined = record.ds ?? [0, 0, 0, 0, 0, 0];
    this.mFashionDress = record.fh ?? 0;
    this.mIsFashionDress = record.fhs ?? 0;
    this.mHatVisible = record.has ?? 0;
  }
  detach() {
    this.mCharacter = null;
  }

  responseEvent(event: GameEvent) {
    if (this.mCharacter && event.type === game.evts.SYSNC_SERVER_DATA && event.data) this.sync(event.data);
  }

  private sync(record: HeroBlock) {
    this.mFashionDress = record.fh ?? this.mFashionDress;
    this.mIsFashionDress = record.fhs ?? this.mIsFashionDress;
    this.mHatVisible = record.has ?? this.mHatVisible;
    this.mIsEquipRefined = record.ds ?? this.mIsEquipRefined;
    KEYS.forEach(([level, shown], index) => {
      this.mParts[index] = record[level] || this.mParts[index]!;
      this.mDisplay[index] = record[shown] || this.mDisplay[index]!;
    });
    const isNewFigure = !!record.hid && !!record.hid_dirty;
    if (isNewFigure) this.changeFigure(record.hid!);
    const isNewLook = 'has' in record || KEYS.some(([, shown]) => shown in record);
    if (isNewFigure || isNewLook) this.mCharacter?.componentByName('Avatar')?.updateDisplay();
  }

  private changeFigure(archetype: number) {
    const skeleton = this.node.getComponent(Skeleton);
    const source = SpineCreator.share().createHeroSpine(archetype);
    if (!skeleton || !source) return;
    skeleton.source = source;
    skeleton.setAnimation(0, 'idle', true);
    this.mCharacter!.HeroId = archetype;
  }

  isHatVisible() {
    return this.mHatVisible === 1;
  }

  /** Dresses the figure in something else, without the server. */
  updateAvatar(index: number, shown: number) {
    this.mDisplay[index] = shown;
    this.mCharacter?.componentByName('Avatar')?.updateDisplay();
  }

  /** [level, grade, star] of a slot, from 0. */
  partInfoByIndex(index: number): [level: number, grade: number, star: number] {
    return rankOf(this.mParts[index] ?? 0);
  }
  /** [what is shown, grade, star] of a slot, from 0. */
  displayInfoByIndex(index: number): [shown: number, grade: number, star: number] {
    const [, grade, star] = this.partInfoByIndex(index);
    return [this.mDisplay[index] ?? 0, grade, star];
  }

  /** 1 for thrown weapons, 2 for bows. */
  rangedWeaponType() {
    return Skin.rows[this.mDisplay[1]!]?.rangedType || 1;
  }

  /** Whether the player can pay the next level of any slot. */
  upgradeable() {
    const user = UserSystem.share().hostUser();
    return strengthening.some((grades, index) => {
      const [level, grade] = this.partInfoByIndex(index);
      const cost = grade < grades.length && strengtheningCost(index, level);
      return !!user && !!cost && cost.nm <= user.numByItem(cost.id);
    });
  }

  // What it adds to the hero

  /** The worn items in the form of the rules, with the refining experience from the player's bag. */
  wearing(): Wearing {
    const refined = UserSystem.share().hostUser()?.refinedItems;
    const items = this.worn();
    const experience = items.map((item, slot) => (this.mIsEquipRefined[slot] ? (refined?.[item] ?? 0) : 0));
    return { items, experience, levels: this.mParts.slice(0, SLOTS.length) };
  }

  /** How many of the worn items belong to the same set as this one. */
  piecesWith(item: number) {
    const suit = Refining.rows[item]?.suitId;
    return suit ? this.worn().filter((other) => Refining.rows[other]?.suitId === suit).length : 0;
  }

  /** What the hero wears, slot by slot. */
  pieces(): readonly Piece[] {
    return this.worn().map((id, slot) => ({ id, refined: !!this.mIsEquipRefined[slot] }));
  }

  private worn() {
    return this.mDisplay.slice(0, SLOTS.length);
  }

  powersBy(): PowersVector | null {
    if (!this.mCharacter) return null;
    return equipmentAdds(this.wearing(), this.mFashionDress, Refining.rows);
  }

  copyPropsTo(other: this) {
    const { mParts, mDisplay, mIsEquipRefined, mFashionDress, mIsFashionDress, mHatVisible } = this;
    Object.assign(other, { mFashionDress, mIsFashionDress, mHatVisible });
    other.mParts = [...mParts];
    other.mDisplay = [...mDisplay];
    other.mIsEquipRefined = [...mIsEquipRefined];
  }
}
