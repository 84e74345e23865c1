import { follow } from '../core/changes';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { Toggle, TouchEvent } from '../engine';
import { Charactar } from '../hero/Charactar';
import { OneByOne } from '../net/OneByOne';
import { PetType } from '../pets/Pets';
import { askForGems } from '../shop/askForGems';
import type { AssistPlace } from './AssistPlace';
import { AssistSystem } from './AssistSystem';
import { polishPrice } from './rules';

/** The server's code for a place that cannot be polished further. */
const AT_BEST = 74;

/** The places from which pets help, those on the ground or those in the air. */
export class PetsAssistView extends Screen {
  place!: AssistPlace[];

  private readonly oneByOne = new OneByOne();
  private type: PetType = PetType.GROUND;

  override onLoad() {
    follow(this, [AssistSystem], () => this.redraw());
  }

  private redraw() {
    for (const [index, row] of AssistSystem.share().get(this.type).entries()) this.place[index]!.show(row);
  }

  // What the player does

  chooseType({ node }: Toggle) {
    this.type = node.tag ? PetType.FLY : PetType.GROUND;
    this.redraw();
  }

  choose({ currentTarget }: TouchEvent) {
    const place = this.placeOf(currentTarget);
    const callBack = () => {
      if (!this.awake) return;
      this.redraw();
      place.rejoice(place.pet.head, place.info);
    };
    ViewMan.share().pushView('PetAddView', { type: this.type, id: place.node.tag, callBack });
  }

  /** Free ones at once, the others after a question. */
  polish({ currentTarget }: TouchEvent) {
    const place = this.placeOf(currentTarget);
    const assist = AssistSystem.share();
    const run = () => this.run(place);
    this.oneByOne.ask(() => {
      if (assist.isFree()) return run();
      const price = polishPrice(assist.getById(place.node.tag)?.gd ?? 0);
      return void askForGems('PET_ASSIST_POLISH_COST', price, () => this.oneByOne.ask(run), 'TID_LACK_GEM');
    });
  }

  private run(place: AssistPlace) {
    const ask = AssistSystem.share().flush(place.node.tag, (reply) => {
      // Without an answer the place may have been polished: what is asked for then shows it.
      if (!reply) return;
      if (reply.rs !== 0) {
        game.toast?.show(reply.rs === AT_BEST ? 'PET_ASSIST_POLISH_MAX' : 'TID_ERROR_TIPS_1');
        return;
      }
      Charactar.main?.resolveProperties();
      if (!this.awake) return;
      this.redraw();
      place.rejoice(place.pet.node, place.add.node);
      game.audio?.play('equipUpgradeComplete');
    });
    ask.ended(holdBusy());
    return ask;
  }

  private placeOf(part: TouchEvent['currentTarget']) {
    return this.place.find(({ node }) => part.parent?.parent === node)!;
  }

  /** The other pages of the book. */
  turnTo(_: TouchEvent, number: number) {
    if (number === 1) ViewMan.share().pushView('PetsIllustratedview');
    ViewMan.share().popView(this.node);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    PetsAssistView: undefined;
  }
}
