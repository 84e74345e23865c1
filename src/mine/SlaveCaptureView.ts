import { FightSystem } from '../battle/FightSystem';
import { PetLoader } from '../companion/PetLoader';
import { WorldScene } from '../core/app/WorldScene';
import { deedDone } from '../core/room';
import { User_base } from '../core/tables/User_base';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import type { Label, Node, Toggle, TouchEvent } from '../engine';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { HomeScene } from '../home/HomeScene';
import type { OtherUserHero } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { powerByPet } from '../pets/PetBase';
import type { PetLine } from '../pets/PetLine';
import { PetMan } from '../pets/PetMan';
import { askForGems } from '../shop/askForGems';
import { drawPrice, freeDraws } from './rules';
import { SlavesSystem } from './SlavesSystem';

interface Opponent {
  node: Node;
  level: Label;
  name: Label;
  stand: Node;
  groundAt: Node;
  flyAt: Node;
  power: Label;
}

const CAPTURE = 0;
const FIGURE = 0.33;
/** Why there is no duel now. */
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
  private mData: readonly OtherUserHero[] = [];
  private figures: readonly Charactar[] = [];
  /** A duel begins: nothing else can be done until it has taken over. */
  private noClose = false;

  override onLoad() {
    this.find(false);
  }

  override onDisable() {
    this.freeFigures();
    this.noClose = false;
  }
  private freeFigures() {
    for (const figure of this.figures) SpineCreator.share().freeHero(figure);
    this.figures = [];
  }

  onClickTag({ node }: Toggle) {
    const isForPets = node.tag === 1;
    this.players.active = false;
    this.p.node.active = isForPets;
    if (isForPets) this.showPets();
    else this.find(false);
  }

  // Guests

  private find(refresh: boolean) {
    const letGo = ViewMan.share().holdNetBusy();
    this.system.getSlavesInfo(refresh, (opponents) => {
      letGo();
      if (!this.valid || this.p.node.active) return;
      if (opponents.length) this.mData = opponents;
      this.players.active = true;
      this.showPlayers();
    });
  }

  private showPlayers() {
    this.ownPower.text = String(Charactar.main?.propertyByName('combat_power') ?? 0);
    const used = this.system.getRefreshTimes();
    const price = drawPrice(used);
    this.freeLeft.text = format('TID_SLAVE_FREE_TIME', freeDraws(used));
    this.others.price.active = price > 0;
    this.others.gems.text = String(price);
    this.others.words.node.x = price ? 52 : 0;
    this.loadSlaves();
  }

  private loadSlaves() {
    this.freeFigures();
    for (const [index, place] of this.opponent.entries()) {
      const opponent = this.mData[index];
      place.node.active = !!opponent;
      if (!opponent) continue;
      const figure = this.invite(opponent, place);
      place.level.text = format('TID_ADVENTURE_LV', opponent.ca);
      place.name.text = opponent.na;
      place.power.text = String(powerOf(figure));
    }
  }

  /** With his pets, who count for his power, and stand at places of their own. */
  private invite(opponent: OtherUserHero, { stand, groundAt, flyAt }: Opponent) {
    const { ho } = opponent;
    const figure = SpineCreator.share().createHeroByData(ho, stand, opponent);
    figure.node.scale = FIGURE;
    this.figures = [...this.figures, figure];
    const pets = ho.pets ?? [];
    PetLoader.share().loadFromData(figure, pets, false, null, null);
    figure.detachPet();
    const ids = pets.map(({ id = 0 }) => id);
    PetLoader.share().loadFromDataAsDisplay(figure, ids, groundAt, flyAt);
    return figure;
  }

  onRefreshClick() {
    if (this.noClose) return;
    const price = drawPrice(this.system.getRefreshTimes());
    const gems = UserSystem.share().hostUser()?.contentBy(User_base.gem) ?? 0;
    if (price > gems) game.toast?.show('TID_LACK_GEM');
    else if (price) askForGems('TID_SLAVE_REFRESH_COST', price, () => this.find(true));
    else this.find(true);
  }

  onChallengeClick(_: TouchEvent, index: number) {
    const opponent = this.mData[index];
    if (this.noClose || !opponent) return;
    if (this.system.getCatchTimes() <= 0) return game.toast?.show('TID_LIMIT_TIMES');
    const fights = FightSystem.share();
    const letGo = ViewMan.share().holdNetBusy();
    fights.setFightType(CAPTURE);
    const power = this.figures[index] ? powerOf(this.figures[index]) : 0;
    fights.startSlaveWrestle(opponent, power, this.data ?? 0, 'MineView', (isBegun, rs = 0) => {
      letGo();
      if (!isBegun) return game.toast?.show(REFUSALS[rs] ?? 'TID_ERROR_TIPS_4');
      WorldScene.share().activeScene(HomeScene.share());
      this.system.deleteSlave(opponent.suid);
      this.noClose = true;
    });
  }

  // Pets

  /** Those who are free come first. */
  private showPets() {
    const man = PetMan.share();
    const isAway = (id: number) =>
      [...man.getTravelPetID(), ...man.getDigPetID(), man.groundPet(), man.flyPet()].includes(id);
    const pets = man.pets().sort((a, b) => Number(isAway(a.id)) - Number(isAway(b.id)));
    this.p.empty.active = !pets.length;
    this.p.tablelist.show(pets, this.p.templete, (line, pet, index) => {
      line.node.name = String(index);
      line.show(pet, man.busyWith(pet.id));
    });
  }

  sendPet({ currentTarget }: TouchEvent) {
    const pet = PetMan.share().dataByPetId(currentTarget.tag);
    if (!pet) return;
    if (this.system.getCatchTimes() <= 0) return game.toast?.show('TID_LIMIT_TIMES');
    const letGo = ViewMan.share().holdNetBusy();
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

const powerOf = (figure: Charactar) => figure.propertyByName('combat_power') ?? 0;

declare module '../engine/prefab' {
  interface ComponentTypes {
    SlaveCaptureView: SlaveCaptureView;
  }
}
