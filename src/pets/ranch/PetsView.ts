import { get } from '../../core/texts/LocalizeService';
import { downFormat } from '../../core/texts/TimeFormat';
import { type GameEvent, game } from '../../core/views/game';
import { ViewMan, type ViewName } from '../../core/views/ViewMan';
import type { Button, Label, Node } from '../../engine';
import { FigureScreen } from '../../hero/FigureScreen';
import { SpineCreator } from '../../hero/SpineCreator';
import { enter } from '../../home/enter';
import { HomeScene } from '../../home/HomeScene';
import { NetProtocol } from '../../net/NetProtocol';
import { OneByOne } from '../../net/OneByOne';
import type { CallResult } from '../../net/operations/pets';
import { type BornListener, Hatching } from '../Hatching';
import { PetMan } from '../PetMan';
import type { PetSpeech } from '../PetSpeech';
import { EggVideo } from './EggVideo';
import type { Nest } from './Nest';
import { Wanderers } from './Wanderers';

const HATCH = 1;
/** The hero beside the pets. */
const HERO = 0.72;

/** Where the player's pets live, and eggs are hatched. */
export class PetsView extends FigureScreen<ViewName | undefined> implements BornListener {
  nest!: Nest;
  clock!: Node;
  hatchTime!: Label;
  btnHatch!: Button;
  get!: Node;
  btnVideoAd!: Node;
  petsAt!: Node;
  heroAt!: Node;
  says!: PetSpeech;

  private readonly oneByOne = new OneByOne();
  private readonly video = new EggVideo((isOffered) => {
    if (this.valid) this.btnVideoAd.active = isOffered;
  });
  private wanderers!: Wanderers;
  /** It has hatched. */
  private egg = 0;

  override onLoad() {
    if (this.data) ViewMan.share().pushView(this.data as 'PetsCallView');
  }

  override onEnable() {
    HomeScene.share().covered = true;
    this.showHero();
  }
  override onDisable() {
    HomeScene.share().covered = false;
    Hatching.share().setBornListener(null);
    super.onDisable();
  }

  override start() {
    Hatching.share().setBornListener(this);
    this.lookAfterNest();
    this.wanderers = new Wanderers(this.petsAt, this.says);
    this.wanderers.sort();
  }

  override update() {
    // Somebody new may have come while another screen was open.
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
    const hatching = Hatching.share();
    if (!hatching.count()) this.showNest(hatching.getHatchingPetID() ?? 0);
    hatching.petBorInfo((tasks) => {
      if (!this.valid || !tasks) return;
      if (!this.egg || !tasks.length) this.showNest(tasks[0]?.lv ?? 0);
      this.video.ask();
    });
  }

  private showNest(egg: number, hasHatched = false) {
    this.egg = hasHatched ? egg : 0;
    this.nest.show(egg, hasHatched);
    this.clock.active = this.get.active = hasHatched;
    this.btnHatch.node.active = !hasHatched;
    this.btnHatch.interactable = !egg;
  }

  beginPetBorn() {
    this.showNest(Hatching.share().getHatchingPetID() ?? 0);
    game.toast?.show('TID_PET_HATCH_WAIT');
    this.video.ask();
  }

  notifyTime(egg: number, left: number) {
    // It may lie there although the answer was lost.
    if (this.nest.egg !== egg) this.showNest(egg);
    this.clock.active = true;
    this.hatchTime.text = get('TID_PET_HATCH_LEFT') + downFormat(left);
  }

  notifyPetBornOk(egg: number) {
    this.showNest(egg, true);
    this.hatchTime.text = get('TID_PET_HATCH_OVER');
    this.btnVideoAd.active = false;
  }

  onBtnGet() {
    const { egg } = this;
    this.oneByOne.ask(() => {
      const newcomers = PetMan.share().watchForNewcomers();
      const call = NetProtocol.share().finishPetsBorn(HATCH, 0, () => {
        Hatching.share().deletBorn(egg);
        this.introduce(newcomers());
        if (this.valid) this.showNest(0);
      });
      // Who knows what has become of it.
      const makeUp = () => {
        this.introduce(newcomers());
        if (this.valid) this.lookAfterNest();
      };
      call.ended((done) => done || NetProtocol.share().whenSure(makeUp));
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
    if (Hatching.share().countBornPet()) game.toast?.show('TID_PET_HATCH_ING');
    else ViewMan.share().pushView('PetsHatchView');
  }
  onBtnCulture() {
    if (PetMan.share().countPet()) ViewMan.share().pushView('PetsCultureView');
    else game.toast?.show('TID_NO_PET');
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

declare module '../../engine/prefab' {
  interface ComponentTypes {
    PetsView: PetsView;
  }
}
