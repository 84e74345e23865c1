import { Clock, follow } from '../../core/changes';
import { get } from '../../core/texts/LocalizeService';
import { downFormat } from '../../core/texts/TimeFormat';
import { type GameEvent, game } from '../../core/views/game';
import { ViewMan, type Views } from '../../core/views/ViewMan';
import type { Button, Label, Node } from '../../engine';
import { FigureScreen } from '../../hero/FigureScreen';
import { SpineCreator } from '../../hero/SpineCreator';
import { enter } from '../../home/enter';
import { HomeScene } from '../../home/HomeScene';
import { NetProtocol } from '../../net/NetProtocol';
import { Network } from '../../net/Network';
import { OneByOne, outcome } from '../../net/OneByOne';
import type { CallResult } from '../../net/operations/petcall';
import { Hatching } from '../Hatching';
import { PetMan } from '../PetMan';
import { EggVideo } from './EggVideo';
import type { Nest } from './Nest';
import { Wanderers } from './Wanderers';

const HATCH = 1;
/** The hero beside the pets. */
const HERO = 0.72;

/** Where the player's pets live, and eggs are hatched. */
export class PetsView extends FigureScreen<Views['PetsView']> {
  nest!: Nest;
  clock!: Node;
  hatchTime!: Label;
  btnHatch!: Button;
  get!: Node;
  btnVideoAd!: Node;
  petsAt!: Node;
  heroAt!: Node;

  private readonly oneByOne = new OneByOne();
  private readonly video = new EggVideo((isOffered) => {
    if (this.valid) this.btnVideoAd.active = isOffered;
  });
  private wanderers!: Wanderers;

  override onLoad() {
    if (this.data) ViewMan.share().pushView(this.data);
  }

  override onEnable() {
    HomeScene.share().covered = true;
    this.showHero();
  }
  override onDisable() {
    HomeScene.share().covered = false;
    super.onDisable();
  }

  override start() {
    follow(this, [Hatching, Clock], () => this.showNest());
    this.lookAfterNest();
    this.wanderers = new Wanderers(this.petsAt, this.heroAt.position);
    this.wanderers.sort();
  }

  override update() {
    // The player may have got a pet while another screen was open.
    if (!this.nest.isBirth) this.wanderers.welcome();
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.ROLE_UPDATE) this.showHero();
  }

  private showHero() {
    SpineCreator.share().freeHero(this.figure);
    this.showFigure(this.petsAt);
    const { x, y } = this.heroAt;
    const { node } = this.figure!;
    node.setPosition(x, y);
    node.scale *= HERO;
    this.wanderers?.sort();
  }

  // The nest

  /** Asks the server what lies in it. */
  private lookAfterNest() {
    Hatching.share().petBorInfo((answered) => this.valid && answered && this.video.ask());
  }

  private showNest() {
    const hatching = Hatching.share();
    const egg = hatching.getHatchingPetID();
    const hasHatched = hatching.count();
    const isNew = egg && this.nest.egg !== egg;
    this.nest.show(egg, hasHatched);
    this.clock.active = !!egg;
    this.get.active = hasHatched;
    this.btnHatch.node.active = !hasHatched;
    this.btnHatch.interactable = !egg;
    const left = (hatching.getBornPet(egg) ?? 0) - Network.time();
    this.hatchTime.text = hasHatched ? get('TID_PET_HATCH_OVER') : get('TID_PET_HATCH_LEFT') + downFormat(left);
    if (hasHatched) this.btnVideoAd.active = false;
    else if (isNew) this.video.ask();
  }

  onBtnGet() {
    const { egg } = this.nest;
    this.oneByOne.ask(() => {
      const newcomers = PetMan.share().watchForNewcomers();
      const call = NetProtocol.share().finishPetsBorn(HATCH, 0);
      const hasHatched = () => newcomers().length > 0;
      outcome(call, hasHatched, (isDone) => {
        if (isDone) Hatching.share().deletBorn(egg);
        this.introduce(newcomers());
        if (this.valid) this.lookAfterNest();
      });
      return call;
    });
  }

  private introduce(items: readonly CallResult[]) {
    const [first] = items;
    const show = () => ViewMan.share().pushView('RewardItemView', { items });
    if (first && this.valid) this.nest.release(first.id, show);
    else if (first) show();
  }

  // The ways on

  onBtnHatch() {
    // A second tap on the egg is not meant for the button that has come in its place.
    if (this.nest.isBirth) return;
    if (Hatching.share().getHatchingPetID()) game.toast?.show('TID_PET_HATCH_ING');
    else ViewMan.share().pushView('PetsHatchView');
  }
  onBtnCulture() {
    if (PetMan.share().countPet()) ViewMan.share().pushView('PetsCultureView');
    else game.toast?.show('TID_NO_PET');
  }
  onBtnFurnace() {
    enter('FurnaceView');
  }
  onBtnCall() {
    enter('PetsCallView');
  }
  onBtnIllustrated() {
    enter('PetsIllustratedview');
  }
  onCharacterClick() {
    ViewMan.share().pushView('HeroView');
  }
  onAdClick() {
    this.video.watch();
  }
}
