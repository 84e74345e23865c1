import { alert } from '../core/popups/AlertDialog';
import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import { Component, type Label, type Node, type TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne, outcome } from '../net/OneByOne';
import { ok } from '../net/operation';
import type { PetRecord } from '../net/records';
import { tellRefusal } from '../net/refusal';
import { PetMan } from './PetMan';
import { type PetHead, showHead, showName } from './showPet';

/** A pet and how many more there are of it. */
export class SparePet extends Component {
  pet!: PetHead;
  name!: Label;
  num!: Label;
  btn!: Node;

  show(pet: PetRecord) {
    showHead(this.pet, pet);
    showName(this.name, pet);
    this.num.text = format('TID_PET_DEC_NUM', pet.nm);
    this.btn.tag = pet.id;
  }
}

/** Takes apart spare copies of pets, which gives materials. */
export class PetDecoView extends Screen {
  tablelist!: ListView;
  templete!: SparePet;
  empty!: Node;

  private readonly oneByOne = new OneByOne();

  override onLoad() {
    this.redraw();
  }

  private redraw() {
    if (!this.valid) return;
    const spare = PetMan.share()
      .pets()
      .filter(({ nm }) => nm > 0);
    this.empty.active = !spare.length;
    this.tablelist.show(spare, this.templete, (row, pet) => row.show(pet));
  }

  doSelect({ currentTarget }: TouchEvent) {
    const { tag: id } = currentTarget;
    const decompose = (all: boolean) => {
      this.decompose(id, all);
      return true;
    };
    alert({
      text: 'TID_SURE_DESC',
      close: true,
      checkBox: 'TID_PET_DEC_ALL',
      buttons: [{ text: 'TID_PET_DEC_NO' }, { text: 'TID_PET_DEC_YES', click: decompose }],
    });
  }

  private decompose(id: number, all: boolean) {
    const { nm } = PetMan.share().dataByPetId(id) ?? {};
    if (nm === undefined) return;
    if (nm <= 0) return game.toast?.show('PET_DEC_LESS');
    this.oneByOne.ask(() => {
      const call = NetProtocol.share().petDeco(id, all ? nm : 1, (reply) => {
        tellRefusal(reply);
        if (!ok(reply)) return;
        if (reply.gs.length) ViewMan.share().pushView('RewardItemView', { items: reply.gs });
      });
      call.ended(holdBusy());
      const isGone = () => PetMan.share().dataByPetId(id)?.nm !== nm;
      outcome(call, isGone, () => this.redraw());
      return call;
    });
  }
}
declare module '../core/views/ViewMan' {
  interface Views {
    PetDecoView: undefined;
  }
}
