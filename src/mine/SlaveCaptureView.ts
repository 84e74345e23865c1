import { FightSystem } from '../battle/FightSystem';
import type { HeroStand } from '../companion/HeroStand';
import { WorldScene } from '../core/app/WorldScene';
import { follow } from '../core/changes';
import { deedDone } from '../core/room';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Screen } from '../core/views/Screen';
import { INK } from '../core/widgets/inks';
import type { ListView } from '../core/widgets/ListView';
import type { Label, Node, Toggle, TouchEvent } from '../engine';
import { Charactar } from '../hero/Charactar';
import { HomeScene } from '../home/HomeScene';
import { OneByOne } from '../net/OneByOne';
import type { OtherUserHero } from '../net/records';
import { playerGems } from '../net/UserSystem';
import { busyWith } from '../pets/busyWith';
import { powerByPet } from '../pets/PetBase';
import type { PetLine } from '../pets/PetLine';
import { PetMan } from '../pets/PetMan';
import { askForGems } from '../shop/askForGems';
import { drawPrice, freeDraws } from './rules';
import { SlavesSystem } from './SlavesSystem';
import { sayWhy } from './sayWhy';

interface Opponent {
  node: Node;
  level: Label;
  name: Label;
  stand: HeroStand;
  power: Label;
}

const CAPTURE = 0;
/** Why there is no duel now, by the server's code. */
const REFUSALS: Readonly<Record<number, string>> = { 53: 'TID_SLAVE_IN_CATCH', 54: 'TID_SLAVE_IN_BATTLE' };

/** Fills an empty pit: with a guest, who has to be beaten first, or with one of the player's pets. */
export class SlaveCaptureView extends Screen<number | undefined> {
  players!: Node;
  opponent!: Opponent[];
  ownPower!: Label;
  freeLeft!: Label;
  others!: { price: Node; gems: Label; words: Label };
  p!: { node: Node; tablelist: ListView; templete: PetLine; empty: Node };

  private readonly system = SlavesSystem.share();
  private readonly oneByOne = new OneByOne();
  private mData: readonly OtherUserHero[] = [];
  /** The combat power of each. */
  private powers: readonly number[] = [];
  /** Set while a duel begins; until its screen opens, this one reacts to nothing. */
  private noClose = false;
  /** Set while the server is asked for a duel, since two fingers can press two buttons at once. */
  private asks = false;

  override onLoad() {
    this.find();
    follow(this, [SlavesSystem], () => this.takeNews());
  }

  override onDisable() {
    this.noClose = false;
  }

  onClickTag({ node }: Toggle) {
    const isForPets = node.tag === 1;
    this.players.active = false;
    this.p.node.active = isForPets;
    if (isForPets) this.showPets();
    else this.find();
  }

  // Guests

  private find() {
    this.system.getSlavesInfo(this.found());
  }
  private found() {
    const letGo = holdBusy();
    return (opponents: readonly OtherUserHero[]) => {
      letGo();
      if (!this.valid || this.p.node.active) return;
      if (opponents.length) this.mData = opponents;
      this.players.active = true;
      this.showPlayers();
    };
  }

  /** After a lost answer the server tells later who is there. */
  private takeNews() {
    const opponents = this.system.opponents();
    if (!opponents.length || opponents === this.mData || !this.players.active) return;
    this.mData = opponents;
    this.showPlayers();
  }

  private showPlayers() {
    const own = Charactar.main?.propertyByName('combat_power') ?? 0;
    this.ownPower.text = String(own);
    this.powers = this.opponent.map((place, index) => this.introduce(place, this.mData[index], own));
    const used = this.system.getRefreshTimes();
    const price = drawPrice(used);
    this.freeLeft.text = format('TID_SLAVE_FREE_TIME', freeDraws(used));
    this.others.price.active = price > 0;
    this.others.gems.text = String(price);
    this.others.words.node.x = price ? 52 : 0;
  }

  /** Shows an opponent, and returns his combat power. */
  private introduce({ node, level, name, stand, power }: Opponent, person: OtherUserHero | undefined, own: number) {
    node.active = !!person;
    if (!person) return 0;
    level.text = format('TID_ADVENTURE_LV', person.ca);
    name.text = person.na;
    const strength = stand.meet(person);
    power.text = format('TID_SPORTS_8', strength);
    power.node.color = strength > own ? INK.bad : INK.good;
    return strength;
  }

  onRefreshClick() {
    if (this.noClose) return;
    const refresh = () => this.system.refresh(this.found());
    this.oneByOne.ask(() => {
      const price = drawPrice(this.system.getRefreshTimes());
      if (!price) return refresh();
      if (price > playerGems()) return void game.toast?.show('TID_LACK_GEM');
      return void askForGems('TID_SLAVE_REFRESH_COST', price, () => this.oneByOne.ask(refresh));
    });
  }

  onChallengeClick(_: TouchEvent, index: number) {
    const opponent = this.mData[index];
    if (this.noClose || this.asks || !opponent) return;
    if (this.system.getCatchTimes() <= 0) return game.toast?.show('TID_LIMIT_TIMES');
    const fights = FightSystem.share();
    const letGo = holdBusy();
    this.asks = true;
    fights.setFightType(CAPTURE);
    fights.startSlaveWrestle(opponent, this.powers[index] ?? 0, this.data ?? 0, 'MineView', (isBegun, rs = 0) => {
      letGo();
      this.asks = false;
      if (!isBegun) return sayWhy(rs, REFUSALS[rs] ?? 'TID_ERROR_TIPS_4');
      WorldScene.share().activeScene(HomeScene.share());
      this.system.deleteSlave(opponent.suid);
      this.noClose = true;
    });
  }

  // Pets

  /** Pets that are free come first. */
  private showPets() {
    const man = PetMan.share();
    const isAway = (id: number) =>
      [...man.getTravelPetID(), ...man.getDigPetID(), man.groundPet(), man.flyPet()].includes(id);
    const pets = man.pets().sort((a, b) => Number(isAway(a.id)) - Number(isAway(b.id)));
    this.p.empty.active = !pets.length;
    this.p.tablelist.show(pets, this.p.templete, (line, pet, index) => {
      line.node.name = String(index);
      line.show(pet, busyWith(pet.id));
      line.lv.text = `LV.${pet.lv}`;
    });
  }

  sendPet({ currentTarget }: TouchEvent) {
    const pet = PetMan.share().dataByPetId(currentTarget.tag);
    if (!pet) return;
    if (this.system.getCatchTimes() <= 0) return game.toast?.show('TID_LIMIT_TIMES');
    const letGo = holdBusy();
    this.system.setPetSlave(this.data ?? 0, pet.id, powerByPet(pet), (isDone) => {
      letGo();
      deedDone();
      if (isDone && this.valid) this.close();
    });
  }

  onQuitClick() {
    if (!this.noClose) this.close();
  }
}
