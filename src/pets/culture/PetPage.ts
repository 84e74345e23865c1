import { game } from '../../core/views/game';
import { holdBusy } from '../../core/views/Overlays';
import { Component, type Node } from '../../engine';
import { OneByOne } from '../../net/OneByOne';
import { type Call, ok, type ServerReply } from '../../net/operation';
import type { PetRecord } from '../../net/records';
import { tellRefusal } from '../../net/refusal';
import { PetMan } from '../PetMan';
import type { PetObstacle } from '../rules';

/** What is done about each obstacle, such as a message. */
export type Refusals = { readonly [O in PetObstacle]?: () => void };

export const say = (key: string) => () => game.toast?.show(key);

/** The button of a way to raise the pet, with a red dot while that is possible. */
export interface RaiseButton {
  node: Node;
  red: Node;
}

/** One way to raise the chosen pet. */
export abstract class PetPage extends Component {
  /** Called at each success, before the page celebrates it. */
  onRaised: () => void = () => {};
  protected petId = 0;
  private readonly oneByOne = new OneByOne();

  protected get pet() {
    return PetMan.share().dataByPetId(this.petId);
  }

  /** Shows the page for a pet as it is now. */
  show(petId: number) {
    this.petId = petId;
    const { pet } = this;
    if (pet) this.draw(pet);
  }
  protected abstract draw(pet: PetRecord): void;

  /** Asks the server, unless something stands in the way. */
  protected ask(
    obstacles: (pet: PetRecord) => readonly PetObstacle[],
    refusals: Refusals,
    send: (pet: PetRecord, answered: (reply: ServerReply) => void) => Call,
    raised: (before: PetRecord) => void,
  ) {
    this.oneByOne.ask(() => {
      const { pet } = this;
      if (!pet) {
        game.toast?.show('TID_PET_CLICK_FAST');
        return undefined;
      }
      const found = obstacles(pet);
      for (const obstacle of found) refusals[obstacle]?.();
      if (found.length) return undefined;
      const before = { ...pet };
      const call = send(pet, (reply) => {
        tellRefusal(reply);
        if (!ok(reply) || !this.awake) return;
        game.audio?.play('equipUpgradeComplete');
        this.onRaised();
        raised(before);
      });
      call.ended(holdBusy());
      return call;
    });
  }
}
