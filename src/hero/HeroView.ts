/*
 * Fills the hero panel from the hero's components and passes the player's choices on to the server
 * or to other views. `onLoad` writes the texts and the slots once and then follows the pets; a
 * change of pets runs `changePets`, which redraws the pets and lets the stats roll to their new
 * values. `isOwn` decides which controls are shown and whether a slot can be pressed. The handlers
 * `showItem`, `showHat` and `choosePet` are called by name from the layout.
 */
import { Calculator } from '../battle/Calculator';
import { follow } from '../core/changes';
import { User_base } from '../core/tables/User_base';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { showItem } from '../core/widgets/showItem';
import { Animation, Button, type Label, type Node, type Toggle, type TouchEvent } from '../engine';
import { LockSystem } from '../locks/LockSystem';
import { NetProtocol } from '../net/NetProtocol';
import { UserSystem } from '../net/UserSystem';
import { loadDisplay } from '../pets/figure';
import { PetMan } from '../pets/PetMan';
import { PetType } from '../pets/Pets';
import { type PetHead, showHead } from '../pets/showPet';
import { Charactar } from './Charactar';
import { HeroScreen } from './HeroScreen';
import { StatBoard } from './StatBoard';

/** One slot of the equipment. */
interface Slot {
  node: Node;
  quality: Node;
  icon: Node;
  lv: Label;
  lv_star: { star: { on: Node }[] };
  refined: Label;
  /** The shade of a fitting item, while the slot is empty. */
  shade: Node;
  /** Shines when more of its suit is worn. */
  effect: Node;
}

/** The button to choose a pet. */
interface PetSlot {
  node: Node;
  /** Shown while no pet is chosen. */
  icon: Node;
  pet: { node: Node } & PetHead;
  lab: Label;
}

/** A hero's equipment, stats and pets. Only the player's own can be changed here. */
export class HeroView extends HeroScreen {
  root!: {
    /** The buttons to the four hero screens. */
    hero: Node;
    props: Node;
    skill: Node;
    talent: Node;
    /** The hero's level and name. */
    star: Label;
    lv: Label;
    level: Label;
    labelCombotPower: Label;
    showDress: Toggle;
    petNode: { node: Node; groundSelect: PetSlot; flySelect: PetSlot };
    /** The pets beside the hero. */
    groundPet: Node;
    flyPet: Node;
  };
  equ_!: Slot[];
  /** The derived stats. */
  v!: Label[];

  private stats: StatBoard | null = null;
  /**
   * Set in `onLoad` before the slots are filled, since `fillSlot` reads it to decide whether a
   * slot can be pressed.
   */
  private isOwn = false;

  /**
   * Undefined without a hero, so callers have to allow for that.
   */
  private get equipment() {
    return this.hero?.componentByName('EquComponent');
  }

  override onLoad() {
    super.onLoad();
    const { root, hero } = this;
    const isOwn = hero === Charactar.main;
    this.isOwn = isOwn;
    const user = UserSystem.share().hostUser();
    root.star.text = user?.contentBy(User_base.name) ?? '';
    root.lv.text = `${get('TID_LEVEL')}${hero?.propertyByName('lv') ?? 0}`;
    root.level.text = format('TID_FRIEND_UPGRADE_2', user?.contentBy(User_base.castle_level) ?? 0);
    root.labelCombotPower.text = String(hero?.propertyByName('combat_power') ?? 0);
    root.showDress.checked = !!this.equipment?.isHatVisible();
    // Another hero's panel loses these nodes but still shows equipment, stats and pets.
    for (const control of this.controls()) control.active = isOwn;
    for (const index of this.equ_.keys()) this.fillSlot(index);
    // Has to exist before `follow` is set up: `changePets` rolls it through `?.`, which would
    // silently do nothing while it is null.
    this.stats = new StatBoard(this.v, hero);
    // This switches the parent of the pet buttons, and `controls` switched the buttons themselves,
    // so they are visible only if the pets are unlocked and the hero is the player's own.
    root.petNode.node.active = LockSystem.share().checkOpenView('PetsCallView');
    // PetMan holds the player's pets, so its changes matter only to the player's own hero; for
    // another hero the list of sources is empty.
    follow(this, isOwn ? [PetMan] : [], () => this.changePets());
  }

  /** The nodes that are shown only for the player's own hero. */
  private controls() {
    const { hero, props, skill, talent, star, showDress, petNode } = this.root;
    return [
      ...[hero, props, skill, talent, star.node, showDress.node],
      ...[petNode.groundSelect.node, petNode.flySelect.node],
    ];
  }

  override update(dt: number) {
    this.stats?.update(dt);
  }

  // What the hero wears

  private fillSlot(index: number) {
    const { equipment } = this;
    const slot = this.equ_[index]!;
    // Without equipment the slot stays as the layout made it.
    if (!equipment) return;
    const [item, grade, star] = equipment.displayInfoByIndex(index);
    // This is the imported function, not the method of the same name below.
    showItem(slot, { id: item });
    slot.shade.active = !item;
    slot.lv.text = `Lv${grade}`;
    // Places count from 0, so with `star` at 3 the places 0, 1 and 2 are lit and the last two are
    // dark.
    for (const [place, { on }] of slot.lv_star.star.entries()) on.active = place < star;
    const refined = UserSystem.share().hostUser()?.refinedItems[item];
    // The level counts only while the worn piece itself is marked as refined; otherwise it is 0
    // and the label stays empty.
    const level = equipment.mIsEquipRefined[index] ? Calculator.share().refiningLevel(item, refined) : 0;
    slot.refined.text = level ? `+${level}` : '';
    // One piece alone makes no suit; the shine starts with the second.
    const isSuit = equipment.piecesWith(item) > 1;
    slot.effect.active = isSuit;
    if (isSuit) slot.node.getComponent(Animation)?.play('equipmentLight');
    slot.node.getComponent(Button)!.interactable = this.isOwn && !!item;
  }

  /**
   * The layout passes slots from 1, hence the `- 1` for both arrays. An empty slot opens nothing.
   */
  showItem(_: TouchEvent, slot: number) {
    const item = this.equipment?.displayInfoByIndex(slot - 1)[0];
    if (item) ViewMan.share().pushView('EquInfoView', { item, pos: this.equ_[slot - 1]!.node });
  }

  showHat({ checked }: Toggle) {
    // The event is raised from the callback of `whenDone`, which gets the server's reply, and not
    // at the click, so a refused change does not show on the figures.
    const done = this.whenDone(() => ViewMan.share().responseEvent({ type: game.evts.ROLE_UPDATE }));
    NetProtocol.share().showHat(checked, (_, reply) => done(reply));
  }

  // The pets beside the hero

  private showPets() {
    const { petNode, groundPet, flyPet } = this.root;
    this.showPet(PetType.GROUND, petNode.groundSelect, groundPet);
    this.showPet(PetType.FLY, petNode.flySelect, flyPet);
  }

  private showPet(type: PetType, { icon, pet, lab }: PetSlot, place: Node) {
    const id = this.hero?.petBy(type)?.id() ?? 0;
    // Clears the place first, so that the former pet does not remain beside the new one or after
    // the choice was undone.
    place.removeAllChildren();
    // Loading takes time, so the last argument checks that the result still fits. If pet 2 was
    // asked for and the hero has pet 5 by then, or the screen is no longer awake, it gives false.
    loadDisplay(id, place, 1, () => this.awake && this.hero?.petBy(type)?.id() === id);
    // Looks among the player's own pets. Without a record the button shows its icon and the words
    // for a first choice.
    const own = PetMan.share().dataByPetId(id);
    icon.active = !own;
    pet.node.active = !!own;
    lab.text = get(own ? 'PET_SET_C' : 'PET_SET_S');
    if (own) showHead(pet, own);
  }

  private changePets() {
    this.showPets();
    this.stats?.roll();
    // Pets add to the combat power, so the text from `onLoad` is out of date after a change.
    this.root.labelCombotPower.text = String(this.hero?.propertyByName('combat_power') ?? 0);
  }

  /**
   * With no pet of the type there is nothing to choose, so a message is shown instead; type 2
   * gives `TID_NO_PET_2`.
   */
  choosePet(_: TouchEvent, type: PetType) {
    if (PetMan.share().typeNum(type)) ViewMan.share().pushView('PetSetView', type);
    else game.toast?.show(`TID_NO_PET_${type}`);
  }
}
